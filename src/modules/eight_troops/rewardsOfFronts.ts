import { Account } from '@/cache/account/Account';
import { EightTroops } from '@/cache/EightTroops';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { type FrontReward, type FrontRewards, REWARDS_OF_FRONTS } from '@/rules/eightTroops';

type Offer = readonly [front: number, rewards: readonly FrontReward[]];

/** The fronts of a difficulty that have rewards, in their order, with these. */
export function rewardsOfFronts(mode = EightTroops.instance.mode): Offer[] {
  const info = Account.get().role.activity.getActivityInfo(ACTIVITY_TYPE.EIGHT_TROOPS);
  const key = REWARDS_OF_FRONTS[mode - 1];
  return Object.entries((info ?? {}) as FrontRewards).flatMap(([front, offer]): Offer[] => {
    const rewards = offer[key];
    return rewards ? [[Number(front), rewards]] : [];
  });
}
