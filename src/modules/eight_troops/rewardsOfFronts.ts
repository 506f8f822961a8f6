import { Account } from '@/cache/account/Account';
import { EightTroops } from '@/cache/EightTroops';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { type FrontReward, type FrontRewards, REWARDS_OF_FRONTS } from '@/rules/eightTroops';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** Id of resources that are given for each level of the player. */
const FOR_EACH_LEVEL = 1;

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

/** How much of a reward the player gets at his level. */
export function amountOf([kind, id, count]: FrontReward): number {
  const isForEachLevel = id === FOR_EACH_LEVEL && StaticDataUtil.getIsRes(kind);
  return isForEachLevel ? count * Account.get().role.level : count;
}
