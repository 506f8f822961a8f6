/** Places of the chain's stars on the screen, in their order. */
export const STARS = [
  [580, 148],
  [684, 104],
  [790, 136],
  [898, 98],
  [1002, 142],
] as const;

/** Number of the full moon's picture; the new moon is the first. */
export const FULL_MOON = 12;
