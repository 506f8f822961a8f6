type Warp = (x: number, y: number) => readonly [number, number];

export interface Build {
  /** Width and size of the head, and its offset from the usual place. */
  readonly head: readonly [width: number, size: number, x?: number, y?: number];
  /** Additional width of the shoulders, and of the belly. */
  readonly shoulders?: number;
  readonly belly?: number;
  /** Distance by which the shoulders hang. */
  readonly slump?: number;
}

export const BUILDS = {
  slim: { head: [0.94, 1], shoulders: -0.06 },
  usual: { head: [1, 1] },
  broad: { head: [1.08, 1], shoulders: 0.06 },
  lean: { head: [0.9, 1], shoulders: -0.13, belly: -0.06 },
  stout: { head: [1.13, 1.02, 0, 4], shoulders: 0.05, belly: 0.3 },
  giant: { head: [0.98, 0.88, 0, 2], shoulders: 0.16, slump: -10 },
  young: { head: [0.98, 1.07], shoulders: -0.13 },
  bent: { head: [0.95, 1, -10, 15], shoulders: -0.03, slump: 13 },
} as const satisfies Record<string, Build>;

/** Area from the shoulder to the hand that stays unchanged, so that every hand holds its weapon. */
const [SHOULDER, HAND] = [150, 214];
const [BELLY, HIPS] = [252, 348];
/** Beyond this elbows and sleeves grow less, so that they stay within the picture. */
const [ELBOW, LESS] = [-24, 0.36];

/** Moves the points of clothes for a build. */
export function warpFor(build: keyof typeof BUILDS): Warp | undefined {
  const { shoulders = 0, belly = 0, slump = 0 }: Build = BUILDS[build];
  if (!shoulders && !belly && !slump) return undefined;
  return (x, y) => {
    const free = Math.min(1, Math.max(0, (HAND - x) / (HAND - SHOULDER)));
    const bulge = belly * Math.exp(-(((y - BELLY) / 56) ** 2));
    const fall = Math.max(0, Math.min(1, (HIPS - y) / (HIPS - 160)));
    const away = Math.min(1, Math.abs(x - 100) / 60);
    const wide = 100 + (x - 100) * (1 + (shoulders + bulge) * free);
    const kept = wide < ELBOW ? ELBOW + (wide - ELBOW) * LESS : wide;
    return [kept, y + slump * fall * free * away];
  };
}

export interface Bearing {
  /** Turn of the face to the side and down, and tilt of the head in degrees. */
  readonly turn: number;
  readonly nod?: number;
  readonly tilt: number;
  /** Lean of the body to the right for each unit of its height. */
  readonly lean: number;
}

export const BEARINGS = {
  straight: { turn: 0, tilt: 0, lean: 0 },
  left: { turn: -6, tilt: -2, lean: -0.01 },
  right: { turn: 6, tilt: 2, lean: 0.02 },
  proud: { turn: 3, nod: -5, tilt: -2, lean: -0.02 },
  sullen: { turn: -3, nod: 5, tilt: 2, lean: 0.015 },
  askance: { turn: 8, nod: 1, tilt: -7, lean: -0.02 },
  eager: { turn: 6, nod: 2, tilt: 6, lean: 0.025 },
  musing: { turn: -6, nod: 2, tilt: -7, lean: -0.02 },
} as const satisfies Record<string, Bearing>;

/**
 * Shares of the face's movement for the parts of a head: parts further back move less, or the
 * opposite way.
 */
const DEPTHS: readonly (readonly [RegExp, number])[] = [
  [/^ears/, -0.45],
  [/^nose/, 1.5],
  [/^(brow|eyes|mouth|mark|age)/, 1],
  [/^beard\.(moustache|goatee|wisp|walrus)/, 1],
  [/^beard/, 0.5],
  [/^head/, 0.25],
];

/** Share of the face's movement for a part of the head. */
export const depthOf = (part: string): number =>
  DEPTHS.find(([pattern]) => pattern.test(part))?.[1] ?? 0;
