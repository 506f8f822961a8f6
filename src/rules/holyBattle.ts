/** So many guards are replaced for nothing each day; then each costs gold. */
export const FREE_REFRESHES = 3;
export const PRICE_OF_REFRESH = 10;
