/** Ways to change the rates of the item in the slot. */
export enum RebuildType {
  /** Raises one rate for silver; the others follow. */
  NORMAL_REBUILD = 0,
  MONEY_REBUILD = 2,
  /** Rolls all unlocked rates anew for gold. */
  GOLD_REBUILD = 3,
  /** Rolls all rates anew for another item. */
  EQUIPMENT_REBUILD = 4,
}
