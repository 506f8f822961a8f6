/** From this level on a lord may give something to heaven. */
export const OPEN_LIMIT_LV = 100;

/** In seconds: the last day of each period takes no gifts, but points can still be spent. */
export const CLOSING_TIME = 86_400;
