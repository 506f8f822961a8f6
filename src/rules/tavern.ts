import { CommonConfig } from '@/core/config/CommonConfig';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';

const { TAVERN_TALK_NUM, TAVERN_MAX_ATTR_RATE, TAVERN_MAX_SOLIDER_RATE } = CommonConfig;

const TAVERN_BASE_TALK_COST = 2;
const TAVER_FIND_OTHER_COST = 20;
const DRINK_COST = 10;

/** Free actions of each day. */
export const searchCityFreeTimes = 3;
export const drinkFreeTimes = 5;

/** Talks for gold that the assistant adds to the free ones of a day, if she is told so. */
export const TALKS_BY_ASSISTANT = 5;

/** Gods of whom she is told one by one, the first ones of the table; all others are special to her. */
export const GODS_BY_NAME = 5;

/** Price of a talk in gold, which rises with their number up to a limit. */
export function talkPrice(talkCount: number, discount: number): number {
  const paid = talkCount - TAVERN_TALK_NUM + 1;
  const price = TAVERN_BASE_TALK_COST * Math.min(paid, (TAVERN_TALK_NUM - 1) * 2);
  return paid > 0 ? Math.trunc(price * discount) : 0;
}

export function searchPrice(searchCount: number, discount: number): number {
  return searchCount < searchCityFreeTimes ? 0 : Math.trunc(TAVER_FIND_OTHER_COST * discount);
}

export function drinkPrice(drinkCount: number, discount: number): number {
  return drinkCount < drinkFreeTimes ? 0 : Math.trunc(DRINK_COST * discount);
}

/** Lesson for a general in the tavern. */
export interface Lesson {
  /**
   * Field of the general's attribute, and field of the tavern's points. The soldier limit already
   * includes these points, the other attributes do not.
   */
  readonly own: 'leader' | 'attack' | 'mental' | 'max_soldiers';
  readonly taught:
    | 'tavern_add_leader'
    | 'tavern_add_attack'
    | 'tavern_add_mentality'
    | 'tavern_add_soldier_num';
  /** Increase of his limit after each rebirth. */
  readonly rate: number;
  /** Number of points given at once. */
  readonly step: number;
}

const BASE_ADD_VAL = 5;
const SOLIDER_ADD_VAL = 50;

const TALENT = { rate: TAVERN_MAX_ATTR_RATE, step: BASE_ADD_VAL };
const TROOPS = { rate: TAVERN_MAX_SOLIDER_RATE, step: SOLIDER_ADD_VAL };

export const LESSONS: ReadonlyMap<EFFECT_TYPE, Lesson> = new Map<EFFECT_TYPE, Lesson>([
  [EFFECT_TYPE.LEADER, { own: 'leader', taught: 'tavern_add_leader', ...TALENT }],
  [EFFECT_TYPE.ATTACK, { own: 'attack', taught: 'tavern_add_attack', ...TALENT }],
  [EFFECT_TYPE.MENTAL, { own: 'mental', taught: 'tavern_add_mentality', ...TALENT }],
  [
    EFFECT_TYPE.MILITARY_STRENGTH,
    { own: 'max_soldiers', taught: 'tavern_add_soldier_num', ...TROOPS },
  ],
]);
