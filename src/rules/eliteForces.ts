import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';

/** The last training level. */
export const MAX_LEVEL_UP_LVL = 20;
/** The books with which forces are won and trained, and the cards that make them hurry. */
export const MATERIAL_COST_IDENT = 72;
export const MATERIAL_SPEED_IDENT = 83;
/** Seconds that a card saves. */
export const CARD_COST_TIME = 28_800;
/** Seconds until somebody can lead a force that has just been won. */
export const UNLOCK_TIME = 86_400;
/** Seconds after a reset until the next one. */
export const RESET_TIME = 86_400;
/** The top level of each skill. */
export const SKILL_MAX_LVLS = [5, 4, 4] as const;

/** The skill of a place at a level. Its list, such as "901|902|903", ends with that of the top level. */
export function skillAt(list: string, pos: number, level: number): number {
  const ids = list.split('|');
  const place = ids.length - 1 - SKILL_MAX_LVLS[pos] + level;
  return Math.trunc(Number(ids[Math.max(0, place)])) || 0;
}

const GOLD_COST_BASE_1 = 400;
const GOLD_COST_BASE_2 = 200;
const MATERIAL_COST_BASE = 60;

export interface ForcePrice {
  gold: number;
  books: number;
}

/**
 * Price of the next force by the number of owned ones of its kind: those of other kingdoms cost
 * twice as much as neutral ones.
 */
export function priceOfForce(campId: number, before: number): ForcePrice {
  const times = campId < COUNTRY_TYPE.QUN ? 2 : 1;
  const count = before + 1;
  return {
    gold: times * (GOLD_COST_BASE_1 + GOLD_COST_BASE_2 * count),
    books: times * MATERIAL_COST_BASE * count,
  };
}

/** Books for a training, whose number grows for forces of other countries. */
export function booksForTraining(books: number, campId: number, countryId: number): number {
  if (campId === countryId) {
    return books;
  }
  return books * (campId === COUNTRY_TYPE.QUN ? 1.5 : 2);
}
