import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import type { GeneralRow } from './GeneralJson';

/** The countries in the table's own order; everything else belongs to all. */
const CAMPS: Partial<Record<number, COUNTRY_TYPE>> = {
  1: COUNTRY_TYPE.WEI,
  2: COUNTRY_TYPE.SHU,
  3: COUNTRY_TYPE.WU,
};

/** A general of the table, whether or not the player has him. */
export class GeneralJsonData {
  constructor(readonly data: GeneralRow) {}

  get ident(): number {
    return this.data.ident;
  }

  get name(): string {
    return this.data.name;
  }

  /** The country that he serves, `QUN` when he serves any. */
  get country(): COUNTRY_TYPE {
    return CAMPS[this.data.camp] ?? COUNTRY_TYPE.QUN;
  }
}
