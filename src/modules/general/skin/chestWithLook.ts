/*
 * Tells where a skin can be won by searching the rewards in the equipment table; the first match
 * counts, and no match gives an empty string.
 */
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';

/** Name of the chest that contains a skin. */
export function chestWithLook(skinId: number): string {
  const chest = Object.values(StaticData.instance.equipment.json).find(({ Reward }) =>
    Reward?.some(
      ({ costType, value }) => costType === REWARD_GOODS_TYPE.GENERAL_SKIN && value === skinId,
    ),
  );
  return chest ? getText('collection.general.source', chest.name) : '';
}
