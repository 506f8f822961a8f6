/*
 * Lists the generals whose soldiers match the type of the chest's skin and gives the skin to the
 * one chosen. The surrounding dialog supplies title, subtitle and confirm button, which init
 * connects to this view. Choosing a tile asks for that general's skins, and the answer decides
 * whether confirming is possible. The dialog closes once the server reports the chest as used.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import type { CommonDialogView } from '@/core/common/CommonDialogView';
import { UIView } from '@/core/common/UIView';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, prefabRef, ref, ScrollView } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { GeneralData } from '@/static_data/GeneralData';
import type { SoldierRow } from '@/static_data/SoldierJson';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { SoldierSkinBoxItemView } from './SoldierSkinBoxItemView';

/** A chest holds one skin, which is its first reward. */
const FIRST = 0;

/** Gives the skin of a chest to the soldiers of a general, in a dialog that the bag opens. */
export class SoldierSkinBoxView extends UIView {
  _itemPrefab = prefabRef();

  private _list = ref(ScrollView, 'list');

  private _dialog: CommonDialogView | null = null;
  private _chestId = 0;
  private _skin: SoldierRow | null = null;
  /**
   * Null until a tile is tapped, as init selects nobody.
   */
  private _chosen: SoldierSkinBoxItemView | null = null;

  override init(dialog: CommonDialogView, chestId: number, skinId: number): void {
    this._dialog = dialog;
    this._chestId = chestId;
    this._skin = StaticData.instance.soldier.getSoldierById(skinId);
    dialog.title = this._skin?.name ?? '';
    dialog.subTitle = getText('skin.chest.whose');
    dialog.confirmCallback = () => this._onConfirm();
    for (const general of Account.get().role.general.allGenerals.filter((one) => this._fits(one))) {
      const node = instantiate(this._itemPrefab);
      node.getComponent(SoldierSkinBoxItemView)?.init(this, general);
      this._list.content?.addChild(node);
    }
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_CHEST_USE, this._onUsed);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_INFO, this._onOwned);
  }

  chooseGeneral(item: SoldierSkinBoxItemView): void {
    this._chosen = item;
    // Asked anew at each choice; _onOwned evaluates the answer.
    this.watch(Protocol.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_INFO, { general_id: item.generalId });
  }

  /** Soldiers who have the skin cannot be given it again. */
  private _onOwned(answer: Answers['S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_INFO']): void {
    // An answer that comes late is dropped: if the player taps general 7 and then 9, the skins of
    // 7 must not decide about 9.
    if (this._dialog && this._skin && answer.general_id === this._chosen?.generalId) {
      const isOwned = answer.skins.includes(this._skin.ident);
      // Set in both directions, so moving on from an owner to a general without the skin enables
      // the button again.
      this._dialog.confirmInteractable = !isOwned;
      this._dialog.subTitle = getText(isOwned ? 'skin.chest.owned' : 'skin.chest.whose');
    }
  }

  /** Whether he leads soldiers of that arm. */
  private _fits({ soldier_id_1, soldier_id_2 }: GeneralData): boolean {
    const { soldier } = StaticData.instance;
    // One match is enough: for a skin of type 2, a general with soldiers of types 1 and 2 is
    // listed.
    return [soldier_id_1, soldier_id_2].some(
      (id) => soldier.getSoldierById(id)?.type === this._skin?.type,
    );
  }

  private _onConfirm(): void {
    // Without a choice, confirming just closes the dialog and the chest stays unused.
    if (!this._chosen) {
      this._dialog?.close();
      return;
    }
    ask(
      Protocol.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_CHEST_USE,
      {
        ep_db_id: this._chestId,
        index: FIRST,
        general_id: this._chosen.generalId,
      },
      Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_CHEST_USE,
    );
  }

  private _onUsed({ ep_db_id }: { ep_db_id: number }): void {
    // The answer carries the chest's id, so the use of another chest neither shows this skin nor
    // closes the dialog.
    if (ep_db_id === this._chestId && this._skin) {
      UIManager.instance.open(ViewModule.GENERAL_GET_SKIN_VIEW, this._skin);
      this._dialog?.close();
    }
  }
}
