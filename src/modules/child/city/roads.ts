/** Roads to the three offered cities on the screen, which the cart follows. */
export const ROADS = [
  '470 540, 380 470, 262 400, 226 330',
  '470 540, 506 460, 484 380, 470 290',
  '470 540, 590 470, 716 410, 726 330',
] as const;
/** Road from home to the fork. */
export const FROM_HOME = '470 790, 462 640';
