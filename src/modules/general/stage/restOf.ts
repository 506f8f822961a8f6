import { DateTimeUtil } from '@/utils/DateTimeUtil';

/** The seconds for which a post still rests, by the moment at which that ends. */
export const restOf = (end: number): number =>
  Math.max(0, end - Math.floor(DateTimeUtil.getNowTime() / 1000));
