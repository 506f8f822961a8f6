// Places at a market stall in design pixels from the upper left corner of a screen of 1280 × 720.

/** The case in which the shelves scroll: what can be seen of them. */
export const CASE = { left: 334, right: 938, top: 128, bottom: 662 } as const;

/** A compartment of a shelf, the way to the next one, and how many lie side by side. */
export const SHELF = { width: 138, height: 134, across: 146, down: 168, inRow: 4 } as const;

/** The counter before the keeper: its upper edge, and where it ends. */
export const COUNTER = { top: 596, right: 330 } as const;
