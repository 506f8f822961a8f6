/*
 * Finds rank rewards by place or by percentage through one shared range search, and hands out the
 * score rows unsearched.
 */
import type { Group } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';
import { StaticDataInfo } from './StaticDataInfo';

/**
 * The members' numbers are compared with the rows' `type`, so their order matters.
 */
enum RankRangeType {
  PLACE,
  PERCENT,
}

export interface RedLandRankRow {
  /** Whether the range counts places (0) or per cent of the ranking (1). */
  type: number;
  min: number;
  /**
   * Upper end of the range, itself included: min 4 and value 10 hold 4 and 10, but not 11.
   */
  value: number;
  Reward: RewardRow[];
}

export interface RedLandScoreRow {
  score: number;
  Reward: RewardRow[];
}

interface BattleRewards {
  Ranks: Group<'Rank', RedLandRankRow[]>;
  Scores: Group<'Score', RedLandScoreRow[]>;
}

/** Rewards for ranks and scores in the country war. */
export class RedLandBattleRewards extends StaticDataInfo<BattleRewards> {
  static readonly FILE_NAME = 'RedLandBattleRewards';

  getRanks(): readonly RedLandRankRow[] {
    return this._data.Ranks[0].Rank;
  }

  getScores(): readonly RedLandScoreRow[] {
    return this._data.Scores[0].Score;
  }

  getRankRewardObject(type: number, placeOrPercent: number): RedLandRankRow | null {
    const holds = (row: RedLandRankRow) =>
      row.type === type && row.min <= placeOrPercent && placeOrPercent <= row.value;
    // Where ranges of one type overlap, the earlier row wins.
    return this.getRanks().find(holds) ?? null;
  }

  /**
   * A place outside all ranges gives an empty list, not null.
   */
  getRankRewardByIndex(place: number): RewardRow[] {
    return this.getRankRewardObject(RankRangeType.PLACE, place)?.Reward ?? [];
  }

  getRankRewardByPercentage(percent: number): RewardRow[] {
    return this.getRankRewardObject(RankRangeType.PERCENT, percent)?.Reward ?? [];
  }
}
