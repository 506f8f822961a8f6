import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { getCostInfo } from '@/static_data/costInfo';
import type { RewardRow } from '@/static_data/RewardRow';
import { getText } from './getText';
import { StaticDataUtil } from './StaticDataUtil';

/** Name and number of a reward. A general still has to be recruited. */
export function rewardText({ costType, value, num = 1 }: RewardRow): string {
  const { name, desc } = getCostInfo(costType, value);
  if (costType === REWARD_GOODS_TYPE.GENERAL) {
    return getText('newTask.general', name);
  }
  return StaticDataUtil.getIsRes(costType) ? desc : `${name}*${num}`;
}
