/** Lowest level for gifts. */
export const OPEN_LIMIT_LV = 100;

/** Seconds at the end of each period in which points can be spent, but no gifts are taken. */
export const CLOSING_TIME = 86_400;
