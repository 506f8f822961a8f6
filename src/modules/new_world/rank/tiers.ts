import { rangeOf } from '@/rules/countryWar';
import { StaticData } from '@/static_data/StaticData';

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
