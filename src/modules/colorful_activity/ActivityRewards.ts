import type { RewardText, SuccessionInfo } from '@/cache/activity/ActivityInfos';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfoNew } from '@/static_data/costInfo';

/** Rewards for payments on several days. */
export class ActivityRewards {
  /** Gifts for payments on all days, of which the player chooses one. */
  readonly superRewards: readonly CostInfoData[];
  /** Gifts by day, from 0. */
  readonly dayRewards: ReadonlyMap<number, readonly CostInfoData[]>;
  /** Required payment of a day in gold. */
  readonly minPayGold: number;

  constructor({ s_reward_1, s_reward_2, s_reward_3, rewards, money }: SuccessionInfo) {
    this.superRewards = [s_reward_1, s_reward_2, s_reward_3].map(describe);
    this.dayRewards = new Map(
      Object.entries(rewards)
        .map(([day, texts]) => [Number.parseInt(day, 10), texts.map(describe)] as const)
        .sort(([one], [other]) => one - other),
    );
    this.minPayGold = money;
  }

  getSuperRewardsByIndex(index: number): CostInfoData | undefined {
    return this.superRewards[index];
  }
}

/** Reads "kind x id x number"; what is no number counts as 0. */
function describe(text: RewardText): CostInfoData {
  const [kind = 0, id = 0, num = 0] = text
    .split('x')
    .map((field) => Math.trunc(Number(field)) || 0);
  return getCostInfoNew(kind, id, num, 1);
}
