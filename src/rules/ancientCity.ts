/** Explorations of a day by the VIP level at which they begin, the highest first. */
const EXPLORATIONS = [
  [14, 6],
  [12, 5],
  [5, 4],
  [0, 3],
] as const;

export const explorationsOfDay = (vipLevel: number): number =>
  EXPLORATIONS.find(([from]) => vipLevel >= from)?.[1] ?? 0;

/** Number of explorations that can be bought each day. */
export const purchasesOfDay = (vipLevel: number): number => 5 + 2 * vipLevel;

export function priceOfExploration(bought: number): number {
  if (bought < 5) {
    return 10;
  }
  return bought < 10 ? 15 : 20;
}

/** Merchants who can be met in a day. */
export const MERCHANTS_OF_DAY = 5;

/** The floor behind whose door the final reward lies; only a secret room can be deeper. */
export const LAST_FLOOR = 6;

export const PRICE_OF_SWEEP = 5;
export const PRICE_OF_INSPIRATION = 1;
/** Percent up to which attack and defence can each be inspired. */
export const MOST_INSPIRED = 30;
/** A beaten player gets what he has found back for it. */
export const PRICE_OF_BRIBE = 20;
export const PRICE_OF_REPAIR = 5;

export const priceOfDetour = (made: number): number => 20 + 10 * made;

/** For another attack after a lost fight, by those already made in the exploration. */
export const priceOfRematch = (made: number): number => 5 * (made + 1);

interface Goods {
  readonly cost: number;
  readonly exchange: number;
}

/** Price of a number of pieces at a merchant. */
export const priceOfGoods = ({ cost, exchange }: Goods, count: number): number =>
  Math.ceil((cost * count) / exchange);
