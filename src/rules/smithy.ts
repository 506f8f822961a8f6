import { QUALITY_TYPE } from '@/core/enum/TypeEnum';

/** Level from which an upgrade costs twice as much, and orange jade too. */
const JADE_LEVEL = 200;
/** Battle flags go no higher. */
export const FLAG_TOP = 10;

/** The tables by which work on an item is priced. */
export interface SmithyTables {
  intensify: { readonly intensifyMap: ReadonlyMap<number, ReadonlyMap<number, number>> };
  types: {
    getItemType(type: number): { costCoefficient: number } | null | undefined;
    getItemQuality(quality: number): { coef: number } | null | undefined;
  };
}

/** Table values of an item's kind and quality. */
export interface Smithing {
  quality: number;
  /** Bonus of a level for the main attribute. */
  increase: number;
  kindFactor: number;
  qualityFactor: number;
}

export function smithingOf(
  { intensify, types }: SmithyTables,
  { qualityType: quality, type }: { qualityType: number; type: number },
): Smithing {
  return {
    quality,
    increase: intensify.intensifyMap.get(quality)?.get(type) ?? 0,
    kindFactor: types.getItemType(type)?.costCoefficient || 0,
    qualityFactor: types.getItemQuality(quality)?.coef ?? 0,
  };
}

/** The silver that the step from a level takes. Great lords get the best items a little cheaper. */
export function intensifyPrice(item: Smithing, level: number, lordLevel: number): number {
  const { quality, increase, kindFactor, qualityFactor } = item;
  const work = increase * kindFactor * level * (0.22 + 0.00167 * level * level) * qualityFactor;
  const price = work * 0.00167 + 5 * level + 3 * increase;
  const isBest = quality >= QUALITY_TYPE.QUALITY_7;
  return Math.floor(price * (level >= JADE_LEVEL ? 2 : 1) * (isBest ? shareOf(lordLevel) : 1));
}

function shareOf(lordLevel: number): number {
  if (lordLevel >= 300) {
    return 0.9;
  }
  return lordLevel >= 200 ? 0.95 : 1;
}

/** The orange jade that the step from a level takes. */
export const jadePrice = (level: number): number => (level >= JADE_LEVEL ? level + 1 : 0);

/** Silver and orange jade. */
export interface Cost {
  money: number;
  jade: number;
}

/** Total price of the steps from one level to another. */
export function costOfSteps(item: Smithing, from: number, to: number, lordLevel: number): Cost {
  const cost = { money: 0, jade: 0 };
  for (let level = from; level < to; level++) {
    cost.money += intensifyPrice(item, level, lordLevel);
    cost.jade += jadePrice(level);
  }
  return cost;
}

/** The cloth for the next level of a flag: the table's price times the worth of its kind. */
export const clothPrice = (costCloth: number, kindWorth: number): number =>
  Math.floor(costCloth * kindWorth);
