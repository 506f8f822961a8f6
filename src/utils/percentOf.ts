import { CommonConfig } from '@/core/config/CommonConfig';

/** A share in percent, without the noise of binary fractions: 0.07 is 7, not 7.000000000000001. */
export const percentOf = (share: number): number =>
  Number((share * CommonConfig.PERCENT_COUNT).toFixed(DIGITS));

/** Number of digits, few enough to hide the rounding of 32-bit numbers. */
const DIGITS = 3;
