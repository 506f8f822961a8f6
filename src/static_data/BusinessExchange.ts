import { type KeyedRows, rowOf } from './BaseStaticDataJson';
import { StaticDataInfo } from './StaticDataInfo';

/** What the player gives, and what he gets for it. */
export interface BusinessExchangeRow {
  ident: number;
  costType: number;
  costValue: number;
  costNum: number;
  toType: number;
  toValue: number;
  toNum: number;
}

/** What the secret businessman changes into what, by the kind of exchange. */
export class BusinessExchange extends StaticDataInfo<KeyedRows<KeyedRows<BusinessExchangeRow>>> {
  static readonly FILE_NAME = 'Exchange';

  getItemByKey(key: string): KeyedRows<BusinessExchangeRow> | null {
    return rowOf(this._data, key);
  }
}
