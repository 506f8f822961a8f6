import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { QUALITY_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import type { EquipmentRow } from '@/static_data/EquipmentJson';
import type { RewardRow } from '@/static_data/RewardRow';
import { toInt } from '@/static_data/toInt';

/** From this required level on equipment is worth jade: a piece for each level above the base. */
const JADE_LEVEL = 120;
const JADE_BASE_LEVEL = 110;

/** What one item is sold for. */
export function salePrice(
  item: Pick<EquipmentRow, 'type' | 'qualityType' | 'needLevel' | 'sell'>,
): RewardRow {
  const price = toInt(item.sell);
  const jades = (value: number) => ({ costType: REWARD_GOODS_TYPE.ORANGE_JADE, value });
  switch (item.type) {
    case ITEM_TYPE.ITEM_PEERLESS_KEY:
    case ITEM_TYPE.ITEM_SOLIDER_AVATAR_BOX:
      return jades(price);
    case ITEM_TYPE.ITEM_CAST_MATERIALS:
      if (item.qualityType > QUALITY_TYPE.QUALITY_8) {
        return jades(price + item.needLevel - JADE_BASE_LEVEL);
      }
      break;
    default:
      if (item.type <= ITEM_TYPE.ITEM_HIDDEN_WEAPON && item.needLevel >= JADE_LEVEL) {
        return jades(item.needLevel - JADE_BASE_LEVEL);
      }
  }
  return { costType: REWARD_GOODS_TYPE.COIN, value: price };
}
