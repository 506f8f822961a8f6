/** A lord has seats for so many who follow him. */
export const MOST_FOLLOWERS = 3;
/** What the lord whom the player follows has to do each day until his followers are rewarded. */
export const NEEDED_ORDERS = 60;
export const NEEDED_VITALITY = 100;

/** The rewards by the `drawType` of their messages. */
export enum MajestyReward {
  ORDERS = 0,
  VITALITY = 1,
}
