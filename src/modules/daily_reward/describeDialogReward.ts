import { Account } from '@/cache/account/Account';
import { REWARD_GOODS_TYPE as Kind, REWARD_DIALOG_TYPE } from '@/core/enum/TypeEnum';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfo } from '@/static_data/costInfo';
import { RewardData } from '@/static_data/RewardData';
import type { RewardRow } from '@/static_data/RewardRow';

/** A reward of a static table; some have a fixed amount in place of their value. */
type TableRow = RewardRow & { maxValue?: number };
/** A row of the login reward, or of a table. */
export type DialogReward = RewardData | TableRow;
/**
 * Arguments for the tables besides the kind: an amount or the id of a thing, and the number of
 * things.
 */
type Goods = [value: number, count: number];

/** Rows of the login reward name the thing in `level`, and count it in `value`. */
const THINGS: ReadonlySet<Kind> = new Set([
  Kind.EQUIPMENT,
  Kind.MATERIAL,
  Kind.DRAWING,
  Kind.RARE,
  Kind.REINFORCED,
]);
/** Resources that a login reward can count for each level of the player. */
const GROWING: ReadonlySet<Kind> = new Set([
  Kind.COIN,
  Kind.MILITARY,
  Kind.PRESTIGE,
  Kind.FOOD,
  Kind.SOULWILL,
  Kind.ARMYSOUL,
  Kind.CASH_GIFT,
]);

/** Reward in a row of a reward dialog; the rate multiplies that of the login. */
export function describeDialogReward(
  reward: DialogReward,
  type: REWARD_DIALOG_TYPE,
  rate = 1,
): CostInfoData {
  return getCostInfo(reward.costType, ...goodsOf(reward, type, rate));
}

function goodsOf(row: DialogReward, type: REWARD_DIALOG_TYPE, rate: number): Goods {
  if (row instanceof RewardData) {
    return describeLogin(row, rate);
  }
  return type === REWARD_DIALOG_TYPE.OFFLINE
    ? [growWhileAway(row.value), rate]
    : describeTableRow(row, rate);
}

/** Amount for the time of absence; 0 if that is unknown. */
function growWhileAway(value: number): number {
  const { activity, level } = Account.get().role;
  const { leaveTime = 0 } = activity.getOnlineRewardIndexData(REWARD_DIALOG_TYPE.OFFLINE) ?? {};
  return Math.floor((value * leaveTime * level) / 200);
}

function describeLogin({ costType, value, level }: RewardData, rate: number): Goods {
  if (THINGS.has(costType)) {
    return [level, value * rate];
  }
  const isGrowing = level === 1 && GROWING.has(costType);
  return [isGrowing ? value * Account.get().role.level : value, rate];
}

function describeTableRow(row: TableRow, rate: number): Goods {
  const { costType, value, num = rate, maxValue = 0, multiplyLv } = row;
  if (costType === Kind.MATERIAL || costType === Kind.REINFORCED) {
    return [value, maxValue || num];
  }
  if (costType !== Kind.EQUIPMENT && maxValue > 0) {
    return [multiplyLv === 1 ? maxValue * Account.get().role.level : maxValue, rate];
  }
  return [value, num];
}
