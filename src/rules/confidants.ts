import { CommonConfig } from '@/core/config/CommonConfig';
import { CONFIDANT_BREAK_TYPE, CONFIDANT_TALK_TYPE } from '@/core/enum/ConfidantEnum';
import { FAMOUS_GOODS_TYPE } from '@/core/enum/TypeEnum';

const { CONFIDANT_TOTAL_TALKS: FREE_TALKS, CONFIDANT_BASE_LV } = CommonConfig;

/** Searches by chance that a player can make in a day. */
export const SEARCHES_A_DAY = 12;
/** Talks that make a confidant happier by a level. */
export const FAVOURS_FOR_HAPPINESS = 10;

/** Largest number of confidants, by the points in the skill for it. */
export const roomForConfidants = (points: number): number => 10 + points;

/** A house has room for no more. */
export const MOST_CHILDREN = 10;

/** Price of an additional talk in gold, by their number today, before any discount. */
export function priceOfTalk(talks: number): number {
  return talks < FREE_TALKS ? 0 : Math.min(2 * (talks - FREE_TALKS) + 6, 50);
}

/**
 * Price of an additional search with a go-between in gold, by their number today, before any
 * discount.
 */
export function priceOfSearch(searches: number): number {
  return Math.min(20 + 2 * searches, 60);
}

/** The dear experience that a talk brings. */
export const gainOfTalk = (level: number): number => 20 + 10 * level;

interface Taste {
  readonly dearLv: number;
  /** Id of her favourite gift; 0 for none. */
  readonly famousType?: number;
}

/**
 * Whether only rare gifts can raise the friendship, up to the level at which she may become a
 * confidant.
 */
export const isWonByGifts = ({ dearLv, famousType }: Taste): boolean =>
  dearLv < CONFIDANT_BASE_LV && Boolean(famousType);

/** Effect of a gift on her; null if she refuses it. */
export function kindOfGift(
  gift: { readonly ident: number; readonly famousType: number },
  lady: Taste,
): CONFIDANT_TALK_TYPE | null {
  const isRare = gift.famousType !== FAMOUS_GOODS_TYPE.NOR;
  if (lady.dearLv < CONFIDANT_BASE_LV && !(isRare && isWonByGifts(lady))) {
    return null;
  }
  if (!isRare) {
    return CONFIDANT_TALK_TYPE.FAMOUS;
  }
  return gift.ident === lady.famousType
    ? CONFIDANT_TALK_TYPE.LOVE_FAMOUS
    : CONFIDANT_TALK_TYPE.OTHER_FAMOUS;
}

/** The factor of a favourite gift for somebody who is no confidant yet. */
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

/** The lists that have been read: all beauties of a rank share theirs. */
const knownLists = new Map<string, readonly number[]>();

/** Bonus of a lady for her attribute at each level from 0, read from the table's text. */
export function bonusesOf(text: string): readonly number[] {
  const known = knownLists.get(text);
  if (known) {
    return known;
  }
  const values = text.split('|').map((value) => Math.trunc(Number(value)) || 0);
  knownLists.set(text, values);
  return values;
}

interface Strength {
  readonly effectValue?: string;
  readonly effectValue2?: string;
  readonly dearLv: number;
  readonly happyLv: number;
}

/** Bonus of a confidant for the fight power. */
export function forceOf(confidant: Strength): number {
  const { effectValue = '', effectValue2 = '', dearLv, happyLv } = confidant;
  const ofDearness = bonusesOf(effectValue);
  const isKnown = dearLv < ofDearness.length;
  return isKnown ? ofDearness[dearLv] + (bonusesOf(effectValue2)[happyLv] ?? 0) : 0;
}

/** Level of the player from which his wife's bonus is higher. */
const HIGH_LEVEL = 310;
const HIGH_LEVEL_RATE = 0.05;

/** Bonus of a wife for the fight power, as a fraction, by the table's effect in thousandths. */
export const rateOfWife = (effect: number, playerLevel: number): number =>
  effect / 1000 + (playerLevel >= HIGH_LEVEL ? HIGH_LEVEL_RATE : 0);
