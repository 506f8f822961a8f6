// Measures for the client and the painters of the river. Places in the boat count from the middle
// of its waterline, x to the right and y upwards; the bow is on the left.

/** An arrow in the straw: its head, how far it leans to the left, in degrees, and how much of it is seen. */
export interface Hit {
  readonly x: number;
  readonly y: number;
  readonly lean: number;
  readonly length: number;
}

/** The straw men who are aboard whatever the boat's level; behind the last of them there is room for others. */
export const STRAW_MEN = [
  { x: -172, y: 34, scale: 1.16 },
  { x: 146, y: 34, scale: 1.2 },
  { x: 190, y: 44, scale: 1.1 },
] as const;

/** The middle of the roof, its half width, and its height above the eaves. */
const ROOF = { x: 36, y: 92, half: 78, height: 34 } as const;
const RAIL = { half: 186, depth: 14 } as const;

/** Height of the straw along the rail. */
export const railAt = (x: number): number => 10 + (Math.abs(x) / 180) ** 2.4 * 24;

const roofAt = (x: number): number =>
  ROOF.y + ROOF.height * Math.sqrt(1 - ((x - ROOF.x) / (ROOF.half + 14)) ** 2);

/** Numbers from 0 to 1 that never come close to one another. */
const spread = (index: number, step: number): number => (index * step) % 1;

const hit = (index: number, x: number, y: number): Hit => ({
  x,
  y,
  lean: 17 + 40 * spread(index, 0.383),
  length: 20 + 12 * spread(index, 0.721),
});

const many = (count: number, make: (index: number) => Hit): Hit[] =>
  Array.from({ length: count }, (_, index) => make(index));

const AROUND: readonly Hit[] = [
  ...many(36, (index) => {
    const x = ROOF.x + ROOF.half * (2 * spread(index, 0.618) - 1);
    return hit(index, x, roofAt(x) - 2 - 18 * spread(index, 0.755));
  }),
  ...many(18, (index) => {
    const { x, y } = STRAW_MEN[index % STRAW_MEN.length];
    return hit(index, x - 12 + 24 * spread(index, 0.618), y + 4 + 38 * spread(index, 0.755));
  }),
  ...many(66, (index) => {
    const x = RAIL.half * (2 * spread(index, 0.618) - 1);
    return hit(index, x, railAt(x) - RAIL.depth + 2 * RAIL.depth * spread(index, 0.755));
  }),
];

/** One in this many arrows is left over from former voyages. */
const OLD = 11;
export const OLD_HITS = AROUND.filter((_, index) => index % OLD === 0);
/** Arrows that each voyage adds. */
export const NEW_HITS = AROUND.filter((_, index) => index % OLD !== 0);

/** Boats grow with their levels: the part of the largest one. */
export const boatScale = (level: number): number => 0.8 + 0.02 * Math.min(level, 10);

/** The torches of the camp by the pixels of the design, from the upper left corner: the feet of their flames. */
export const TORCHES = [250, 420, 520, 716, 790, 966, 1040, 1226].map((x) => [x, 200] as const);
