/** Number of members in a team, with one general each. */
export const TEAM_SIZE = 5;
/** Daily attacks on each target; they can be renewed once for gold. */
export const ATTACKS = 3;
export const PRICE_OF_ATTACKS = 100;
/** Victories of a day over what the player had beaten before bring spoils up to here. */
export const MOST_ASSISTS = 4;

/** The gold for inspiring, once before each attack, and what it adds to the attack of a general and of the others. */
export const PRICE_OF_INSPIRING = 20;
export const INSPIRED = { self: 0.1, others: 0.02 };
