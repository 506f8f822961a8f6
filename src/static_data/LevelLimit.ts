import { LevelLimitTypeEnum } from '@/core/enum/CampaignEnum';
import { StaticDataInfo } from './StaticDataInfo';

export interface LevelConditionRow {
  type: LevelLimitTypeEnum;
  value0: number;
  value1: number;
}

interface LevelLimitRow {
  /** The main-city level that closes the row's band. */
  level: number;
  Condition?: LevelConditionRow[];
}

/** The limit that holds at a level, with what the level-up screen needs besides. */
export interface LevelLimitInfo extends LevelLimitRow {
  Condition: LevelConditionRow[];
  /** The campaign of the last campaign condition. */
  campaignId?: number;
  /** 1 when the level is the last of its band, so that the next band's conditions show. */
  count: number;
}

/** Conditions for the main city's next level, in the order of `level`. */
export class LevelLimit extends StaticDataInfo<{ Limit: LevelLimitRow[] }> {
  static readonly FILE_NAME = 'LevelLimit';

  private _maxLevel = 0;

  get maxLevel(): number {
    this._maxLevel ||= Math.max(0, ...this._data.Limit.map((row) => row.level));
    return this._maxLevel;
  }

  /** Conditions for a level; none above the last band. */
  getLevelLimitByLevel(level: number): LevelLimitInfo {
    let found: LevelLimitRow = { level: 0 };
    let count = -1;
    for (const row of this._data.Limit) {
      if (found.level > level || level > row.level) {
        continue;
      }
      found = row;
      count++;
    }
    const Condition = found.Condition ?? [];
    const campaign = Condition.findLast((row) => row.type === LevelLimitTypeEnum.CAMPAIGN);
    return { ...found, Condition, campaignId: campaign?.value0, count };
  }
}
