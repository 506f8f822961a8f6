/** The gold for each of a player's ordinary wishes. */
export const WISH_PRICES = [0, 50, 100, 100] as const;
/** The points with which a wish has reached the moon. */
export const FULL = 100;
/** Milliseconds between two calls for help. */
export const HELP_CD = 10_000;
