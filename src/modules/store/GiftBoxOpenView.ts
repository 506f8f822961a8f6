/*
 * Fills a dialog with the rewards of one chest and, on confirmation, asks the server to open a
 * single piece of it. `init` has to store the dialog and the item before `onLoad` and `start` run,
 * because both skip their work without them. The answer is not handled here: the view closes the
 * dialog as soon as the request is out.
 */
import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ask } from '@/core/common/ask';
import type { CommonDialogView } from '@/core/common/CommonDialogView';
import { UIView } from '@/core/common/UIView';
import { type Button, instantiate, Label, prefabRef, ref, ScrollView } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { getCostInfoNew } from '@/static_data/costInfo';
import { getText } from '@/utils/getText';
import { GiftRewardView } from './GiftRewardView';

/** Contents of a chest that opens only from a level of the player on. */
export class GiftBoxOpenView extends UIView {
  _preRewardItem = prefabRef();

  private _body = ref(ScrollView, 'body');
  private _desc = ref(Label, 'desc');

  private _dialog: CommonDialogView | null = null;
  private _itemData: EquipmentData | null = null;

  override init(dialog: CommonDialogView, item: EquipmentData): void {
    this._dialog = dialog;
    this._itemData = item;
  }

  override onLoad(): void {
    super.onLoad();
    if (this._dialog) {
      this._dialog.confirmCallback = (button) => this._open(button);
    }
  }

  override start(): void {
    super.start();
    const { _itemData: item, _dialog: dialog } = this;
    if (!item || !dialog) {
      return;
    }
    dialog.title = item.name;
    // The limit itself counts: with a `needLvl` of 30, a role at level 30 can confirm and one at
    // 29 cannot. The level is read once, when the view starts.
    dialog.confirmInteractable = Account.get().role.level >= item.needLvl;
    this._desc.text = getText('lvl.gift.text1', item.needLvl);
    this._body.content?.destroyChildren();
    for (const { costType, value, num } of item.rewards) {
      const cell = instantiate(this._preRewardItem);
      this._body.content?.addChild(cell);
      const reward = getCostInfoNew(costType, value, num);
      cell.getComponent(GiftRewardView)?.init(reward);
    }
  }

  private _open({ interactable }: Button): void {
    // The button carries the result of the level check in `start`, so a confirmation from a
    // disabled button sends nothing and leaves the dialog open.
    if (interactable && this._itemData) {
      const { dbId: ep_db_id } = this._itemData;
      ask(Protocol.C_2_S_USE_CHEST, { ep_db_id, num: 1 }, Protocol.S_2_C_ACTIVITY_USE_CHEST);
      this._dialog?.close();
    }
  }
}
