import { EFFECT_TYPE } from '@/core/enum/TypeEnum';

export const TOP_RANK = 5;
export const TOP_LEVEL = 10;
/** The rows of a book follow one another: ten levels a rank, five ranks a book, and the closed book before them. */
const ROWS = TOP_RANK * TOP_LEVEL;
/** Material before the three that upgrade a book, the smallest first. */
export const STUDIES = 90;

/** The row of a book at a rank and level. */
export const identOf = (bookId: number, rank: number, level: number): number =>
  bookId + ROWS * (bookId - 1) + TOP_LEVEL * (rank - 1) + level;

interface Attribute {
  readonly type: number;
  readonly value: number;
}

export const isRate = (type: number): boolean =>
  type >= EFFECT_TYPE.ATK_SHU && type <= EFFECT_TYPE.DEF_QUN;
/** Enemies without a country are met twice as often. */
const DOUBLE: readonly number[] = [EFFECT_TYPE.ATK_QUN, EFFECT_TYPE.DEF_QUN];

/**
 * Bonus of the attributes of all owned books for the power of each general: an amount and a rate.
 */
export function powerOfBooks(attributes: readonly Attribute[]): { value: number; rate: number } {
  const sum = (some: readonly Attribute[]) => some.reduce((total, { value }) => total + value, 0);
  const rates = attributes.filter(({ type }) => isRate(type));
  const plain = attributes.filter(
    ({ type }) => !isRate(type) && type !== EFFECT_TYPE.MILITARY_STRENGTH,
  );
  return {
    value: sum(plain),
    rate: sum(rates) + sum(rates.filter(({ type }) => DOUBLE.includes(type))),
  };
}
