import { CommonConfig } from '@/core/config/CommonConfig';
import { ETCH_QUALITY } from '@/core/enum/TypeEnum';
import type { StampRow } from '@/static_data/EtchedJson';

const { COST_EACH_VAL, COST_MAX_VAL } = CommonConfig;

// Stamps

/** Number of stamps that make one of the next level, and the other way round. */
export const STAMPS_FOR_NEXT = 2;
/** Up to these levels a stamp does not come apart any more. */
const SMALLEST = 1;
const SMALLEST_ENGRAVED = 8;

export const canComeApart = ({ level, quality }: Pick<StampRow, 'level' | 'quality'>): boolean =>
  level > (quality === ETCH_QUALITY.STAMP ? SMALLEST_ENGRAVED : SMALLEST);

/**
 * Price in orange jade for dismantling an engraved stamp: the difference between the values of its
 * parts and of itself.
 */
export const priceOfParts = (jadeOfPart: number, jadeOfStamp: number): number =>
  STAMPS_FOR_NEXT * jadeOfPart - jadeOfStamp;

// The caravan

export const BUSINESSMEN = 4;
/** Number of rewards for a journey, by that of the businessmen. */
export const GAINS = [0, 1, 2, 3, 6] as const;
export const ONE_KEY_REFRESH_VIP = 8;
/** Largest number of journeys to buy each day. */
export const MOST_BOUGHT = 30;
/** Numbers of journeys that can be bought, with their lowest VIP level. */
const BOUGHT_BY_VIP = [
  [10, MOST_BOUGHT],
  [6, 20],
  [1, 10],
] as const;

/** Whether a businessman comes along; each has a bit. */
export const isPresent = (businessmen: number, index: number): boolean =>
  ((businessmen >> index) & 1) === 1;

export const countOfPresent = (businessmen: number): number =>
  Array.from({ length: BUSINESSMEN }, (_, index) => isPresent(businessmen, index)).filter(Boolean)
    .length;

/** The first refresh of a day is for nothing. */
export const priceOfRefresh = (refreshes: number): number => (refreshes > 0 ? COST_EACH_VAL : 0);

export const priceOfJourney = (bought: number): number =>
  Math.min((bought + 1) * COST_EACH_VAL, COST_MAX_VAL);

export const mostBoughtOf = (vipLevel: number): number =>
  BOUGHT_BY_VIP.find(([level]) => vipLevel >= level)?.[1] ?? 1;
