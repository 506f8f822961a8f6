import { BattleFullEnum } from '@/core/enum/BattleEnum';
import { type JsonFile, StaticDataInfo } from './StaticDataInfo';

/** Position and size of a battle effect. */
export interface TxRow {
  /** The effect's asset, in any letter case. */
  name: string;
  shiftX: number;
  shiftY: number;
  scaleX: number;
  scaleY: number;
  /** Offsets for the start and the end of a flying effect. */
  flyStartX?: number;
  flyStartY?: number;
  flyEndX?: number;
  flyEndY?: number;
  /** Set when a full-field effect hangs from the top of the screen. */
  Top?: number;
  /** A `BattleFullEnum`. */
  type?: number;
}

/** Battle effects; one without a row is not drawn. */
export class TxCfgJson extends StaticDataInfo<{ effect: TxRow[] }> {
  static readonly FILE_NAME = 'TxCfg';

  private readonly _txMap = new Map<string, TxRow>();

  constructor(file: JsonFile) {
    super(file);
    for (const row of this._data.effect) {
      row.shiftX = Number(row.shiftX) || 0;
      row.shiftY = Number(row.shiftY) || 0;
      row.scaleX = Number(row.scaleX) || 1;
      row.scaleY = Number(row.scaleY) || 1;
      this._txMap.set(String(row.name).toUpperCase(), row);
    }
  }

  /** The row of an effect, by its name in capitals. */
  getTxObjById(name: string): TxRow | undefined {
    return this._txMap.get(name);
  }

  isTxExist(name: string): boolean {
    return this._txMap.has(name);
  }

  /** Whether the effect flies from one army to another. */
  isBallistic(name: string): boolean {
    return Number(this._txMap.get(name)?.type) === BattleFullEnum.BALLISTIC;
  }
}
