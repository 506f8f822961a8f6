/*
 * Builds an entry for each reward of a chest that has an item to show, and remembers the index
 * that a tapped entry reports. Confirming sends this index to the server, and the dialog stays
 * open until the matching answer shows the reward and closes it.
 */
import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ask } from '@/core/common/ask';
import type { CommonDialogView } from '@/core/common/CommonDialogView';
import { UIView } from '@/core/common/UIView';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { itemOf } from '@/static_data/itemOf';
import { NoticeUtil } from '@/utils/NoticeUtil';
import { StoneBoxItemView } from './StoneBoxItemView';

/** Index for no selection. */
const NONE = -1;

/** Lets the player take one attribute stone from a chest, in a dialog that the bag opens. */
export class StoneBoxView extends UIView {
  _itemPrefab = prefabRef();

  private _list = ref(Node, 'list');

  private _dialog: CommonDialogView | null = null;
  private _chest: EquipmentData | undefined;
  private _chosen = NONE;

  override init(dialog: CommonDialogView, chestId: number): void {
    this._dialog = dialog;
    // An unknown id leaves the chest undefined: the title and the list stay empty, and confirming
    // just closes the dialog.
    this._chest = Account.get().role.equipment.allEquipList.get(chestId);
    dialog.title = this._chest?.name ?? '';
    dialog.confirmCallback = () => this._onConfirm();
    for (const [index, { costType, value }] of (this._chest?.rewards ?? []).entries()) {
      const reward = itemOf(costType, value);
      if (reward) {
        const node = instantiate(this._itemPrefab);
        // The index is the place among the chest's rewards, not in the list on screen. If reward 1
        // has no item, the entries carry 0 and 2, which is what the server must be sent.
        node.getComponent(StoneBoxItemView)?.init(reward, this, index);
        this._list.addChild(node);
      }
    }
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_USE_SELECT_CHEST, this._onUsed);
  }

  chooseReward(index: number): void {
    this._chosen = index;
  }

  /** Confirms the choice; without one it closes the dialog, which has no other button. */
  private _onConfirm(): void {
    if (!this._chest || this._chosen === NONE) {
      this._dialog?.close();
      return;
    }
    const request = { ep_db_id: this._chest.dbId, index: this._chosen };
    ask(Protocol.C_2_S_USE_SELECT_CHEST, request, Protocol.S_2_C_USE_SELECT_CHEST);
  }

  private _onUsed({ ep_db_id, index }: Answers['S_2_C_USE_SELECT_CHEST']): void {
    const reward = this._chest?.rewards[index];
    // The reward is looked up by the index in the answer, not by the current choice, which may
    // have changed since. Answers for another chest are ignored.
    if (reward && ep_db_id === this._chest?.dbId) {
      NoticeUtil.showReward(reward.costType, reward.value, reward.num);
      this._dialog?.close();
    }
  }
}
