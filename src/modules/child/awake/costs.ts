/*
 * Checks whether the player can pay for something and puts costs into words. `canPay` and
 * `hasGold` compare holdings with a price and warn on a shortage, but they deduct nothing, so
 * paying is left to the caller.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { AwakeCostData } from '@/static_data/AwakeCostData';
import type { AwakeData } from '@/static_data/AwakeData';
import { getCostInfo } from '@/static_data/costInfo';
import { getResourceNum } from '@/utils/holdings';
import { warn } from '@/utils/warn';

/** Texts for missing goods. */
const SHORTAGES: Partial<Record<number, string>> = {
  [Kind.COIN]: 'train.auto.train.text5',
  [Kind.GOLD]: 'cities.battle.text120',
  [Kind.FOOD]: 'dialog.shop.food.text01',
  [Kind.BUN]: 'child.hint.text9',
  [Kind.MEAT]: 'child.hint.text10',
  [Kind.WINE]: 'child.hint.text11',
  [Kind.PEARL]: 'child.hint.text12',
  [Kind.JADE]: 'child.hint.text13',
  [Kind.CENSER]: 'child.hint.text14',
};

/** Whether the player can pay an event; otherwise it shows what is missing. */
export function canPay({ costList }: AwakeData): boolean {
  // Stops at the first shortage, so there is one warning however many goods are missing. A kind
  // without a text in `SHORTAGES` is not checked and does not prevent the event.
  const missing = costList.find(
    ({ costType, minValue }) => costType in SHORTAGES && getResourceNum(costType) < minValue,
  );
  if (missing) {
    warn(SHORTAGES[missing.costType] ?? '');
  }
  return !missing;
}

export const hasGold = (price: number): boolean => {
  // Holding exactly the price is enough.
  const isEnough = getResourceNum(Kind.GOLD) >= price;
  if (!isEnough) {
    warn('cities.battle.text120');
  }
  return isEnough;
};

export const describe = ({ costType, minValue, isMultiplyLv }: AwakeCostData): string =>
  getCostInfo(costType, minValue, 1, 1, isMultiplyLv).desc;

export const costText = ({ costList }: AwakeData): string => costList.map(describe).join('，');
