import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { EliteForceRates } from './EliteForceJson';
import type { RewardRow } from './RewardRow';
import type { JsonFile } from './StaticDataInfo';

export interface EliteForceLevelRow extends EliteForceRates {
  ident: number;
  eliteForceId: number;
  level: number;
  /** Training time in minutes. */
  needTime: number;
  /** Price of the training, in the first entry. */
  Reward: RewardRow[];
}

/** The training levels of the elite forces. */
export class EliteForceLvUpJson extends BaseStaticDataJson<EliteForceLevelRow> {
  static readonly FILE_NAME = 'EliteForceLvUp';
  protected readonly topKey = 'Level';

  /** Elite force to its rows by level. */
  readonly lvMap = new Map<number, Map<number, EliteForceLevelRow>>();

  constructor(file: JsonFile) {
    super(file);
    for (const row of Object.values(this.json)) {
      const levels = this.lvMap.get(row.eliteForceId) ?? new Map<number, EliteForceLevelRow>();
      this.lvMap.set(row.eliteForceId, levels.set(row.level, row));
    }
  }
}
