import { DEV_STRENGTH } from '@/core/enum/TypeEnum';

/** Gold develops a city only for great lords with a rank. */
const GOLD_LEVEL = 180;
const GOLD_VIP = 8;
const GOLD_PRICE = 100;

/** The price by the highest level of the main city up to which it holds. */
const SILVER_PRICES = [
  [80, 100],
  [150, 200],
  [180, 400],
  [999, 1000],
] as const;

/** Price of a development, in silver or gold. */
export function priceOfDevelopment(strength: DEV_STRENGTH, cityLevel: number): number {
  if (strength === DEV_STRENGTH.GOLD) {
    return GOLD_PRICE;
  }
  if (strength !== DEV_STRENGTH.SILVER) {
    return 0;
  }
  return SILVER_PRICES.find(([top]) => cityLevel <= top)?.[1] ?? 0;
}

export function canDevelop(strength: DEV_STRENGTH, level: number, vipLevel: number): boolean {
  return strength !== DEV_STRENGTH.GOLD || (level > GOLD_LEVEL && vipLevel >= GOLD_VIP);
}
