import type { Answers } from '@/network/protocol/Protocol';
import { rangeOf } from '@/rules/countryWar';
import { StaticData } from '@/static_data/StaticData';
import type { Offering } from '@/theme';

/** Player's rank and points in the war, and the rewards claimed for points. */
export type OwnRank = Answers['S_2_C_NEWWORLD_PERSONAL_INTEGRAL_RANK_END'];

/** Index of the reward for a rank among `last` players; no rank gets the last one. */
export function tierOf(place: number, last: number): number {
  const { redLandBattleRewards } = StaticData.instance;
  const tiers = redLandBattleRewards.getRanks();
  const { type, value } = rangeOf(place, last);
  const row = redLandBattleRewards.getRankRewardObject(type, value);
  return row ? tiers.indexOf(row) : tiers.length - 1;
}

/** Ranks to climb for the next better reward; 0 if there is none, or without a rank. */
export function placesToNextTier(place: number, last: number): number {
  const own = tierOf(place, last);
  for (let better = place - 1; better > 0; better--) {
    if (tierOf(better, last) !== own) {
      return place - better;
    }
  }
  return 0;
}

/**
 * State of the reward for a number of points, which has to be exceeded. Reached rewards can be
 * claimed in any order.
 */
export function scoreRewardOf(score: number, own: OwnRank | null): Offering {
  if (!own || own.integral <= score) {
    return 'waiting';
  }
  return own.integral_ary.includes(score) ? 'got' : 'ready';
}

/** Whether a reward for points can be claimed. */
export const hasScoreReward = (own: OwnRank | null): boolean =>
  StaticData.instance.redLandBattleRewards
    .getScores()
    .some(({ score }) => scoreRewardOf(Math.trunc(score), own) === 'ready');
