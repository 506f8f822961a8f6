/** Where the training of an elite force stands. */
export enum TRAIN_STATUS_TYPE {
  UNLOCK = -1,
  NONE = 0,
  UPGRADE = 1,
}
