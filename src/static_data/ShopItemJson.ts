import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface ShopItemRow {
  ident: number;
  /** The price and its `REWARD_GOODS_TYPE`. */
  buyType: number;
  buyCost: number;
  /** Sold goods: a `REWARD_GOODS_TYPE`, and the amount or the id of the thing. */
  resourceType: number;
  value: number;
  /** Number of items; then `value` is the item's id. */
  num?: number;
  /** The lord's level from which on it is offered. */
  level?: number;
}

/** The goods of the item shop. */
export class ShopItemJson extends BaseStaticDataJson<ShopItemRow> {
  static readonly FILE_NAME = 'ShopItem';
  protected readonly topKey = 'Item';
}
