import type { Answers } from '@/network/protocol/Protocol';
import { rangeOf } from '@/rules/countryWar';
import { StaticData } from '@/static_data/StaticData';
import type { Offering } from '@/theme';

/** How the player stands in the war, and for which scores he has claimed the reward. */
export type OwnRank = Answers['S_2_C_NEWWORLD_PERSONAL_INTEGRAL_RANK_END'];

/** Which of the rewards for places is that of a place among so many, from 0. Who has no place gets the last one. */
export function tierOf(place: number, last: number): number {
  const { redLandBattleRewards } = StaticData.instance;
  const tiers = redLandBattleRewards.getRanks();
  const { type, value } = rangeOf(place, last);
  const row = redLandBattleRewards.getRankRewardObject(type, value);
  return row ? tiers.indexOf(row) : tiers.length - 1;
}

/** How many places somebody has to climb for better rewards; 0 if there are none, or he has no place yet. */
export function placesToNextTier(place: number, last: number): number {
  const own = tierOf(place, last);
  for (let better = place - 1; better > 0; better--) {
    if (tierOf(better, last) !== own) {
      return place - better;
    }
  }
  return 0;
}

/** A score has to be exceeded. Whoever has reached several may claim them in any order. */
export function scoreRewardOf(score: number, own: OwnRank | null): Offering {
  if (!own || own.integral <= score) {
    return 'waiting';
  }
  return own.integral_ary.includes(score) ? 'got' : 'ready';
}

/** Whether there is a reward for a score to claim. */
export const hasScoreReward = (own: OwnRank | null): boolean =>
  StaticData.instance.redLandBattleRewards
    .getScores()
    .some(({ score }) => scoreRewardOf(Math.trunc(score), own) === 'ready');
