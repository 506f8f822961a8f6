import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import type { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { UIManager } from '@/core/manager/UIManager';

/** Takes an item to where it is intensified, cast or refined. */
export function openWorkshop(module: MOUDLE_TYPE, { dbId }: EquipmentData): void {
  UIManager.instance.showMoudle(module, undefined, undefined, dbId);
}
