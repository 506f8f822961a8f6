import { QUALITY_TYPE } from '@/core/enum/TypeEnum';

/** From this level on a step is twice as dear, and takes orange jade as well. */
export const JADE_LEVEL = 200;
/** Battle flags go no higher. */
export const FLAG_TOP = 10;

/** What the tables say of an item's kind and quality. */
export interface Smithing {
  quality: number;
  /** What a level adds to the main attribute. */
  increase: number;
  kindFactor: number;
  qualityFactor: number;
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

/** The cloth for the next level of a flag: the table's price times the worth of its kind. */
export const clothPrice = (costCloth: number, kindWorth: number): number =>
  Math.floor(costCloth * kindWorth);
