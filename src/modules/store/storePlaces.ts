// Places in the storehouse, in design pixels from the upper left corner of a screen of 1280 × 720.

/** The cupboard with its shelves; they scroll inside of it. */
export const CUPBOARD = { left: 16, right: 634, top: 122, bottom: 708 } as const;

/** Visible part of the shelves: rows of cells, each on its board. */
export const SHELVES = { left: 32, top: 138, width: 588, height: 496 } as const;
export const CELL = { width: 84, height: 92, inRow: 7 } as const;

/** The middle of what lies on the table before the window. */
export const SHOWN = { x: 791, y: 296 } as const;
/** The upper edge of the table. */
export const TABLE = 428;
