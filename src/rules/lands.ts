import { RedLandType } from '@/core/enum/NewWorldEnum';

/** Number of lands on a page. */
export const LANDS_ON_PAGE = 6;
export const LAND_PAGES = 8;

/** Number of lands that a lord can take each day, and that he can plunder. */
export const OCCUPATIONS = 2;
export const PLUNDERS = 3;
/** Number of workers on a land, including its owner. */
export const LAND_PLACES = 5;
/**
 * Remaining seconds of a land below which nobody can join, in the tables' time like all times here.
 */
export const LAST_JOINING = 7200;
/** Remaining seconds above which the workers of a land cannot be driven away. */
export const DEFENDED = 12_600;
/** Price in gold for another attack without a cooldown. */
export const PRICE_OF_VIGOUR = 50;

/** Yield of a land for each worker in per cent, by the number of workers. */
const OWNER_RATES = [100, 120, 140, 160, 180];
const FOLLOWER_RATES = [0, 90, 108, 126, 144];

export const shareOfLand = (isOwner: boolean, workers: number): number =>
  ((isOwner ? OWNER_RATES : FOLLOWER_RATES)[workers - 1] ?? 0) / 100;

/** Yield of a land at a lord's level and for his share. */
export function harvestOf(
  type: RedLandType,
  level: number,
  share: number,
): { silver: number; food: number } {
  const whole = (amount: number) => Math.floor(share * amount);
  switch (type) {
    case RedLandType.HUGE:
      return {
        silver: whole(540 + 91.5 * level + (54 * level * level * level) / 12_500),
        food: whole(81_000 + 810 * level),
      };
    case RedLandType.BIG:
      return {
        silver: whole(432 + 73.2 * level + (43.2 * level * level * level) / 12_500),
        food: whole(64_800 + 648 * level),
      };
    default:
      return { silver: 0, food: 0 };
  }
}

/** The part of a big land's harvest that a small one brings to the lord who works there alone. */
const SMALL = 0.25;

export const harvestOfSmallLand = (level: number): { silver: number; food: number } =>
  harvestOf(RedLandType.BIG, level, SMALL);
