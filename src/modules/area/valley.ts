/** Where the resource points of the table lie in the painted valley: their origin, and how far a step reaches. */
export const VALLEY = { x: 224, y: 552, across: 0.9, up: 0.72 } as const;

/** The road by which the harvest leaves it, from the first field to the edge. */
export const WAY_HOME: readonly [x: number, y: number][] = [
  [246, 486],
  [60, 560],
  [-170, 640],
];
