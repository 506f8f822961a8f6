// Places in the hall of flags and in the duel room, in design pixels from the upper left corner of
// a screen of 1280 × 720.

/** The racks in which the flags stand, row above row; they scroll. */
export const RACK = { left: 24, top: 138, width: 792, height: 498 } as const;
/** A flag in its rack. */
export const STAND = { width: 132, height: 166, inRow: 6 } as const;
/** The foot of the flag that is looked at, before the open gate. */
export const SHOWN = { x: 1042, y: 342 } as const;

/** The cupboard with the weapons for single combat. */
export const CUPBOARD = { left: 24, top: 138, width: 372, height: 498 } as const;
/** The middle of the trigrams, round which the lord's own weapons lie. */
export const TRIGRAMS = { x: 680, y: 404, radius: 200 } as const;
