// Places in the etched house, in design pixels from the upper left corner of a screen of 1280 ×
// 720.

/** The round window, before which lies what is worked on. */
export const WINDOW = { x: 640, y: 268, radius: 176 } as const;
/** The upper edge of the stone table, and that of its front. */
export const TABLE = { top: 424, front: 458 } as const;
/** The middles of the three beds for stamps in the table's front. */
export const BEDS = { y: 530, across: 150, size: 116 } as const;
