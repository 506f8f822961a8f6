import type { KeyedRows } from './BaseStaticDataJson';
import { type JsonFile, StaticDataInfo } from './StaticDataInfo';
import { toInt } from './toInt';

export interface HolyBattlePointRow {
  /** 1 to 20; up to 6 the guards change daily, the others weekly. */
  ident: number;
}

/** The points of the holy battle's map. */
export class HolyBattleMapJson extends StaticDataInfo<{ Object: KeyedRows<HolyBattlePointRow> }> {
  static readonly FILE_NAME = 'HolyBattleMap';

  private readonly _points: ReadonlyMap<number, HolyBattlePointRow>;

  constructor(file: JsonFile) {
    super(file);
    this._points = new Map(Object.values(this._data.Object).map((row) => [toInt(row.ident), row]));
  }

  getMap(ident: number): HolyBattlePointRow | undefined {
    return this._points.get(ident);
  }
}
