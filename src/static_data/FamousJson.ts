/*
 * Holds the rows of famous gifts and picks those with an exchange price, a missing `needScore`
 * counting as none.
 */
import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { FamousRow } from './FamousData';

/** The famous gifts that please confidants. */
export class FamousJson extends BaseStaticDataJson<FamousRow> {
  static readonly FILE_NAME = 'Famous';
  protected readonly topKey = 'Famous';

  getCityExchangeShopItems(): FamousRow[] {
    return Object.values(this.json).filter((row) => (row.needScore ?? 0) > 0);
  }
}
