// Places in the treasury, in design pixels from the upper left corner of a screen of 1280 × 720.

/** The cabinet with its shelves; they scroll inside of it. */
export const CABINET = { left: 16, right: 764, top: 122, bottom: 708 } as const;

/** Visible part of the shelves. */
export const SHELVES = { left: 34, top: 140, width: 712, height: 550 } as const;
/** A piece of shelf; the plaque with the name of its group hangs before the first one. */
export const CELL = { width: 126, height: 126, inRow: 5 } as const;
export const PLAQUE = 76;

/** The table before the golden screen: its middle, its upper edge, and the panel of its front. */
export const TABLE = { x: 1020, top: 404, left: 788, right: 1252 } as const;
