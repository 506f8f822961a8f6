/*
 * Lets the player type a limit for a general's soldiers and sends it to the server. The target
 * given to init supplies the bounds, onType corrects the input, and onSure sends it.
 */
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { EditBox, Label, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { toInt } from '@/static_data/toInt';
import { getText } from '@/utils/getText';
import type { SoldierTarget } from '../com/GeneralAttrItem';

/**
 * Sent in place of the maximum: with max_soldiers 100, entering 100 sends 0, while 90 is sent as
 * 90.
 */
const NO_LIMIT = 0;

/** Sets how many soldiers a general takes into battle at most. */
export class GeneralSoldiersLockPopView extends UIView {
  private _lbTip = ref(Label, 'container/lbTip');
  private _editbox = ref(EditBox, 'container/editbox');

  private _target: SoldierTarget = { current_soldiers: 0, max_soldiers: 0, general_id: 0 };

  override init(target: SoldierTarget): void {
    const { current_soldiers, max_soldiers } = target;
    this._target = target;
    this._lbTip.text = getText('dialog.general.soldierLock2', current_soldiers, max_soldiers);
    this._editbox.text = String(current_soldiers);
  }

  override start(): void {
    super.start();
    // After a request the popup stays open until this event closes it.
    this.on(EventEnum.GENERAL_UPDATE_SOLDIERS, () => this.disposeSelf());
  }

  /** Keeps the number within its limits; only while the player types can the field be empty. */
  onType(): void {
    const { text, isFocused } = this._editbox;
    if (text !== '' || !isFocused) {
      // With a maximum of 100, typing 250 gives 100 and typing 0 gives 1.
      this._editbox.text = Math.max(1, Math.min(toInt(text), this._target.max_soldiers));
    }
  }

  onSure(): void {
    const { current_soldiers, max_soldiers, general_id: generalId } = this._target;
    const number = toInt(this._editbox.text);
    // An unchanged number needs no request, so the popup closes directly.
    if (number === current_soldiers) {
      this.disposeSelf();
      return;
    }
    ask(
      Protocol.C_2_S_GENERAL_LIMIT_SOLDIER_NUM,
      {
        generalId,
        soldierNum: number === max_soldiers ? NO_LIMIT : number,
      },
      Protocol.S_2_C_GENERAL_LIMIT_SOLDIER_NUM,
    );
  }
}
