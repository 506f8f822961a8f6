// Places on the battlefield in design pixels from the upper left, shared by the painter and the
// screen.

export type Spot = readonly [x: number, y: number];

/** Five level lanes: their height, and the foot of the wall on them. */
export const LANES = [246, 329, 412, 495, 578].map((y) => ({ y, foot: 975 + (y - 404) / 0.78 }));

/** Places of waiting armies: attackers beside the lanes, defenders on the wall. */
export const WAITING: Readonly<Record<'attackers' | 'defenders', readonly Spot[]>> = {
  attackers: LANES.slice(0, 4).flatMap(({ y }) => [50, 150].map((x): Spot => [x, y])),
  defenders: [
    [786, 113],
    [899, 201],
    [1159, 404],
  ],
};

/** Feet of the flags: those of the attackers, and those of the owner over his gate. */
export const FLAGS: Readonly<Record<'attackers' | 'holder', readonly Spot[]>> = {
  attackers: [
    [212, 272],
    [212, 438],
  ],
  holder: [
    [849, 165],
    [1111, 370],
  ],
};

/** Middle of the board over the gate with the city's name. */
export const NAME_BOARD: Spot = [975, 304];

/** Foot of the nearer stone thrower, which moves. */
export const THROWER: Spot = [470, 690];

/** Places of the fires behind the wall. */
export const FIRES = [
  { x: 905, y: 96, size: 22 },
  { x: 1098, y: 96, size: 34 },
  { x: 1240, y: 250, size: 30 },
] as const;
