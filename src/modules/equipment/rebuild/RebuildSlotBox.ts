import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { askForDetails } from '@/cache/equipment/equipmentDetails';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { RebuildType } from '@/core/enum/EquipmentRebuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { Label, Node, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { REBUILD_QUALITY } from '@/rules/rebuild';
import { KitButton, QUALITY_INK } from '@/theme';
import { warn } from '@/utils/warn';
import { Anvil } from '../com/Anvil';
import { bannerName } from '../com/names';
import { NOTHING_OFFERED } from '../com/rates';
import { IntensifyRebuildView } from './IntensifyRebuildView';

/** The places of the slot: for the item that is worked on, and for what is sacrificed. */
const ITEM_PLACE = 1;
export const OBLATION_PLACE = 2;

/**
 * Base of the tabs for the rebuilding slot. The slot is on the server and holds one item for all of
 * them: each tab asks for it when it is shown, and only the visible one sends requests.
 */
export abstract class RebuildSlotBox extends UIView {
  /** Works on what lies in the slot: before that the main thing is to put something there. */
  _workBtn = ref(KitButton);

  protected _anvil = ref(Anvil, 'anvil');
  private _itemName = ref(Node, 'item_name');
  private _itemNameLb = ref(Label, 'item_name/value');
  private _lvl = ref(Label, 'lvl');
  private _nameBg = ref(Node, 'name_bg');
  private _name = ref(Label, 'name_bg/name');
  private _putEquipmentBtn = ref(Node, 'btn_put_equipment');
  private _getEquipmentBtn = ref(Node, 'btn_get_equipment');

  /** The slot as the server has told it, with what has been changed since. */
  protected _rebuildInfo: Answers['S_2_C_REBUILD_EQUIPMENT_LOAD_INFO'] = {
    ...NOTHING_OFFERED,
    epid: 0,
    rebuild_type: RebuildType.NORMAL_REBUILD,
    oblation_epid: 0,
    rate: 0,
    goldRebuildNum: 0,
  };
  /** The item in the slot. */
  protected _inPutCom: EquipmentData | null = null;
  /** Selected item of the list. */
  protected _selectCom: EquipmentData | null = null;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_REBUILD_EQUIPMENT_LOAD_INFO, this._onRebuildEquipmentLoadInfo);
    this.hear(Protocol.S_2_C_REBUILD_EQUIPMENT_UPDATE_RET, this._onEqUpdateRet);
    this.hear(Protocol.S_2_C_REBUILD_EQUIPMENT_PUT_RET, this._rebuildEquipmentPutSuc);
    this.hear(Protocol.S_2_C_REBUILD_EQUIPMENT_UNLOAD_RET, this._rebuildEquipmentUnloadSuc);
    this.on(EventEnum.EQ_INTENSIFY_SHOW_MIDDLE_NODE, this._showRebuildEqIco);
    this.on(EventEnum.EQ_INTENSIFY_ITEM_SELECT, this._showIntensifyInfo);
    this.on(EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT, this._signleEquipmentInfo);
    this.on(EventEnum.EQUIP_LOAD_FINISHED, this._initRebuildPanel);
    NewGuideMgr.instance.doNextGuide();
  }

  override onEnable(): void {
    super.onEnable();
    this._initRebuildPanel();
    this._askForSlot();
  }

  // The slot

  protected _initRebuildPanel(): void {
    this._showRebuildEquipment();
  }

  protected _askForSlot(): void {
    this.watch(Protocol.C_2_S_REBUILD_EQUIPMENT_LOAD_INFO, {});
  }

  private _onRebuildEquipmentLoadInfo(info: Answers['S_2_C_REBUILD_EQUIPMENT_LOAD_INFO']): void {
    this._rebuildInfo = { ...info };
    this._initRebuildPanel();
    this._tellDetail();
  }

  /** Shows the item in the slot beside the anvil, with what is offered for it, and asks for its values. */
  protected _tellDetail(): void {
    if (this.node.activeInScene && this._inPutCom) {
      EventCenter.instance.emit(EventEnum.EQ_INTENSIFY_REBUILD_RIGHT_INFO, {
        select_com: this._inPutCom,
        data: this._rebuildInfo,
        isstone: false,
      });
    }
  }

  protected _showRebuildEquipment(): void {
    const { equipment, general } = Account.get().role;
    const item = equipment.equipList.get(this._rebuildInfo.epid) ?? null;
    this._inPutCom = item;
    this._anvil.show(item);
    this._itemName.active = item !== null;
    this._itemNameLb.text = item ? bannerName(item) : '';
    this._lvl.text = item ? `+${item.level}` : '';
    const wearer = item ? general.getGeneralById(item.generalId) : undefined;
    this._nameBg.active = Boolean(wearer);
    if (wearer) {
      this._name.text = wearer.name;
      this._name.node.color = QUALITY_INK[wearer.quality_type];
    }
    this._switchPutGetBtn();
  }

  private _switchPutGetBtn(): void {
    this._putEquipmentBtn.active = this._inPutCom === null;
    this._getEquipmentBtn.active = this._inPutCom !== null;
    this._workBtn.colour = this._inPutCom ? 'gold' : 'green';
  }

  /** A tap on the anvil. */
  _changeEquipmentIco(): void {
    this._tellDetail();
  }

  // Content

  /** Ignores selections in other tabs. */
  private _showIntensifyInfo({ itemData }: { itemData: EquipmentData }): void {
    if (!this.node.activeInScene) {
      return;
    }
    if (!this._selectCom) {
      // The list selects its first piece by itself, maybe after the server has told the slot.
      this.soon(this._tellDetail);
    }
    this._selectCom = itemData;
  }

  _putEquipment(): void {
    const list = this.node.parent?.getComponent(IntensifyRebuildView)?.equipmentList;
    const item = this._inPutCom ?? this._selectCom ?? list?.pieces[0];
    if (!item) {
      return;
    }
    if (item.qualityType < REBUILD_QUALITY) {
      this._inPutCom = null;
      warn('dialog.intensify.error11');
      return;
    }
    EventCenter.instance.emit(EventEnum.EQ_INTENSIFY_SHOW_MIDDLE_NODE, item);
  }

  private _showRebuildEqIco({ dbId }: EquipmentData): void {
    Object.assign(this._rebuildInfo, NOTHING_OFFERED, { epid: dbId });
    if (this.node.activeInScene) {
      this._putEquipmentCheck();
    }
  }

  protected _putEquipmentCheck(): void {
    const { epid } = this._rebuildInfo;
    Connection.get().send(Protocol.C_2_S_REBUILD_EQUIPMENT_PUT, { epid, type: ITEM_PLACE });
    this._initRebuildPanel();
  }

  _getEquipment(): void {
    Connection.get().send(Protocol.C_2_S_REBUILD_EQUIPMENT_UNLOAD, { type: ITEM_PLACE });
    Object.assign(this._rebuildInfo, NOTHING_OFFERED, { epid: 0 });
    this._initRebuildPanel();
  }

  /** An offer from the item's last stay is there again; a refused item lies no longer on the anvil. */
  private _rebuildEquipmentPutSuc({ ret }: Answers['S_2_C_REBUILD_EQUIPMENT_PUT_RET']): void {
    if (this.node.activeInScene) {
      this._askForSlot();
      if (ret !== ServerRetEnum.SUCCESS) {
        warn('smithy.notTaken');
      }
    }
  }

  private _rebuildEquipmentUnloadSuc(): void {
    if (this.node.activeInScene) {
      this._askForSlot();
    }
  }

  /** Refreshes the item without a request, since the change may come from this tab. */
  private _signleEquipmentInfo({ dbId }: EquipmentData): void {
    if (dbId === this._rebuildInfo.epid) {
      this._initRebuildPanel();
    }
  }

  // Offers

  protected _takeOffer(): void {
    const { epid } = this._rebuildInfo;
    const { C_2_S_REBUILD_EQUIPMENT_UPDATE, S_2_C_REBUILD_EQUIPMENT_UPDATE_RET } = Protocol;
    ask(C_2_S_REBUILD_EQUIPMENT_UPDATE, {}, S_2_C_REBUILD_EQUIPMENT_UPDATE_RET, {
      onAnswer: () => this._followFromAfar(epid),
    });
  }

  /** Asks for an item's new rates once the player has left: nobody else does. */
  protected _followFromAfar(itemId: number): void {
    if (!this.isValid || !this.node.activeInScene) {
      askForDetails(itemId);
    }
  }

  private _onEqUpdateRet({ ret }: Answers['S_2_C_REBUILD_EQUIPMENT_UPDATE_RET']): void {
    if (!this.node.activeInScene) {
      return;
    }
    if (ret !== ServerRetEnum.SUCCESS) {
      warn('smithy.notKept');
      return;
    }
    this._dropOffer();
    this._anvil.strike();
    this._tellDetail();
    this._onApplied();
  }

  /** Called when the offered change has been applied. */
  protected abstract _onApplied(): void;

  protected _dropOffer(): void {
    Object.assign(this._rebuildInfo, NOTHING_OFFERED);
    this._initRebuildPanel();
    EventCenter.instance.emit(EventEnum.REBUILD_EQUIPMENT_CLEAR_ATTR);
  }
}
