/** So many members of a corps fight in one battle. */
export const MAX_SIGN_IN_COUNT = 50;
/** The hour of autumn evenings at which battles begin. */
export const BATTLE_HOUR = 20;
/** Battles that can be declared for one place. */
export const MOST_BATTLES = 2;
