import { CommonConfig } from '@/core/config/CommonConfig';
import { CONFIDANT_BREAK_TYPE, CONFIDANT_TALK_TYPE } from '@/core/enum/ConfidantEnum';

const { CONFIDANT_TOTAL_TALKS: FREE_TALKS, CONFIDANT_BASE_LV } = CommonConfig;

/** The gold for one more talk after so many today, before any discount. */
export function priceOfTalk(talks: number): number {
  return talks < FREE_TALKS ? 0 : Math.min(2 * (talks - FREE_TALKS) + 6, 50);
}

/** The gold for one more search with a go-between after so many today, before any discount. */
export function priceOfSearch(searches: number): number {
  return Math.min(20 + 2 * searches, 60);
}

/** Whoever is no confidant yet is glad of her favourite gift by so much more. */
const JOY = 1.2;

/** The dear experience that gifts bring. */
export function joyOfGifts(
  effect: number,
  count: number,
  kind: CONFIDANT_TALK_TYPE,
  isConfidant: boolean,
): number {
  const isLoved = kind === CONFIDANT_TALK_TYPE.LOVE_FAMOUS && !isConfidant;
  return effect * count * (isLoved ? JOY : 1);
}

interface Dearness {
  dearLv: number;
  /** -1 at the highest level. */
  dearExp: number;
}

/**
 * Adds experience, or takes it away.
 * @param limitOf The experience that a level asks for; below 0 when there is no such level.
 * @returns The levels reached, the lowest first.
 */
export function growDear(
  who: Dearness,
  gain: number,
  most: number,
  limitOf: (level: number) => number,
): number[] {
  const reached: number[] = [];
  who.dearExp = who.dearLv < most ? Math.max(0, who.dearExp + gain) : -1;
  let limit = limitOf(who.dearLv + 1);
  while (who.dearLv < most && limit >= 0 && who.dearExp >= limit) {
    who.dearExp -= limit;
    who.dearLv++;
    reached.push(who.dearLv);
    limit = limitOf(who.dearLv + 1);
  }
  if (who.dearLv >= most) {
    Object.assign(who, { dearLv: most, dearExp: -1 });
  }
  return reached;
}

/** The dear level that is left after the end of a friendship. */
export function levelAfterBreak(level: number, way: CONFIDANT_BREAK_TYPE): number {
  switch (way) {
    case CONFIDANT_BREAK_TYPE.BREAK:
      return Math.max(0, level - 1);
    case CONFIDANT_BREAK_TYPE.MO_LU:
      return CONFIDANT_BASE_LV;
    default:
      return level;
  }
}

/** The dear level that a plain divorce leaves. */
export const levelAfterDivorce = (level: number): number => Math.max(0, level - 5);

/** What a beauty adds to her attribute at a level, by her list of values for all levels from 0. */
export function bonusAt(values: string, level: number): number {
  return Math.trunc(Number(values.split('|')[level])) || 0;
}

interface Strength {
  readonly effectValue: string;
  readonly effectValue2: string;
  readonly dearLv: number;
  readonly happyLv: number;
}

/** What a confidant adds to the fight power. */
export function forceOf({ effectValue, effectValue2, dearLv, happyLv }: Strength): number {
  const isKnown = dearLv < effectValue.split('|').length;
  return isKnown ? bonusAt(effectValue, dearLv) + bonusAt(effectValue2, happyLv) : 0;
}
