/** Number of free replacements each day; further ones cost gold. */
export const FREE_REFRESHES = 3;
export const PRICE_OF_REFRESH = 10;
