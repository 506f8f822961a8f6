import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface SeaTradeGoodsRow {
  ident: number;
  name: string;
  icon: string;
  /** The wharf's level from which the goods can be loaded. */
  appearLevel: number;
  /** Price of a step of the goods. */
  costType: number;
  costValue: number;
  /** Gain of a piece. */
  toType: number;
  toValue: number;
}

/** The goods that ships carry. */
export class SeaTradeGoodsJson extends BaseStaticDataJson<SeaTradeGoodsRow> {
  static readonly FILE_NAME = 'SeaTradeGoods';
  protected readonly topKey = 'Goods';

  getGoodsByLvl(wharfLevel: number): SeaTradeGoodsRow[] {
    return Object.values(this.json).filter((row) => row.appearLevel <= wharfLevel);
  }

  getGoodsNameByid(id: number): string {
    return Object.values(this.json).find((row) => row.ident === id)?.name ?? '';
  }
}
