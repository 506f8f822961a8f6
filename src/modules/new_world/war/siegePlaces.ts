// Where things are on the field before a city, in design pixels from the upper left: for the painter and the screen.

export type Spot = readonly [x: number, y: number];

/** Five level lanes lead to the wall: their height, and where its foot crosses them. */
export const LANES = [246, 329, 412, 495, 578].map((y) => ({ y, foot: 975 + (y - 404) / 0.78 }));

/** Where armies wait for their turn: attackers beside the lanes, defenders on the wall. */
export const WAITING: Readonly<Record<'attackers' | 'defenders', readonly Spot[]>> = {
  attackers: LANES.slice(0, 4).flatMap(({ y }) => [50, 150].map((x): Spot => [x, y])),
  defenders: [
    [786, 113],
    [899, 201],
    [1159, 404],
  ],
};

/** The feet of the flags: those of the attacking countries, and those of the holder beside the hall over his gate. */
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

/** The middle of the board over the gate, on which the city's name follows the wall. */
export const NAME_BOARD: Spot = [975, 304];

/** The foot of the nearer stone thrower, which swings. */
export const THROWER: Spot = [470, 690];

/** What burns behind the wall. */
export const FIRES = [
  { x: 905, y: 96, size: 22 },
  { x: 1098, y: 96, size: 34 },
  { x: 1240, y: 250, size: 30 },
] as const;
