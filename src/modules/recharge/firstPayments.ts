import { Account } from '@/cache/account/Account';
import { ACTIVITY_TYPE, type REWARD_GOODS_TYPE, type RechargeGiftEnum } from '@/core/enum/TypeEnum';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfo } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';

export interface GiftReward {
  cost: CostInfoData;
  /** Names the reward with its amount. */
  summary: string;
}

export interface FirstPayGift {
  /** Gold to buy for the gift. */
  threshold: string;
  rewards: GiftReward[];
}

export function firstPayState(): RechargeGiftEnum {
  return Account.get().role.activity.firstPayReward;
}

/** The gifts for the first payments, that of the lowest threshold first. */
export function firstPayGifts(): FirstPayGift[] {
  const { activity } = Account.get().role;
  const gifts = activity.getActivityDetailData(ACTIVITY_TYPE.FIRST_CHARGE) ?? {};
  return Object.entries(gifts)
    .filter((gift): gift is [string, Record<string, unknown[]>] => gift[1] instanceof Object)
    .sort(([one], [other]) => Number(one) - Number(other))
    .map(([threshold, rewards]) => ({
      threshold,
      rewards: Object.entries(rewards).flatMap(([kind, values]) =>
        readRewards(Number(kind), values),
      ),
    }));
}

/**
 * Reads a single reward of two numbers, or a list of rewards, each two numbers or a record with an
 * id.
 */
function readRewards(kind: REWARD_GOODS_TYPE, values: readonly unknown[]): GiftReward[] {
  const [value, rate] = values;
  if (typeof value === 'number') {
    const name = StaticData.instance.types.getCostTypeById(kind)?.name ?? '';
    const cost = getCostInfo(kind, value, Number(rate));
    return [{ cost, summary: `${name}*${value}` }];
  }
  return values.map((entry) => {
    const [ident, count] = Array.isArray(entry) ? entry : [Object(entry).id, 1];
    const cost = getCostInfo(kind, ident, count);
    return { cost, summary: cost.desc };
  });
}
