/** Places of the tall flowers and leaves behind the railing, from the back, in design pixels. */
export const LOTUS = [
  { part: 'leaf', x: 352, y: 452, scale: 0.86, lean: 14 },
  { part: 'paleLeaf', x: 872, y: 440, scale: -0.9, lean: -14 },
  { part: 'paleLeaf', x: 448, y: 474, scale: -0.7, lean: -6 },
  { part: 'leaf', x: 776, y: 470, scale: 0.74, lean: 8 },
  { part: 'bud', x: 404, y: 412, scale: 0.8, lean: 10 },
  { part: 'flower', x: 826, y: 420, scale: 1.12, lean: -8 },
  { part: 'bud', x: 748, y: 430, scale: 0.66, lean: 6 },
  { part: 'flower', x: 442, y: 442, scale: 1, lean: 6 },
  { part: 'paleLeaf', x: 306, y: 490, scale: 0.9, lean: 4 },
  { part: 'paleLeaf', x: 900, y: 492, scale: -0.9, lean: -6 },
] as const;

/** Height of the roots, which are the middle of each picture's lower edge. */
export const LOTUS_ROOT = 560;
export const LOTUS_SIZE = [190, 220] as const;

/** Size and places of the curtains beside the columns. */
export const CURTAIN = { size: [118, 500], top: 103, left: 297, right: 885 } as const;
