// Places on the food market, in design pixels from the upper left corner of a screen of 1280 × 720.

/** The wall between the market and the alley behind it. */
export const MIDDLE = 640;

/** The counters before both merchants: their upper edge. */
export const COUNTER = 362;

/** The boards of the trades stand below: purchases above sales, the market's at the left of the wall. */
export const CELL = { width: 604, height: 158, gap: 6 } as const;
export const BOARDS = { top: 386, gap: 36 } as const;
