import { type KeyedRows, rowOf } from './BaseStaticDataJson';
import { StaticDataInfo } from './StaticDataInfo';

/** Exchange of two kinds of goods. */
export interface BusinessExchangeRow {
  ident: number;
  costType: number;
  costValue: number;
  costNum: number;
  toType: number;
  toValue: number;
  toNum: number;
}

/** Exchanges of the secret businessman, by kind. */
export class BusinessExchange extends StaticDataInfo<KeyedRows<KeyedRows<BusinessExchangeRow>>> {
  static readonly FILE_NAME = 'Exchange';

  getItemByKey(key: string): KeyedRows<BusinessExchangeRow> | null {
    return rowOf(this._data, key);
  }
}
