import { StaticDataInfo } from './StaticDataInfo';

interface WomanLevelRow {
  level: number;
  /** The confidant's `CONFIDANT_ICON_TYPE`. */
  levelType: number;
  /** The favour that reaches the level. */
  exp: number;
}

/** The favour levels of confidants; the last row holds the highest. */
export class WomanLevelJson extends StaticDataInfo<{ Effect: WomanLevelRow[] }> {
  static readonly FILE_NAME = 'WomanLevel';

  getWomanMaxLv(): number {
    return this._data.Effect.at(-1)?.level ?? 0;
  }

  /** -1 when the table has no such level. */
  getExpLimit(level: number, levelType: number): number {
    const isWanted = (row: WomanLevelRow) => row.level === level && row.levelType === levelType;
    return this._data.Effect.find(isWanted)?.exp ?? -1;
  }
}
