/*
 * Adds up rewards of the same kind, in the order in which each kind first came.
 */
import type { Answers } from '@/network/protocol/Protocol';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfoNew } from '@/static_data/costInfo';

type Rewards = Answers['S_2_C_ACTIVITY_USE_CHEST']['rewards'];

/** Prizes of several chests, each thing once with its total amount. */
export function mergeRewards(rewards: Rewards): CostInfoData[] {
  const goods = new Map<string, CostInfoData>();
  for (const { cost_type, value, num } of rewards) {
    const more = getCostInfoNew(cost_type, value, num);
    // Type and ident together tell goods apart, so 100 and 50 coins become one entry of 150, while
    // a sword stays by itself.
    const key = `${more.type},${more.ident}`;
    const known = goods.get(key);
    if (known) {
      known.num += more.num;
    } else {
      goods.set(key, more);
    }
  }
  return [...goods.values()];
}
