import { CommonConfig } from '@/core/config/CommonConfig';

/** A share in percent, without the noise of binary fractions: 0.07 is 7, not 7.000000000000001. */
export const percentOf = (share: number): number =>
  Number((share * CommonConfig.PERCENT_COUNT).toFixed(DIGITS));

/** So few that even a number of 32 bits is written without its noise. */
const DIGITS = 3;
