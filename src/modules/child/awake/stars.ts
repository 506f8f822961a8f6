/** The places in the sky, in pixels of the screen, for events that follow one another. */
export const STARS = [
  [580, 148],
  [684, 104],
  [790, 136],
  [898, 98],
  [1002, 142],
] as const;

/** The pictures of the waxing moon, from the new one to the full one. */
export const FULL_MOON = 12;
