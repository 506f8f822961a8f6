/*
 * Lists the skins that a general's soldiers can wear and lets the player put one on or take it
 * off. init asks the server for the general's skins; the owned ones and the worn ones come in two
 * separate answers, and the list is drawn once both are here. A tap on an item arrives as an event
 * and becomes the current choice, on which the button acts. The button only sends a request: what
 * is worn changes when the update answer comes in, which redraws the list.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { addCopy, Button, prefabRef, ref, ScrollView } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { CCUtil } from '@/utils/CCUtil';
import { getText } from '@/utils/getText';
import { ArmSkinGroupLogic } from './ArmSkinGroupLogic';
import type { ArmSkin, ArmSkinItemLogic } from './ArmSkinItemLogic';

const WORN = 1;

/** Skins for the soldiers of the general in the older overview. It replaces the arm tab. */
export class ArmSkinLogic extends UIView {
  _preSkinGroup = prefabRef();

  private _list = ref(ScrollView, 'container/skin_list');
  private _btnActive = ref(Button, 'container/btn_active');

  private _general: GeneralData | undefined;
  private _parent: UIView | null = null;
  /** Owned and worn skins; null until the server has sent them. */
  private _mySkins: readonly number[] | null = null;
  private _activeSkin: readonly number[] | null = null;
  private _currentItemLogic: ArmSkinItemLogic | null = null;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ON_ARM_SKIN_SELECTED, this._onPick);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_INFO, (answer) => {
      if (this._isShown(answer)) {
        this._mySkins = answer.skins;
        this._showList();
      }
    });
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATE_INFO, (answer) => {
      if (this._isShown(answer)) {
        // A missing list counts as nothing worn; without the empty array _showList would go on
        // waiting.
        this._activeSkin = answer.skins ?? [];
        this._showList();
      }
    });
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE, this._onUpdate);
    this._showButton();
  }

  override init(generalId: number, parent: UIView): void {
    this._parent = parent;
    this._general = Account.get().role.general.getGeneralById(generalId);
    this._mySkins = null;
    this._activeSkin = null;
    // Takes away the former general's items and choice at once, before the answers for the new one
    // come.
    this._clear();
    if (!this._general) {
      this.onBack();
      return;
    }
    Connection.get().send(Protocol.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_INFO, {
      general_id: generalId,
    });
  }

  onBack(): void {
    this.node.active = false;
    if (this._parent) {
      this._parent.node.active = true;
    }
  }

  // The list

  /** Other screens ask for other generals. */
  private _isShown({ general_id }: { general_id: number }): boolean {
    // With no general the right side is undefined, so no answer matches.
    return general_id === this._general?.id;
  }

  private _onUpdate(answer: Answers['S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE']): void {
    if (this._isShown(answer)) {
      const { skin_id, origin_skin_id, b_action } = answer;
      // With 11 and 12 worn, an update with origin 12, skin 13 and action 1 leaves 11 and 13; with
      // any other action it leaves 11 alone.
      const others = (this._activeSkin ?? []).filter((id) => id !== origin_skin_id);
      this._activeSkin = b_action === WORN ? [...others, skin_id] : others;
      this._showList();
    }
  }

  private _showList(): void {
    if (!this._general || !this._mySkins || !this._activeSkin) {
      return;
    }
    this._clear();
    for (const [key, skins] of this._groups()) {
      addCopy(this._list.content, this._preSkinGroup, ArmSkinGroupLogic).init(
        this._general.id,
        key,
        skins,
      );
    }
  }

  private _clear(): void {
    // The items are about to be destroyed, so the choice must not keep pointing at one of them;
    // the button stays grey until the next pick.
    this._currentItemLogic = null;
    this._list.content?.destroyChildren();
    this._showButton();
  }

  /** Skins by whom they dress, those of his first soldiers first. Both kinds can be of one arm. */
  private _groups(): Map<number, ArmSkin[]> {
    const { soldier } = StaticData.instance;
    const { soldier_id_1 = 0, soldier_id_2 = 0 } = this._general ?? {};
    // The set keeps the order of the two soldiers and drops a repeated type, whose skins would
    // otherwise appear twice in their group.
    const arms = new Set(
      [soldier_id_1, soldier_id_2].map((id) => soldier.getSoldierById(id)?.type),
    );
    const groups = new Map<number, ArmSkin[]>();
    for (const arm of arms) {
      for (const row of soldier.soldierSkins.values()) {
        if (row.type !== arm) {
          continue;
        }
        const is_own = this._mySkins?.includes(row.ident) ?? false;
        const is_active = this._activeSkin?.includes(row.ident) ?? false;
        // Skins that share a connectSoldier form a group; one with 0 there goes under its own
        // ident. Idents 7 and 8 with connectSoldier 3 give the key 3, ident 5 with 0 gives the key
        // 5.
        const key = row.connectSoldier || row.ident;
        groups.set(key, [...(groups.get(key) ?? []), { ...row, is_own, is_active }]);
      }
    }
    return groups;
  }

  // Putting on and taking off

  private _onPick(item: ArmSkinItemLogic): void {
    this._currentItemLogic = item;
    this._showButton();
  }

  private _showButton(): void {
    const item = this._currentItemLogic;
    this._btnActive.interactable = item !== null;
    if (item) {
      CCUtil.btnName(this._btnActive, getText(item.isActive ? 'skin.text8' : 'skin.text7'));
    }
  }

  onActive(): void {
    const item = this._currentItemLogic;
    if (!item || !this._general) {
      return;
    }
    const request = item.isActive
      ? Protocol.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_CANCEL
      : Protocol.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATION;
    ask(
      request,
      { general_id: this._general.id, skin_id: item.skinId },
      Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE,
    );
  }
}
