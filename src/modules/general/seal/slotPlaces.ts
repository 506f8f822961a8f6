/** The table's slots in two rows, measured on the page of the tab: the painting has a cushion and a board for each. */
export const PAGE = { width: 1224, height: 568 } as const;
export const SLOT = { width: 236, height: 272 } as const;
export const SLOTS_IN_ROW = 5;
/** Upper left corner of the first slot. */
export const CORNER = { left: 22, top: 12 } as const;
/** Distance from a slot's upper edge to the seal's foot, and to the board with its name. */
export const FOOT = 158;
export const BOARD = 176;
