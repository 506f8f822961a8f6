import type { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { getCostInfo } from '@/static_data/costInfo';
import { inShort } from '@/utils/inShort';

/** What has come out of a jar, and how much. */
export function prizeText(costType: REWARD_GOODS_TYPE, value: number): string {
  const { name, num } = getCostInfo(costType, value);
  return `${name}*${inShort(num)}`;
}
