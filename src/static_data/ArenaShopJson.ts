import { BaseStaticDataJson } from './BaseStaticDataJson';
import { groupRows } from './groupRows';

export interface ArenaShopRow {
  ident: number;
  /** The main-city level from which the good is offered. */
  openLevel: number;
  /** The tab of the shop. */
  category: number;
  /** Sold goods: a `REWARD_GOODS_TYPE`, the id of the thing, and its count. */
  costType: number;
  value: number;
  num: number;
  /** Price in arena points. */
  price: number;
}

/** The goods that arena points buy. */
export class ArenaShopJson extends BaseStaticDataJson<ArenaShopRow> {
  static readonly FILE_NAME = 'ArenaShop';
  protected readonly topKey = 'Item';

  private _goods: ReadonlyMap<number, ArenaShopRow[]> = new Map();

  init(): void {
    const rows = Object.values(this.json).sort((a, b) => a.openLevel - b.openLevel);
    this._goods = groupRows(rows, (row) => row.openLevel);
  }

  /** The goods by the level that opens them, lowest first. */
  get goods(): ReadonlyMap<number, ArenaShopRow[]> {
    return this._goods;
  }
}
