/** How the rates of the item in the rebuilding slot are changed. */
export enum RebuildType {
  /** One is raised for silver, and the others follow. */
  NORMAL_REBUILD = 0,
  MONEY_REBUILD = 2,
  /** All are rolled anew for gold, but for those that are locked. */
  GOLD_REBUILD = 3,
  /** All are rolled anew at the price of another item. */
  EQUIPMENT_REBUILD = 4,
}
