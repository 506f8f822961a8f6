/** Whether a reward of the edict waits for the player. */
export enum GET_STATUS {
  LV_NOT_ENOUGH = 0,
  CAN_GET = 1,
  HAS_GET = 2,
}

export enum EMPEROR_EDICT {
  /** The last level with a row of experience; all later ones take as much. */
  MAX_LVL = 60,
}
