/** The shelves of the stall, from above: how high the jars' feet stand, in pixels of the design, and where the first one is. */
export const SHELVES = [
  { foot: 306, first: 163, jars: 5 },
  { foot: 496, first: 88, jars: 6 },
  { foot: 686, first: 163, jars: 5 },
] as const;
const STEP = 150;

/** Position of each jar, by index. */
export const STANDS = SHELVES.flatMap(({ foot, first, jars }, shelf) =>
  Array.from({ length: jars }, (_, place) => ({ x: first + place * STEP, y: foot, shelf })),
);
