import type { CostInfoData } from '@/static_data/CostInfoData';
import { getActivityCostData } from '@/static_data/costInfo';

/** Reward in a mail. */
export interface MailReward {
  /** Kind of goods, a `REWARD_GOODS_TYPE`, and its further values, as the mail has them. */
  readonly type: string;
  readonly params: readonly string[];
  readonly info: CostInfoData;
}

/** Reads "kind,id,number;…". */
export function readRewards(text: string): MailReward[] {
  return text
    .split(';')
    .filter(Boolean)
    .map((reward) => {
      const [type, ...params] = reward.split(',');
      const [id = 0, num = 0] = params.map(Number);
      return { type, params, info: getActivityCostData([Number(type), id, num]) };
    });
}
