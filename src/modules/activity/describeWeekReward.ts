import { Account } from '@/cache/account/Account';
import { getRewardIconPathAndNameAndCount } from '@/static_data/costInfo';
import type { RewardRow } from '@/static_data/RewardRow';

/** Reward of a task in the first week; some amounts count for each level of the player. */
export function describeWeekReward({ costType, value, num = 0, multiplyLv = 0 }: RewardRow) {
  const [icon, name, , isItem] = getRewardIconPathAndNameAndCount(costType, value, true);
  const times = multiplyLv >= 1 ? Account.get().role.level : 1;
  return { icon, text: `${name}*${(isItem === '1' ? num : value) * times}` };
}
