import { WORKSHOP_SEL_TYPE } from '@/core/enum/TypeEnum';

const { CRIT_ONE, CRIT_THREE } = WORKSHOP_SEL_TYPE;

/** Number of pieces in a production, with its probability in percent. */
export const YIELDS = [
  { pieces: 3, chance: 40 },
  { pieces: 5, chance: 30 },
  { pieces: 8, chance: 20 },
  { pieces: 10, chance: 10 },
] as const;

const PRICES: Partial<Record<number, number>> = { [CRIT_ONE]: 5, [CRIT_THREE]: 3 };

/** The gold that finer work adds to every production. */
export const priceOfFineWork = (choice: WORKSHOP_SEL_TYPE): number => PRICES[choice] ?? 0;

/** The experience with which goods leave a quality behind. */
export const experienceToRise = (quality: number, baseExperience: number): number =>
  quality * baseExperience;

/** Goods after more experience: they rise by one quality at most. */
export function risen(
  goods: { quality: number; experience: number },
  baseExperience: number,
): { quality: number; experience: number } {
  const { quality, experience } = goods;
  const needed = experienceToRise(quality, baseExperience);
  return experience < needed ? goods : { quality: quality + 1, experience: experience - needed };
}
