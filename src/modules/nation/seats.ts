/**
 * Seats from the throne outwards: middle of the table's front edge on the screen, and size of the
 * official.
 */
export const SEATS = [
  [640, 336, 0.9],
  [428, 370, 0.7],
  [852, 370, 0.7],
  [268, 396, 0.76],
  [1012, 396, 0.76],
  [102, 424, 0.82],
  [1178, 424, 0.82],
] as const;
