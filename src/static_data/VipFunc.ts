import type { KeyedRows } from './BaseStaticDataJson';
import { StaticDataInfo } from './StaticDataInfo';

interface VipFuncRow {
  /** A `VipFuncEnum`. */
  ident: number;
  /** The amount at VIP level 1, 2, 3 and so on, separated by ",". */
  content: string;
}

/** Privileges by VIP level. */
export class VipFunc extends StaticDataInfo<{ VipFunc: KeyedRows<VipFuncRow> }> {
  static readonly FILE_NAME = 'VipFunc';

  /** The amount of a privilege; not a number at a level that the table does not have. */
  getVipPowerCountByLevel(ident: number, vipLevel: number): number {
    const row = Object.values(this._data.VipFunc).find((entry) => Number(entry.ident) === ident);
    return row ? Number.parseInt(row.content.split(',')[vipLevel - 1], 10) : 0;
  }
}
