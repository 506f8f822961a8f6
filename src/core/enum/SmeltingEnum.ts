/** Product of the furnace. */
export enum SMELTING_GOODS_TYPE {
  COPPER = 0,
  GOLD = 1,
}

/** Results of a smelting. */
export enum SMELTING_ENUM {
  SUCCESS = 0,
  FAILED = 1,
}
