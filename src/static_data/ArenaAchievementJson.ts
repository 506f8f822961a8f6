import { ArenaAchievementEnum } from '@/core/enum/ArenaEnum';
import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';

export interface ArenaAchievementRow {
  ident: number;
  type: ArenaAchievementEnum;
  /** Index among the achievements of its type. */
  achId: number;
  name: string;
  /** Required number of fights or victories, or required rank. */
  need: number;
  /** The arena points that it brings beside the rewards. */
  score: number;
  Reward: RewardRow[];
}

/** Achievements of the arena. */
export class ArenaAchievementJson extends BaseStaticDataJson<ArenaAchievementRow> {
  static readonly FILE_NAME = 'ArenaAchievement';
  protected readonly topKey = 'Achievement';

  find(type: number, achId: number): ArenaAchievementRow | undefined {
    return Object.values(this.json).find((row) => row.type === type && row.achId === achId);
  }
}

/** Whether somebody who has come so far has achieved it; rank 0 is none. */
export const isAchieved = ({ type, need }: ArenaAchievementRow, value: number): boolean =>
  type === ArenaAchievementEnum.RANK ? value > 0 && value <= need : value >= need;
