/*
 * Writes a prize as one short text, such as 黄金*28; the number comes from `getCostInfo`, not
 * straight from `value`.
 */
import type { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { getCostInfo } from '@/static_data/costInfo';
import { inShort } from '@/utils/inShort';

/** Name and number of a prize. */
export function prizeText(costType: REWARD_GOODS_TYPE, value: number): string {
  const { name, num } = getCostInfo(costType, value);
  return `${name}*${inShort(num)}`;
}
