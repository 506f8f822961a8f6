import { EQUIPMENT_BIND_TYPE, ITEM_TYPE } from '@/core/enum/ItemEnum';
import { QUALITY_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import type { EquipmentRow } from '@/static_data/EquipmentJson';
import type { RewardRow } from '@/static_data/RewardRow';

/**
 * Required level from which equipment can be exchanged for jade, a piece for each level above the
 * base.
 */
const JADE_LEVEL = 120;
const JADE_BASE_LEVEL = 110;

/** Price of a sold item. */
export function salePrice(
  item: Pick<EquipmentRow, 'type' | 'qualityType' | 'needLevel' | 'sell'>,
): RewardRow {
  const price = Math.trunc(item.sell);
  const jades = (value: number) => ({ costType: REWARD_GOODS_TYPE.ORANGE_JADE, value });
  const isCastMaterial = item.type === ITEM_TYPE.ITEM_CAST_MATERIALS;
  if (isCastMaterial && item.qualityType > QUALITY_TYPE.QUALITY_8) {
    return jades(price + item.needLevel - JADE_BASE_LEVEL);
  }
  if (item.type <= ITEM_TYPE.ITEM_HIDDEN_WEAPON && item.needLevel >= JADE_LEVEL) {
    return jades(item.needLevel - JADE_BASE_LEVEL);
  }
  const isRare =
    item.type === ITEM_TYPE.ITEM_PEERLESS_KEY || item.type === ITEM_TYPE.ITEM_SOLIDER_AVATAR_BOX;
  return isRare ? jades(price) : { costType: REWARD_GOODS_TYPE.COIN, value: price };
}

/** The cloth that a battle flag gives back: the price of one once more for each level. */
export const clothOfFlag = (sell: number, level: number): number => Math.floor(sell * (1 + level));

/** Whether the player can lock an item against sale and demotion. */
export function isLockable({ type, qualityType }: Pick<EquipmentRow, 'type' | 'qualityType'>) {
  const isValuable = type <= ITEM_TYPE.ITEM_ARMOUR && qualityType >= QUALITY_TYPE.QUALITY_4;
  const others = [ITEM_TYPE.ITEM_FLAG, ITEM_TYPE.ITEM_CAST_MATERIALS, ITEM_TYPE.ITEM_CAST_TOKEN];
  return isValuable || others.includes(type);
}

/** Seconds that a lock of a kind takes to open. */
export const UNLOCK_SECONDS: Readonly<Record<EQUIPMENT_BIND_TYPE, number>> = {
  [EQUIPMENT_BIND_TYPE.NONE]: 0,
  [EQUIPMENT_BIND_TYPE.NORMAL]: 86_400,
  [EQUIPMENT_BIND_TYPE.ADVANCE]: 3 * 86_400,
};

/** Battle flags that a lord of a level can keep besides those that are carried. */
export const roomForFlags = (level: number): number => 50 + Math.max(0, level - 220);

/** Weapons for single combat that a lord can keep besides those in his slots. */
export const ROOM_FOR_SOLO_WEAPONS = 50;

/** Number of cells up to which the next one is free after some time online. */
export const LAST_FREE_CELL = 50;
const CELLS = 400;

/** The gold for the next cell of a bag; nothing when there are no more. */
export function priceOfCell(cells: number): number | undefined {
  if (cells >= CELLS) {
    return undefined;
  }
  return cells < 200 ? 10 : 50;
}

/** Chests of one kind that can be opened at once. */
export const MOST_CHESTS = 30;
