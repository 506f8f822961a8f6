import type { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfo } from '@/static_data/costInfo';

/** Describes something that one can wish for: kind, id and number; resources have no id. */
export function targetInfo([type, ident, count]: readonly number[]): CostInfoData {
  const kind: REWARD_GOODS_TYPE = type;
  return ident ? getCostInfo(kind, ident, count, 1, false) : getCostInfo(kind, count);
}
