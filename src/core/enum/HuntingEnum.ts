/** Kinds of hunts, one a button. */
export enum HUNTING_GAME_TYPE {
  NOR = 0,
  ONE = 1,
  TWO = 2,
  THREE = 3,
}
