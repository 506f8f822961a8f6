import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface AncientGoodsRow {
  ident: number;
  levelLimit: number;
  /** `cost` buys `exchange` pieces. */
  cost: number;
  exchange: number;
  /** The most pieces that one exploration brings. */
  qtyLimit: number;
  /** Sold goods: a `REWARD_GOODS_TYPE`, and the id of the thing. */
  costType: number;
  value: number;
}

/** The goods of the merchant of the ancient city, priced in orange jade. */
export class AncientTradeJson extends BaseStaticDataJson<AncientGoodsRow> {
  static readonly FILE_NAME: string = 'AncientNormalTrader';
  protected readonly topKey = 'Item';
}
