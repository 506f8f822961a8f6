import { BaseStaticDataJson, type Group } from './BaseStaticDataJson';
import type { InstanceMapFile } from './InstanceMap';

export interface EliteRow {
  ident: number;
  name: string;
  /** The lord's level from which the instance is open. */
  needLevel: number;
  Buffs?: Group<'Buff', { tooltip: string; effectCondition: number }[]>;
  /** The map screen keeps the map here once it is loaded. */
  campaign_data?: InstanceMapFile;
}

/** The elite instances. */
export class EliteCfgJson extends BaseStaticDataJson<EliteRow> {
  static readonly FILE_NAME = 'EliteCfg';
  protected readonly topKey = 'Layer';

  /** The last instance that is open at a level, 0 when none is. */
  getMaxEliteIdByLevel(level: number): number {
    const open = Object.values(this.json).filter((row) => row.needLevel <= level);
    return Math.max(0, ...open.map((row) => row.ident));
  }
}
