import { StaticDataInfo } from './StaticDataInfo';

interface WifeEffectRow {
  level: number;
  /** The wife's `CONFIDANT_ICON_TYPE`. */
  levelType: number;
  /** Bonus for the fight power, as a fraction. */
  effect: number;
}

/** Bonuses of a wife by friendship level. */
export class WifeEffectJson extends StaticDataInfo<{ Effect: WifeEffectRow[] }> {
  static readonly FILE_NAME = 'WifeEffect';

  /** Effect in thousandths; -10 for a level that the table lacks. */
  getEffectVal(level: number, levelType: number): number {
    const isWanted = (row: WifeEffectRow) => row.level === level && row.levelType === levelType;
    const row = this._data.Effect.find(isWanted);
    return row ? row.effect * 1000 : -10;
  }
}
