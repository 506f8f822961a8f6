import type { Return } from '@/rules/generalReturns';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfoNew } from '@/static_data/costInfo';

/** Names and pictures something that comes back. */
export const describeReturn = ({ type, ident, num }: Return): CostInfoData =>
  getCostInfoNew(type, ident, num);
