/** The table's slots in two rows, measured on the page of the tab: the painting has a cushion and a board for each. */
export const PAGE = { width: 1224, height: 568 } as const;
export const SLOT = { width: 236, height: 272 } as const;
export const SLOTS_IN_ROW = 5;
/** Of the first slot. */
export const CORNER = { left: 22, top: 12 } as const;
/** How far below its slot's upper edge a seal stands, and the board with its name begins. */
export const FOOT = 158;
export const BOARD = 176;
