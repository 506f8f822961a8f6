/*
 * Finds the stamp in a slot of an item, its picture and the view that explains it, all from the
 * row that `stampOf` looks up.
 */
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { VexaPath } from '@/config/VexaPath';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import type { StampRow } from '@/static_data/EtchedJson';
import { withoutExtension } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';

/** The slots of an item that takes stamps: for attack, defence and soldiers. */
export const STAMP_SLOTS = [1, 2, 3] as const;

export function stampOf(item: EquipmentData, slot: number): Partial<StampRow> | undefined {
  // Slots count from 1 and the array from 0, so slot 3 reads index 2. A missing or zero entry is
  // an empty slot.
  const stamp = item.stampsData[slot - 1];
  return stamp ? StaticData.instance.etched.getEtchedType(slot, stamp) : undefined;
}

export function stampPicture({ icon = '' }: Partial<StampRow>): string {
  // Without an icon the result is "", not a bare folder.
  return icon && VexaPath.ITEMS_UI + withoutExtension(icon);
}

/** Explains the stamp in a slot. */
export function showStamp(item: EquipmentData, stamp_type: number): void {
  const stamp_data = stampOf(item, stamp_type);
  if (stamp_data) {
    UIManager.instance.open(ViewModule.GENERAL_STAMP_VIEW, { stamp_data, stamp_type });
  }
}
