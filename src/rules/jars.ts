/** On every board. */
export const JARS = 16;

/** The lord's levels from which the better jars are set up. */
export const TANK_ADVANCED = 60;
export const TANK_SUPER = 120;
/** VIP level from which all jars can be broken at once. */
export const BOMB_VIP = 6;

const FIRST_PRICE = 10;
const STEP = 5;
const HIGHEST_PRICE = 50;
/** The bomb is a bargain. */
const HIGHEST_BOMB = 800;
const BOMB_RATE = 0.85;

/** Blows of a player today, on all boards. */
export interface Blows {
  /** Number of free blows left. */
  readonly hitCount: number;
  /** Number of bought blows. */
  readonly times: number;
}

const priceAfter = (times: number) => Math.min(STEP * times + FIRST_PRICE, HIGHEST_PRICE);

/** The gold for the next blow that is not free. */
export const priceOfBlow = ({ times }: Blows, discount: number): number =>
  Math.trunc(priceAfter(times) * discount);

/** Price in gold for breaking a number of jars at once; free blows are used first. */
export function priceOfBomb(jars: number, { hitCount, times }: Blows, discount: number): number {
  let sum = 0;
  for (let blow = 0; blow < jars - hitCount; blow++) {
    sum += priceAfter(times + blow);
  }
  return Math.trunc(Math.floor(BOMB_RATE * Math.min(sum, HIGHEST_BOMB)) * discount);
}

/** Whether a mask of a board or its prizes names one of them. */
export const isMarked = (mask: number, index: number): boolean => ((mask >> index) & 1) !== 0;

/** The jars that a board's mask leaves whole, or the prizes that are still to be won. */
export const leftOf = (mask: number): number[] =>
  Array.from({ length: JARS }, (_, index) => index).filter((index) => !isMarked(mask, index));
