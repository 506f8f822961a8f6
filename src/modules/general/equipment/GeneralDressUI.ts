/*
 * Lists items of the bag in rows of cells and offers the actions for the selected general, such as
 * dressing him at once. What the list shows is decided by the search kept in _find: choosing a
 * slot, showing all or filtering flags replaces it, and a change of the bag runs it again.
 * _showList turns the result into sorted entries, which carry the mark of the chosen item and are
 * shared with the rows of the view. Dressing only sends requests; the list and the button follow
 * when events report the changes.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter, type Payload } from '@/cache/EventCenter';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { TableView } from '@/core/common/TableView';
import { tellWhileOff } from '@/core/common/tellWhileOff';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { EQUIP_TYPE, HEAD_MODULE_TYPE, ITEM_TYPE } from '@/core/enum/ItemEnum';
import { SWEEP_POP_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Node, ref, Toggle } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralHolder } from '@/static_data/GeneralData';
import { warn } from '@/utils/warn';
import { bestDress } from './bestDress';
import type { EquipCell, EquipEntry } from './EquipCell';
import type { GeneralEquipDressItem } from './GeneralEquipDressItem';

type Items = ReadonlyMap<number, EquipmentData>;

/** Cells side by side. */
const ROW = 4;
/** Seconds between two times of dressing with one key. */
const PAUSE = 3;

/** Items in the bag for the selected general: for one slot of his body, or for all. */
export class GeneralDressUI extends UIItem {
  private _svEquipListView = ref(TableView, 'svEquipList');
  private _toggleAllNode = ref(Toggle, 'toggles/toggleAll');
  private _toggleSameToggle = ref(Toggle, 'toggles/toggleSame');
  private _btnFlagChoose = ref(Node, 'btnFlagChoose');
  private _emptyNode = ref(Node, 'empty');
  private _sources = ref(Node, 'btnSources');
  private _btnEquip = ref(Button, 'nodeBase/btnEquip');
  private _btnIntensify = ref(Button, 'nodeBase/btnIntensify');
  private _btnExchange = ref(Node, 'nodeBase/btnExchange');

  private readonly _moduleType = HEAD_MODULE_TYPE.GENERAL_EQUIP;
  private _selectGeneralId = 0;
  /** The item that was picked after another one. */
  private _selectEquipId = 0;
  /** The cell that was picked since the list was last filled. */
  private _oldEquipCom: EquipCell | null = null;
  /**
   * Kept while all items are shown, so that the toggle for the same type can lead back to this
   * slot.
   */
  private _selectedTypeCom: GeneralEquipDressItem | null = null;
  /**
   * False for PAUSE seconds after dressing at once.
   */
  private _canEquip = true;
  /**
   * Last choice in the flag filter, handed to its view when it opens again. In both fields 0 sets
   * no limit.
   */
  private _selFlagAttr = 0;
  private _selFlagSoldier = 0;
  /** Finds what the list shows, as often as the bag changes. */
  private _find: () => Items = () => Account.get().role.equipment.equipBagList;
  /** The items of the list in their order; its rows hold the same entries. */
  private _entries: readonly EquipEntry[] = [];

  override start(): void {
    this.on(EventEnum.GENERAL_BAG_END_SELECT_EQUIP, this._onSelectItem, this._moduleType);
    this.on(EventEnum.GENERAL_LIST_SELECT_HEAD, this._onSelectHead, this._moduleType);
    this.on(EventEnum.GENERAL_DRESS_SELECT_EQUIP, this._onSelectSlot, this._moduleType);
    this.on(EventEnum.GENERAL_FLAG_FILTER, this._onFlagFilter);
    for (const event of CHANGES) {
      this.on(event, this._onBagChange);
    }
    this._btnFlagChoose.active = false;
    this._btnFlagChoose.on('click', this._onFlagChoose, this);
    this._toggleAllNode.node.on('toggle', this._onAll, this);
    this._toggleSameToggle.node.on('toggle', this._onSameType, this);
    this._btnEquip.node.on('click', this._dressAtOnce, this);
    tellWhileOff(this._btnEquip, () => this._dressAtOnce());
    this._sources.on('click', this._onSources, this);
    this._btnExchange.on('click', this._onExchange, this);
    this._btnIntensify.node.on('click', this._onIntensify, this);
  }

  // The list

  private _showList(items: Items, preselects = true, preselectId = 0): void {
    // The view is about to be filled anew, so the cell picked before no longer stands for a
    // choice.
    this._oldEquipCom = null;
    const entries: EquipEntry[] = [];
    [...items.values()].sort(byWorth).forEach((equip, place) => {
      // Items with an expireTime above 0 are left out of the list.
      if (equip.expireTime <= 0) {
        const isFirst = preselects && place === 0;
        // A given id wins over the first place: with 57, only the item with dbId 57 is marked, and
        // none if it is absent. With 0 the first place counts, provided that preselects is true.
        const select = preselectId ? equip.dbId === preselectId : isFirst;
        entries.push({ equip, generalId: this._selectGeneralId, select });
      }
    });
    // Ten entries give Math.ceil(10 / 4) = 3 rows with 4, 4 and 2 cells; no entries give no rows,
    // which brings up the empty node.
    const rows = Array.from({ length: Math.ceil(entries.length / ROW) }, (_, row) =>
      entries.slice(row * ROW, (row + 1) * ROW),
    );
    this._entries = entries;
    this._emptyNode.active = rows.length === 0;
    // Sources are looked up for a single slot, so they are offered only in the mode for one type.
    this._sources.active = rows.length === 0 && this._toggleSameToggle.isChecked;
    this._svEquipListView.init(rows.length, rows);
    this._lightEquip();
  }

  /** Enables the automatic equipment button if it would improve something. */
  private _lightEquip(): void {
    this._btnEquip.interactable = bestDress(this._selectGeneralId).length > 0;
  }

  /** Shows the same list again, with what is in the bag now and where the player has scrolled to. */
  private _refresh(): void {
    const { _svEquipListView: list } = this;
    // The offset must be read before _showList fills the view again, as it is put back afterwards.
    const { y } = list.offset;
    // The marks in the entries tell the current choice. If none is marked, _selectEquipId steps
    // in: it may be the item worn in the chosen slot, which gets its mark if it turns up in the
    // list after being taken off.
    const picked = this._entries.find(({ select }) => select);
    this._showList(this._find(), false, picked?.equip.dbId ?? this._selectEquipId);
    list.scrollToOffset({ y });
    list.updateCells();
  }

  /** Many items may change at once: the list follows in the next frame. */
  private _onBagChange(): void {
    this.soon(this._refresh);
  }

  private _onSelectItem(cell: EquipCell): void {
    // A cell without an item leaves the choice as it is.
    const item = cell.itemData;
    if (!item) {
      return;
    }
    // A cell that comes into view later shows the right choice, too.
    for (const entry of this._entries) {
      entry.select = entry.equip.dbId === item.dbId;
    }
    const old = this._oldEquipCom;
    // The first pick after a fill stores 0 and later ones store their id. The choice is not lost
    // by this, since _refresh looks at the marks in the entries first.
    this._selectEquipId = old ? item.dbId : 0;
    // Picking the same item again must not switch off its cell.
    if (old?.itemData?.dbId !== item.dbId) {
      old?.selectStatus(false);
      this._oldEquipCom = cell;
    }
  }

  private _onSelectHead({ select_node }: { select_node: GeneralHolder }): void {
    // Without a general the id is 0, and _dressAtOnce then does nothing.
    this._selectGeneralId = select_node.general_data?.id ?? 0;
    this._lightEquip();
  }

  // List

  private _onSelectSlot(slot: GeneralEquipDressItem): void {
    this._selectedTypeCom = slot;
    // The search is stored and not just run once, so that later changes of the bag repeat it for
    // the same slot.
    this._find = () => Account.get().role.equipment.getEquipsByType(slot.type);
    // Id of the item worn in this slot, or 0 if the slot is empty.
    this._selectEquipId = slot.itemData?.dbId ?? 0;
    // Set silently, because a toggle event would run _onSameType, which emits the very selection
    // that is handled here.
    this._toggleSameToggle.setSilently(true);
    // Only an empty slot gets the first item of the list preselected; for a filled one the worn
    // item remains the choice.
    this._showList(this._find(), slot.itemData === null);
    this._btnFlagChoose.active = slot.type === ITEM_TYPE.ITEM_FLAG;
  }

  private _onAll(): void {
    // Replaces a search by slot or by flag filter, so a later refresh shows the whole bag as well.
    this._find = () => Account.get().role.equipment.equipBagList;
    this._btnFlagChoose.active = false;
    this._showList(this._find(), false);
  }

  private _onSameType(): void {
    const slot = this._selectedTypeCom;
    // There is no type to show before a slot was chosen, so the toggle goes back to all items.
    if (!slot) {
      this._toggleAllNode.setSilently(true);
      warn('equip.error.tip.2');
      return;
    }
    // Emitted and not called directly, so that the view of the body marks the slot along with the
    // new list here.
    EventCenter.instance.emit(EventEnum.GENERAL_DRESS_SELECT_EQUIP, slot, this._moduleType);
  }

  private _onFlagChoose(): void {
    const choice = { attrType: this._selFlagAttr, soldierType: this._selFlagSoldier };
    UIManager.instance.open(ViewModule.GENERAL_FLAG_FILTER_VIEW, choice);
  }

  private _onFlagFilter({ attrType, soldierType }: Payload<EventEnum.GENERAL_FLAG_FILTER>): void {
    this._selFlagAttr = attrType;
    this._selFlagSoldier = soldierType;
    const type = this._selectedTypeCom?.type ?? ITEM_TYPE.ITEM_FLAG;
    // The filter is part of the search and thus survives changes of the bag, until a slot or all
    // items are chosen.
    this._find = () => {
      const flags = Account.get().role.equipment.getEquipsByType(type);
      for (const { dbId, battleFlagEffect, effectType } of [...flags.values()]) {
        // A limit of 0 or less lets everything pass. With soldierType 2 and attrType 0, flags
        // whose battleFlagEffect is 2 stay, whatever their effectType.
        const suits = soldierType <= 0 || battleFlagEffect === soldierType;
        if (!suits || (attrType > 0 && effectType !== attrType)) {
          flags.delete(dbId);
        }
      }
      return flags;
    };
    this._showList(this._find());
  }

  // Buttons

  /** Puts on the best of everything. */
  private _dressAtOnce(): void {
    if (!this._canEquip) {
      warn('general.equip.tip.6');
      return;
    }
    const genaral_id = this._selectGeneralId;
    if (!genaral_id) {
      return;
    }
    const items = bestDress(genaral_id);
    if (items.length === 0) {
      warn('general.equip.tip.5');
      return;
    }
    // Locked before anything is sent: another tap within the pause gets a warning and sends no
    // second set of requests.
    this._canEquip = false;
    this.scheduleOnce(() => {
      this._canEquip = true;
    }, PAUSE);
    // Each item needs a request of its own.
    for (const { dbId: item_id } of items) {
      Connection.get().send(Protocol.C_2_S_EQUIP_ITEM, { genaral_id, item_id });
    }
    NewGuideMgr.instance.doNextGuide();
  }

  private _onIntensify(): void {
    const worn = Account.get().role.equipment.getEquipsByGeneralID(this._selectGeneralId);
    // The worn items are keyed by slot type, so a single entry under the flag's type means that he
    // wears nothing else. A flag with a weapon gives size 2 and opens the view.
    const isOnlyFlag = worn?.size === 1 && worn.has(ITEM_TYPE.ITEM_FLAG);
    if (!worn || isOnlyFlag) {
      warn('general.equip.tip.7');
    } else {
      UIManager.instance.open(ViewModule.GENERAL_EQUIPMENT_INTENSIFY_VIEW, worn);
    }
  }

  /** Opens the list of enemies that drop items for the selected slot. */
  private _onSources(): void {
    // The view takes the position of the type in EQUIP_TYPE, not the type itself. Without a chosen
    // slot it is that of the weapon.
    const slot = EQUIP_TYPE.indexOf(this._selectedTypeCom?.type ?? ITEM_TYPE.ITEM_WEAPON);
    UIManager.instance.open(ViewModule.GENERAL_SWEEP_VIEW, slot, SWEEP_POP_TYPE.NEW_EQUIPMENT);
  }

  private _onExchange(): void {
    // An exchange needs two generals.
    if (Account.get().role.general.generalList.size < 2) {
      warn('equip.exchange.alone');
      return;
    }
    UIManager.instance.open(ViewModule.GENERAL_EXCHANGE_VIEW);
  }
}

/** Events that change the bag. */
const CHANGES = [
  EventEnum.EQUIP_INSTALL_EQUIPMENT,
  EventEnum.EQUIP_UNINSTALL_EQUIPMENT,
  EventEnum.EQUIP_CAST_EQUIPMENT,
  EventEnum.EQUIP_ADD_NEW_EQUIPMENT,
  EventEnum.EQUIP_LOAD_FINISHED,
  EventEnum.REFRESH_EQUIPMENT_LIST,
] as const;

/**
 * Higher quality comes first, then the lower type, then the higher level. Each later difference
 * counts only if the one before is 0: of two items with quality 4 and the same type, level 30
 * stands before level 20.
 */
function byWorth(one: EquipmentData, other: EquipmentData): number {
  return other.qualityType - one.qualityType || one.type - other.type || other.level - one.level;
}
