import { CommonConfig } from '@/core/config/CommonConfig';
import { withCommas } from '@/engine';
import { StringUtil } from './StringUtil';

/** A number where there is little room, as in cells, chips and bars: from 10,000 on in 万 and 亿. */
export const inShort = (value: number, decimals = 2): string =>
  Math.abs(value) < CommonConfig.WAN_NUM
    ? withCommas(value)
    : StringUtil.toLocalNumeric(value, decimals);
