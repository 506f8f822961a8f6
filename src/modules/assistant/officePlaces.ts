/** Places in the assistant's office, in a picture of 1280 × 720 whose y points down. */

/** The board on the wall with a tally for each chore. */
export const BOARD = { left: 470, top: 74, right: 1264, bottom: 708 } as const;
/** Width of the frame. */
export const RIM = 18;
export const TALLY = { width: 368, height: 92, gap: 8 } as const;

/** The near edge of her table, on which the player's own things lie. */
export const TABLE = 566;
/** The middle of the secretary. */
export const SECRETARY = 196;

/** The scroll of what has been done. */
export const RECORD = { width: 900, height: 600 } as const;
