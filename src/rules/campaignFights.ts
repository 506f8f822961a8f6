import { CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { MapObjectRow } from '@/static_data/InstanceMap';
import type { RewardRow } from '@/static_data/RewardRow';

const { HARD, SKILL_ACTIVITY, ELITE } = CampaignTypeEnum;

/** The gold for which an enemy can be fought anew as often as in the morning. */
export const PRICE_OF_RESET = 20;

/** Whether an enemy can be reset again, by the number of today's resets. */
export const mayReset = (used: number, vipLevel: number): boolean => used <= vipLevel;

/** Price of an additional fight in gold, by their number today. */
export const priceOfForce = (used: number): number => 2 * used + 6;

/** The military orders that an attack takes in a chapter of that kind. */
export function ordersForAttack(type: CampaignTypeEnum): number {
  if (type === ELITE) {
    return 0;
  }
  return type === HARD || type === SKILL_ACTIVITY ? 3 : 1;
}

/** Rewards of a beaten enemy; all merit is added up. */
export function spoilsOf({ Reward = [], baseMerit = 0 }: MapObjectRow): RewardRow[] {
  const merit = Reward.reduce(
    (sum, { costType, value }) => (costType === Kind.MILITARY ? sum + value : sum),
    baseMerit,
  );
  const others = Reward.filter(({ costType }) => costType !== Kind.MILITARY);
  return merit > 0 ? [...others, { costType: Kind.MILITARY, value: merit }] : others;
}

/**
 * Promised rewards of an enemy: those of the first victory come before the usual ones, and each
 * kind is named once.
 */
export function promiseOf(npc: MapObjectRow, isBeaten: boolean): RewardRow[] {
  const prize = isBeaten ? [] : (npc.First ?? []);
  const isNew = ({ costType }: RewardRow) => !prize.some((one) => one.costType === costType);
  return [...prize, ...spoilsOf(npc).filter(isNew)];
}

/** Adds up what comes more than once. */
export function addUp(rewards: readonly RewardRow[]): RewardRow[] {
  const sums = new Map<string, RewardRow>();
  for (const reward of rewards) {
    const { costType, value, num } = reward;
    const key = num === undefined ? `${costType}` : `${costType} ${value}`;
    const sum = sums.get(key);
    const more =
      num === undefined ? { value: value + (sum?.value ?? 0) } : { num: num + (sum?.num ?? 0) };
    sums.set(key, { ...reward, ...more });
  }
  return [...sums.values()];
}
