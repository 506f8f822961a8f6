import type { RewardRow } from '@/static_data/RewardRow';
import { StaticDataUtil } from './StaticDataUtil';

/** What a reward is and how much of it: a thing with its number, or an amount. */
export function rewardText({ costType, value, num = 1 }: RewardRow): string {
  const { name, desc } = StaticDataUtil.getCostInfo(costType, value);
  return StaticDataUtil.getIsRes(costType) ? desc : `${name}*${num}`;
}
