import { VIP_LEVEL } from '@/core/enum/TypeEnum';

/** The goods that arena points buy in a day, and how many more for the best customers. */
export const EXCHANGE_TIMES = 5;
const MORE_FOR_VIPS = 3;

export const maxExchanges = (vipLevel: number): number =>
  vipLevel > VIP_LEVEL.LEVEL_12 ? EXCHANGE_TIMES + MORE_FOR_VIPS : EXCHANGE_TIMES;
