/*
 * Pairs a reward row with its range of ranks; the row holds only the upper bound, so the creator
 * passes in the lower one.
 */
import type { CostInfoData } from './CostInfoData';
import { getCostInfoNew } from './costInfo';
import type { RewardRow } from './RewardRow';
import { toInt } from './toInt';

export interface WorldBossRankRow {
  ident: number;
  rewardRankLimit: number;
  name: string;
  Reward: (Required<RewardRow> & { rate: number })[];
}

/** Reward for a range of ranks among the world boss's attackers. */
export class WorldBossRankRewardData {
  ident: number;
  readonly name: string;
  readonly rankLimit: number;

  constructor(
    private readonly _row: WorldBossRankRow,
    public rankMin: number,
  ) {
    this.ident = toInt(_row.ident);
    this.name = _row.name;
    this.rankLimit = toInt(_row.rewardRankLimit);
  }

  /** Rewards at the player's present level. */
  get rewards(): CostInfoData[] {
    // Computed on each read, not in the constructor, because the player's level can change in
    // between.
    return this._row.Reward.map(({ costType, value, num, rate, multiplyLv }) =>
      getCostInfoNew(costType, value, num, rate, 1, multiplyLv === 1),
    );
  }

  checkRankStatisfied(rank: number): boolean {
    // Both bounds count: with rankMin 1 and rankLimit 3, ranks 1, 2 and 3 fit and 4 does not.
    return this.rankMin <= rank && rank <= this.rankLimit;
  }
}
