import type { Return } from '@/rules/generalReturns';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** Names and pictures something that comes back. */
export const describeReturn = ({ type, ident, num }: Return): CostInfoData =>
  StaticDataUtil.getCostInfoNew(type, ident, num);
