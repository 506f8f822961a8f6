import { QUALITY_TYPE } from '@/core/enum/TypeEnum';
import { priceOfTime } from './countdowns';

export const LAST_STAGE_LEVEL = 10;
/** Generals of this quality raise the stage. */
export const STAGE_QUALITY = QUALITY_TYPE.QUALITY_6;

/** Minutes of a post's cooldown that a piece of gold skips. */
const MINUTES_FOR_GOLD = 2;

export const priceOfPost = (secondsLeft: number): number =>
  priceOfTime(secondsLeft, MINUTES_FOR_GOLD);

/** The lord's levels that open the posts after the first. */
const OPENINGS = [180, 200, 220, 240];

/** The level that opens the next posts; none once all of them are open. */
export const nextOpening = (lordLevel: number): number | undefined =>
  OPENINGS.find((level) => lordLevel < level);
