/*
 * Finds a corps emblem by scanning level bands that include both their ends; the first matching
 * row wins, and a level outside them gets the fallback.
 */
import { StaticDataInfo } from './StaticDataInfo';

interface LegionIconRow {
  minLevel: number;
  maxLevel: number;
  iconId: string;
}

/** The emblems of corps, which follow their level. */
export class LegionCfg extends StaticDataInfo<{ LegionIcon: LegionIconRow[] }> {
  static readonly FILE_NAME = 'LegionCfg';

  getLegionIconByLevel(level: number): string {
    const holds = (row: LegionIconRow) => row.minLevel <= level && level <= row.maxLevel;
    return this._data.LegionIcon.find(holds)?.iconId ?? '';
  }
}
