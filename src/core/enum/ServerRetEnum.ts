/** Result codes of server answers. */
export enum ServerRetEnum {
  SUCCESS = 0,
  FAILED = 1,
}

/** Kinds of soldier-table rows (column `isSkin`). */
export enum SoldierType {
  SOLDIER_NONE = 0,
  SOLDIER_SKIN = 1,
  SOLDIER_BOX = 2,
  SOLDIER_TROOPS = 3,
}
