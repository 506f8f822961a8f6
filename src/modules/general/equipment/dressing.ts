import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ask } from '@/core/common/ask';
import { Protocol } from '@/network/protocol/Protocol';

/** Asks the server to let a general wear an item. */
export function putOn(genaral_id: number, { dbId: item_id }: EquipmentData): void {
  ask(Protocol.C_2_S_EQUIP_ITEM, { genaral_id, item_id }, Protocol.S_2_C_ITEM_CHAGE_RES);
}

/** Asks the server to take an item off the general who wears it. */
export function takeOff({ generalId: genaral_id, dbId: item_id }: EquipmentData): void {
  ask(Protocol.C_2_S_UNEQUIP_ITEM, { genaral_id, item_id }, Protocol.S_2_C_ITEM_CHAGE_RES);
}
