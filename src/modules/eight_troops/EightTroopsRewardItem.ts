import { Account } from '@/cache/account/Account';
import type { FrontReward } from '@/rules/eightTroops';
import { StaticDataUtil } from '@/utils/StaticDataUtil';
import { EightTroopsEnterRewardItem } from './EightTroopsEnterRewardItem';

/** Id of resources that are given for each level of the player. */
const FOR_EACH_LEVEL = 1;

/** A reward of a passed front. */
export class EightTroopsRewardItem extends EightTroopsEnterRewardItem {
  protected override _countOf([kind, id, count]: FrontReward): number {
    const isForEachLevel = id === FOR_EACH_LEVEL && StaticDataUtil.getIsRes(kind);
    return isForEachLevel ? count * Account.get().role.level : count;
  }
}
