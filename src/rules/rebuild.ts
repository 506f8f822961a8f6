import type { ATTACK_TYPE } from '@/core/enum/ItemEnum';
import { QUALITY_TYPE } from '@/core/enum/TypeEnum';
import type { AttrStoneRow } from '@/static_data/AttrStoneData';

/** Lesser items have no rates worth rebuilding. */
export const REBUILD_QUALITY = QUALITY_TYPE.QUALITY_6;
/** No rate goes higher. */
export const TOP_RATE = 110;
/** Value of a rate without a change, in an offer. */
export const NO_OFFER = -100;

// For silver: one rate is raised, and the others follow

/** The silver for a point of a rate, each up to a value. */
const POINTS = [
  [20, 500],
  [40, 2_000],
  [60, 10_000],
  [80, 50_000],
  [100, 100_000],
  [TOP_RATE, 200_000],
] as const;

/** The silver for a rate's whole way from 0 to a value. */
export function priceOfRate(value: number): number {
  if (value > TOP_RATE) {
    return 0;
  }
  let sum = 0;
  let start = 0;
  for (const [end, price] of POINTS) {
    sum += Math.max(0, Math.min(value, end) - start) * price;
    start = end;
  }
  return Math.round(sum);
}

/** Highest rate that the shop's level allows. */
export function ceilingOfRates(shopLevel: number): number {
  if (shopLevel < 100) {
    return 0;
  }
  const tens = Math.trunc((shopLevel + 9) / 10);
  return Math.min(TOP_RATE, shopLevel <= 130 ? 10 * tens - 80 : 5 * tens - 15);
}

/** Change of another rate when one is raised: it moves to four fifths of the new value. */
export const changeOfOther = (rate: number, raised: number): number =>
  Math.trunc((raised * 4) / 5 - rate);

// For gold: all are rolled anew, but for those that are locked

export const GOLD_REBUILD_VIP = 5;
export const MOST_LOCKS = 2;
export const GOLD_OF_REBUILD = 100;
/** Numbers of free rebuilds with their lowest VIP level. */
const FREE_REBUILDS = [
  [13, 3],
  [10, 2],
  [8, 1],
] as const;

export function freeGoldRebuilds(vipLevel: number, used: number): number {
  const [, free] = FREE_REBUILDS.find(([level]) => vipLevel >= level) ?? [0, 0];
  return Math.max(0, free - used);
}

export const goldRebuildPrice = (locks: number, free: number): number =>
  free > 0 ? 0 : GOLD_OF_REBUILD * (locks + 1);

// Changes by stones, a point each

/** Up to where a lord can raise a rate with stones. */
export const topRateByStones = (lordLevel: number): number => lordLevel - 90;

/** The stone that raises a rate by its next point; each grade serves a part of the way. */
export const stoneFor = <Stone extends Pick<AttrStoneRow, 'effectType' | 'minLimit' | 'maxLimit'>>(
  stones: readonly Stone[],
  kind: ATTACK_TYPE,
  rate: number,
): Stone | undefined =>
  stones.find(
    ({ effectType, minLimit, maxLimit }) =>
      effectType === kind && minLimit <= rate + 1 && rate + 1 < maxLimit,
  );

/** Stones of this grade and above are made by great lords only. */
const SENIOR_GRADE = 5;
const SENIOR_LORD = 230;

export const canCompose = (grade: number, lordLevel: number): boolean =>
  grade < SENIOR_GRADE || lordLevel >= SENIOR_LORD;

/** Next better stone that some stones of a kind make; undefined if there is none. */
export function nextStone<Stone extends Pick<AttrStoneRow, 'ident' | 'effectType'>>(
  stones: Readonly<Partial<Record<number, Stone>>>,
  { ident, effectType }: Stone,
): Stone | undefined {
  const next = stones[ident + 1];
  return next?.effectType === effectType ? next : undefined;
}
