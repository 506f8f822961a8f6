import { toInt } from './toInt';

export interface ItemCastRow {
  /** The item to cast, and what it becomes. */
  oriItemId: number;
  toItemId: number;
  /** The materials, 0 for none. */
  itemId1: number;
  itemId2: number;
  /** The lord's level from which casting is allowed. */
  levelLimit: number;
  costType: number;
  jugValue: number;
}

/** Casting of an item into another. */
export class ItemCastData {
  readonly originItemId: number;
  readonly toItemId: number;
  readonly itemId1: number;
  readonly itemId2: number;
  readonly levelLimit: number;
  readonly costType: number;
  readonly costValue: number;

  private _itemList?: number[];

  constructor(row: ItemCastRow) {
    this.originItemId = toInt(row.oriItemId);
    this.toItemId = toInt(row.toItemId);
    this.itemId1 = toInt(row.itemId1);
    this.itemId2 = toInt(row.itemId2);
    this.levelLimit = toInt(row.levelLimit);
    this.costType = toInt(row.costType);
    this.costValue = toInt(row.jugValue);
  }

  /** The materials that are needed, none to two. */
  get itemList(): number[] {
    this._itemList ??= [this.itemId1, this.itemId2].filter((id) => id > 0);
    return this._itemList;
  }
}
