/** The roads that part before the three cities of a choice, by the pixels of the screen; the cart follows them. */
export const ROADS = [
  '470 540, 380 470, 262 400, 226 330',
  '470 540, 506 460, 484 380, 470 290',
  '470 540, 590 470, 716 410, 726 330',
] as const;
/** From home to where they part. */
export const FROM_HOME = '470 790, 462 640';
