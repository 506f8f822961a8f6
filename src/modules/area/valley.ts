/** Origin and scale of the table's resource points in the painted valley. */
export const VALLEY = { x: 224, y: 552, across: 0.9, up: 0.72 } as const;

/** The road by which the harvest leaves it, from the first field to the edge. */
export const WAY_HOME: readonly [x: number, y: number][] = [
  [246, 486],
  [60, 560],
  [-170, 640],
];
