import type { KeyedRows } from './BaseStaticDataJson';
import { handedIn } from './handedIn';
import { StaticDataInfo } from './StaticDataInfo';

/** `price` merit buys `value` of the resource. */
export interface ExchangeResourceRow {
  /** The kind of resource. */
  refId: number;
  label: string;
  price: number;
  value: number;
}

export interface ExchangeEtchedRow {
  /** The kind of stamp. */
  refId: number;
  quality: number;
  price: number;
}

/** A tab of the shop; the goods of some tabs lie in tables of their own. */
interface ExchangeCategory<Item = unknown> {
  ident: number;
  label: string;
  Item?: KeyedRows<Item>;
}

/** Section of a tab, in which the goods stand under the tab's id. */
interface CityFightExchange {
  Resource: { 2: Required<ExchangeCategory<ExchangeResourceRow>> };
  Etched: { 3: Required<ExchangeCategory<ExchangeEtchedRow>> };
  [section: string]: { [ident: number]: ExchangeCategory };
}

const FAMOUS = 4;
const FAMOUS_LEVEL = 160;

/** The tabs of the general exchange shop, where merit buys goods. */
export class CityFightExchangeJson extends StaticDataInfo<CityFightExchange> {
  static readonly FILE_NAME = 'CityFightExchange';

  getResource(): KeyedRows<ExchangeResourceRow> {
    return this._data.Resource[2].Item;
  }

  getEtched(): KeyedRows<ExchangeEtchedRow> {
    return this._data.Etched[3].Item;
  }

  getExchangeTypes(): { ident: number; label: string }[] {
    return Object.values(this._data).map((section) => {
      const [category] = Object.values(section);
      return { ident: category.ident, label: category.label + this._getLevelNote(category.ident) };
    });
  }

  private _getLevelNote(ident: number): string {
    if (ident !== FAMOUS || handedIn.player().level >= FAMOUS_LEVEL) {
      return '';
    }
    const note = handedIn
      .tables()
      .localText.getLangByKey('athletics.exchange.text10', FAMOUS_LEVEL);
    return `(${note})`;
  }
}
