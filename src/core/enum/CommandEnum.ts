/** State of an elite force's training. */
export enum TRAIN_STATUS_TYPE {
  UNLOCK = -1,
  NONE = 0,
  UPGRADE = 1,
}

/** Wished find of dispatched generals. */
export enum MATERIAL_TYPE {
  CANCEL = 0,
  SKILL = 1,
}
