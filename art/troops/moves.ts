/** Stance of a fighter who looks to the right. Angles in degrees: 0 points forward, 90 up. */
export interface Stance {
  /** Height above the ground, and lean forward. */
  up: number;
  lean: number;
  /** Offsets of the near and the far foot from their places. */
  near: readonly [x: number, y: number];
  /**
   * A positive y lifts the foot, unlike the y of the canvas.
   */
  far: readonly [x: number, y: number];
  /** The hand that holds the weapon, from the shoulders, and where the weapon points. */
  hand: readonly [x: number, y: number];
  aim: number;
  /** The other hand, with the shield or the bow. */
  other: readonly [x: number, y: number];
  /** Tension of a bow's string; below 0 the arrow is gone. */
  draw: number;
  /** Visible part of a blow's sweep. */
  sweep: number;
  /** Fall from 0, upright, to 1, on his back. */
  fallen: number;
}

/**
 * A field left out returns to the weapon's rest position; it does not keep the value of the moment
 * before.
 */
type Change = Partial<Stance>;
/** Changes by moments from 0 to 1; between two moments the values change evenly. */
type Move = readonly (readonly [moment: number, change: Change])[];

export type Weapon = 'sword' | 'spear' | 'axe' | 'bow' | 'crossbow' | 'lance';
/**
 * An action that should repeat must also be named in the loop test of stanceIn.
 */
export type Action = 'idle' | 'walk' | 'attack' | 'hit' | 'dead' | 'cheer';

/**
 * Sets every field, so that partial changes spread over it always give a full stance. The sword,
 * whose guard is empty, rests exactly like this.
 */
const STILL: Stance = {
  up: 0,
  lean: 0,
  near: [0, 0],
  far: [0, 0],
  hand: [5, 4],
  aim: 72,
  other: [8, 5],
  draw: 0,
  sweep: 0,
  fallen: 0,
};

/** Positions of each weapon at rest. */
const GUARDS: Record<Weapon, Change> = {
  sword: {},
  spear: { hand: [7, 5], aim: 84 },
  axe: { hand: [6, 4], aim: 78 },
  bow: { hand: [3, 1], aim: 0, other: [13, 0], draw: 0.55 },
  crossbow: { hand: [5, 3], aim: 8, other: [11, 3], draw: 1 },
  lance: { hand: [5, 4], aim: 12, other: [9, 7] },
};

/**
 * Moments must rise strictly and end at 1. Six frames sample them at about 0.1, 0.27, 0.43, 0.6,
 * 0.77 and 0.93, so peaks are met only nearly: the sword's sweep shows 0.87 in frame 3. The bows
 * repeat their negative draw to the end, since leaving it out would bring the arrow back.
 */
const BLOWS: Record<Weapon, Move> = {
  sword: [
    [0.3, { lean: -10, hand: [-7, -6], aim: 128, near: [-2, 0], far: [3, 0] }],
    [0.55, { lean: 16, hand: [14, 1], aim: -14, near: [5, 0], far: [-3, 0], sweep: 1 }],
    [0.78, { lean: 18, hand: [12, 7], aim: -42, near: [5, 0], far: [-3, 0], sweep: 0.4 }],
    [1, { lean: 6, hand: [8, 6], aim: 20, sweep: 0 }],
  ],
  spear: [
    [0.32, { lean: -8, hand: [-8, 1], aim: 6, near: [-3, 0], far: [3, 0] }],
    [0.55, { lean: 18, hand: [15, 1], aim: -3, near: [7, 0], far: [-4, 0], sweep: 1 }],
    [0.78, { lean: 16, hand: [13, 2], aim: -2, near: [6, 0], far: [-4, 0], sweep: 0.2 }],
    [1, { lean: 4, hand: [5, 4], aim: 34, sweep: 0 }],
  ],
  axe: [
    [0.34, { lean: -14, hand: [-5, -10], aim: 122, up: 2, near: [-2, 0], far: [3, 0] }],
    [0.56, { lean: 22, hand: [13, 4], aim: -24, near: [6, 0], far: [-3, 0], sweep: 1 }],
    [0.8, { lean: 22, hand: [11, 8], aim: -40, near: [6, 0], far: [-3, 0], sweep: 0.3 }],
    [1, { lean: 6, hand: [7, 6], aim: 30, sweep: 0 }],
  ],
  bow: [
    [0.4, { lean: -6, hand: [-4, 0], draw: 1, other: [14, -2], near: [-2, 0], far: [3, 0] }],
    [0.52, { lean: -7, hand: [-5, 0], draw: 1, other: [14, -2] }],
    [0.62, { lean: 3, hand: [-2, -2], draw: -0.1, other: [15, -1], sweep: 1 }],
    [1, { lean: 0, hand: [1, 2], draw: -0.1, other: [13, 0], sweep: 0 }],
  ],
  crossbow: [
    [0.4, { lean: 4, hand: [4, 0], aim: 0, other: [11, 0] }],
    [0.55, { lean: -9, hand: [1, -2], aim: 10, other: [8, -2], draw: -0.1, sweep: 1 }],
    [1, { lean: 0, hand: [4, 2], aim: 4, other: [10, 2], draw: -0.1, sweep: 0 }],
  ],
  lance: [
    [0.3, { up: 3, lean: -8, hand: [-3, 1], aim: 12, near: [-5, 3], far: [5, 2] }],
    [0.56, { up: 0, lean: 14, hand: [13, 3], aim: -4, near: [7, 0], far: [-7, 0], sweep: 1 }],
    [0.8, { lean: 12, hand: [11, 4], aim: -2, near: [4, 0], far: [-5, 0], sweep: 0.2 }],
    [1, { lean: 2, hand: [6, 4], aim: 8, sweep: 0 }],
  ],
};

/**
 * Used for both the leap and the landing of a cheer, so the weapon stays raised between them. The
 * negative draw takes the arrow off the bow.
 */
const CHEERS: Record<Weapon, Change> = {
  sword: { hand: [3, -13], aim: 88 },
  spear: { hand: [5, -9], aim: 80 },
  axe: { hand: [4, -12], aim: 84 },
  bow: { hand: [-3, -8], other: [11, -13], draw: -0.1 },
  crossbow: { hand: [4, -12], aim: 62, other: [8, -11] },
  lance: { hand: [4, -9], aim: 70 },
};

/** Actions with their number of frames. */
const MOVES: Record<Action, { frames: number; move: (weapon: Weapon) => Move }> = {
  idle: {
    frames: 4,
    // The empty last change is the rest position, where the loop also starts, so the four frames
    // lean 0, 0.75, 1.5 and 0.75.
    move: () => [
      [0.5, { up: 1, lean: 1.5 }],
      [1, {}],
    ],
  },
  walk: {
    frames: 6,
    // The second half repeats the first with the feet exchanged. A foot is lifted while it swings
    // forward and stays on the ground while it goes back. The last entry doubles as the start of
    // the loop.
    move: () => [
      [0.17, { up: 1.2, lean: 5, near: [-2, 3], far: [2, 0] }],
      [0.33, { up: 1.2, lean: 5, near: [3, 2.4], far: [-2, 0] }],
      [0.5, { up: 0, lean: 5, near: [5.6, 0], far: [-5.6, 0] }],
      [0.67, { up: 1.2, lean: 5, near: [2, 0], far: [-2, 3] }],
      [0.83, { up: 1.2, lean: 5, near: [-2, 0], far: [3, 2.4] }],
      [1, { up: 0, lean: 5, near: [-5.6, 0], far: [5.6, 0] }],
    ],
  },
  attack: { frames: 6, move: (weapon) => BLOWS[weapon] },
  hit: {
    frames: 3,
    // The three frames fall at 0.2, 0.53 and 0.87, with leans of -8.5, about -14.3 and about -7.7.
    move: () => [
      [0.4, { lean: -17, near: [-3, 0], far: [1, 0], hand: [1, 0], other: [4, 1] }],
      [1, { lean: -5 }],
    ],
  },
  dead: {
    frames: 6,
    move: (weapon) => {
      // A lance is too long to lie behind its rider.
      const aim = weapon === 'lance' ? -80 : 92;
      // Lean is given only at first; after that it returns to 0 while the fall takes over. The
      // fall is complete at 0.8, so the last frame, at 0.93, shows him lying still.
      return [
        [0.2, { lean: -16, up: 1, hand: [-3, -7], other: [8, -4] }],
        [
          0.6,
          {
            fallen: 0.72,
            up: 2,
            hand: [-2, -9],
            aim: weapon === 'lance' ? -40 : 120,
            other: [10, -5],
          },
        ],
        [0.8, { fallen: 1, hand: [0, -9], aim, other: [9, -3] }],
        [1, { fallen: 1, hand: [1, -8], aim, other: [8, -2] }],
      ];
    },
  },
  cheer: {
    frames: 5,
    // He crouches, leaps and lands. The highest of the five frames is the third, at 0.52, where
    // the height is 5.3.
    move: (weapon) => [
      [0.25, { up: -1, lean: 3 }],
      [0.55, { up: 6, lean: -5, near: [-1, 1.5], far: [2, 2], ...CHEERS[weapon] }],
      [0.85, { up: 0, lean: -2, ...CHEERS[weapon] }],
      [1, {}],
    ],
  },
};

/**
 * Keeps the order in which the actions stand in MOVES.
 */
export const ACTIONS = Object.keys(MOVES) as Action[];
export const framesOf = (action: Action): number => MOVES[action].frames;

/** Stance of a fighter with that weapon in a frame of an action. */
export function stanceIn(weapon: Weapon, action: Action, frame: number): Stance {
  const rest = { ...STILL, ...GUARDS[weapon] };
  const { frames, move } = MOVES[action];
  const steps = move(weapon);
  const isLoop = action === 'idle' || action === 'walk';
  // A loop starts at 0 and stops short of 1, because 1 would show the first picture twice. Other
  // actions are sampled 0.6 into each frame, so that even frame 0 has left the rest position.
  const moment = isLoop ? frame / frames : (frame + 0.6) / frames;
  // A loop begins from its own last change, which closes the seam: walking starts with the near
  // foot at -5.6, where it ended.
  let [from, before] = [0, isLoop ? { ...rest, ...steps.at(-1)?.[1] } : rest];
  for (const [by, change] of steps) {
    const after = { ...rest, ...change };
    // The first moment not yet passed ends the current stretch. The division needs each moment to
    // be greater than the one before, and the first to be above 0.
    if (moment <= by) return between(before, after, (moment - from) / (by - from));
    [from, before] = [by, after];
  }
  // Reached only by a frame number past the end of the action, which then holds the last position.
  return before;
}

/**
 * Blends in a straight line, with part from 0 to 1. Angles are not taken the short way round: a
 * sword going from 128 to -14 passes through 57 halfway, which gives the downward cut.
 */
function between(one: Stance, other: Stance, part: number): Stance {
  const mix = (a: number, b: number) => a + (b - a) * part;
  const way = ([x, y]: Stance['near'], [toX, toY]: Stance['near']) =>
    [mix(x, toX), mix(y, toY)] as const;
  return {
    up: mix(one.up, other.up),
    lean: mix(one.lean, other.lean),
    near: way(one.near, other.near),
    far: way(one.far, other.far),
    hand: way(one.hand, other.hand),
    aim: mix(one.aim, other.aim),
    other: way(one.other, other.other),
    draw: mix(one.draw, other.draw),
    sweep: mix(one.sweep, other.sweep),
    fallen: mix(one.fallen, other.fallen),
  };
}
