/*
 * Lists the rewards of one chest, lets the player pick one and a number of chests, and sends both
 * to the server. init binds the chest and the dialog's confirm button, so without it a
 * confirmation does nothing. The items write the pick into chooseItem, while typing, steps and the
 * maximum all set the number through _take.
 */
import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ask } from '@/core/common/ask';
import type { CommonDialogView } from '@/core/common/CommonDialogView';
import { EditBox, instantiate, Node, prefabRef, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { NoticeUtil } from '@/utils/NoticeUtil';
import { BookBoxItemView } from './BookBoxItemView';
import { BookPopUp } from './BookPopUp';

/** Opens chests of the bag for the fragments of one book. */
export class BookBoxView extends BookPopUp {
  _itemPrefab = prefabRef();
  /** The place of the chosen fragments in the chest, from 0. */
  chooseItem = 0;

  private _list = ref(Node, 'list');
  private _input = ref(EditBox, 'input');

  private _dialog: CommonDialogView | null = null;
  private _chest: EquipmentData | undefined;
  private _num = 1;

  override init(dialog: CommonDialogView, chestId: number): void {
    this._dialog = dialog;
    this._chest = Account.get().role.equipment.allEquipList.get(chestId);
    dialog.title = this._chest?.name ?? '';
    dialog.confirmCallback = () => this._onConfirm();
    for (const [index, { costType, value }] of (this._chest?.rewards ?? []).entries()) {
      const node = instantiate(this._itemPrefab);
      const item = node.getComponent(BookBoxItemView);
      item?.updateData(costType, value, this, index);
      item?.setSelected(index === this.chooseItem);
      this._list.addChild(node);
    }
  }

  onStep(_touch: unknown, step: string): void {
    this._take(this._num + Number(step));
  }

  onMax(): void {
    this._take(this._chest?.pieces ?? 1);
  }

  onTextChange(): void {
    this._take(Number.parseInt(this._input.text, 10) || 0);
  }

  private _take(number: number): void {
    const most = this._chest?.pieces ?? 1;
    // With 5 pieces, 0 becomes 1 and 9 becomes 5.
    this._num = Math.min(most, Math.max(1, number));
    // A focused field keeps what is typed, even when empty, while _num is already 1; only a number
    // above the limit is replaced at once.
    if (!this._input.isFocused || number > most) {
      this._input.text = String(this._num);
    }
  }

  /** The player reads what he has asked for, since servers may count chests or fragments in their answer. */
  private _onConfirm(): void {
    // Taken out before the request, so that a later tap on another item does not change the reward
    // that the answer reports.
    const { _chest: chest, _num: num, chooseItem: index } = this;
    if (chest) {
      const request = { eqId: chest.dbId, num, index };
      const { C_2_S_MILITARY_BOOK_BOX_USE: USE, S_2_C_MILITARY_BOOK_BOX_USE: USED } = Protocol;
      ask(USE, request, USED, {
        ...this._orLeave,
        onAnswer: () => {
          const { costType, value, num: each = 1 } = chest.rewards[index];
          NoticeUtil.showReward(costType, value, each * num);
          if (this.isValid) {
            this.disposeSelf();
          }
        },
      });
    }
  }

  /**
   * Closes the surrounding dialog, which also serves the way out that BookPopUp takes after a
   * refusal.
   */
  override disposeSelf(): void {
    this._dialog?.close();
  }
}
