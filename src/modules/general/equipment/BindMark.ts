import { KeepAlive } from '@/cache/connection/KeepAlive';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { EQUIPMENT_LOCK_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Component, Label, Node, ref } from '@/engine';
import { DateTimeUtil } from '@/utils/DateTimeUtil';

/** Lesser items cannot be bound: their required level is no higher. */
const HIGHEST_FREE_LEVEL = 60;

/** Whether an item is bound to the player, and when it will be free. */
export class BindMark extends Component {
  /** A tap offers to change it. */
  isOffer = true;

  private _lockIconNode = ref(Node, 'lockIcon');
  private _unlockIconNode = ref(Node, 'unlockIcon');
  private _lockTimeLb = ref(Label, 'lbTime');

  private _item: EquipmentData | null = null;

  show(item: EquipmentData | null): void {
    this._item = item;
    this.unscheduleAll();
    this._lockTimeLb.text = '';
    this.node.active = item !== null && item.needLvl > HIGHEST_FREE_LEVEL;
    if (!item || !this.node.active) {
      return;
    }
    const isFree = item.leaveType === EQUIPMENT_LOCK_TYPE.UNLOCK;
    this._lockIconNode.active = !isFree;
    this._unlockIconNode.active = isFree;
    if (item.leaveType === EQUIPMENT_LOCK_TYPE.LOCKING) {
      this._countDown();
      this.schedule(() => this._countDown(), 1);
    }
  }

  onTap(): void {
    if (this._item && this.isOffer) {
      const { dbId: equip_id, leaveType: lock_type } = this._item;
      UIManager.instance.open(ViewModule.GENERAL_LOCK_VIEW, { equip_id, lock_type });
    }
  }

  private _countDown(): void {
    const item = this._item;
    if (!item) {
      return;
    }
    const seconds = item.leaveTime - KeepAlive.instance.serverUTCTime;
    this._lockTimeLb.text = DateTimeUtil.downTime(seconds);
    if (seconds < 0) {
      // Ends the timer, since the item may be bound again.
      this.unscheduleAll();
      item.finishUnlocking();
    }
  }
}
