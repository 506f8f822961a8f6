import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';

/** Tells all of an item. One that a general could put on stands beside what he wears in its place. */
export function showDetail(item: EquipmentData, generalId: number): void {
  const worn = Account.get().role.equipment.getEquipsByGeneralID(generalId)?.get(item.type);
  const isEquip = item.generalId > 0;
  const isCompare = !isEquip && worn !== undefined;
  UIManager.instance.open(ViewModule.GENERAL_EQUIP_DETAIL_VIEW, {
    isLeftShow: isCompare,
    isRightShow: true,
    argLeft: worn && { equipData: worn, isCompare, isEquip: true, generalId },
    argRight: { equipData: item, isCompare, isEquip, generalId },
  });
}
