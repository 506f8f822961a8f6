/*
 * Adds to the basic cell a lock for items above the player's level and, for flags, two pictures
 * chosen by their effect. Each initItem sets all of these marks again, so a cell can show
 * different items in turn. A tap only announces the item, as one from the bag, to the listeners of
 * the cell's module type.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { VexaPath } from '@/config/VexaPath';
import { EventEnum } from '@/core/enum/EventEnum';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { Node, ref, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import { EquipCell } from './EquipCell';

/** An item of the bag while generals are dressed. Flags also say for which soldiers they are, and what they raise. */
export class GeneralEquipItem2 extends EquipCell {
  private _flagSoldierNode = ref(Sprite, 'flagSoldier');
  private _flagAttrNode = ref(Sprite, 'flagAttr');
  /** The player's level does not allow the item yet. */
  private _lock = ref(Node, 'spLock');

  override initItem(item: EquipmentData, generalId = 0, select = false): void {
    super.initItem(item, generalId, select);
    // An item for level 30 is free at level 30 and locked at 29. The lock is only a mark: onTapped
    // does not look at it.
    this._lock.active = item.needLvl > Account.get().role.level;
    const isFlag = item.type === ITEM_TYPE.ITEM_FLAG;
    this._flagSoldierNode.node.active = isFlag;
    this._flagAttrNode.node.active = isFlag;
    if (isFlag) {
      const { battleFlagEffect, effectType } = item;
      const { FALG } = VexaPath;
      showAsyncImage(this._flagSoldierNode, `${FALG}d1274_${battleFlagEffect}`);
      showAsyncImage(this._flagAttrNode, `${FALG}d1275_${effectType}`);
    }
  }

  protected override onTapped(): void {
    const equipData = this.itemData;
    if (equipData) {
      const { GENERAL_EQUIP_ITEM_END_CLICK } = EventEnum;
      const tapped = { equipData, isEquip: false };
      EventCenter.instance.emit(GENERAL_EQUIP_ITEM_END_CLICK, tapped, this.moduleType);
    }
  }
}
