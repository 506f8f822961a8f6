/** State of an elite force's training. */
export enum TRAIN_STATUS_TYPE {
  UNLOCK = -1,
  NONE = 0,
  UPGRADE = 1,
}

/** What the player wishes that dispatched generals bring home by chance. */
export enum MATERIAL_TYPE {
  CANCEL = 0,
  SKILL = 1,
}
