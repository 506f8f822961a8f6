/*
 * Fills a panel with the values, stamps and binding of one item, and blanks it when there is none.
 * Selections, refreshed details and list reloads all lead to showItem, which keeps the item in a
 * field that the button handlers and the bind mark read later. It first fits the rows to the kind
 * of item and then writes the values into them by index, so that order must stay.
 */
import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { CommonConfig } from '@/core/config/CommonConfig';
import { SHOW_TYPE } from '@/core/enum/ChatEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE, ITEM_TYPE } from '@/core/enum/ItemEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { UIManager } from '@/core/manager/UIManager';
import {
  instantiate,
  Layout,
  Node,
  type PointerInput,
  prefabRef,
  ref,
  refs,
  Sprite,
  withCommas,
} from '@/engine';
import type { GeneralHolder } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite } from '@/theme';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { BindMark } from './BindMark';
import { type EquipAttrRow, GeneralAttrItem2 } from './GeneralAttrItem2';
import { openWorkshop } from './openWorkshop';
import { refinedName } from './refinedName';
import { showDetail } from './showDetail';
import { STAMP_SLOTS, showStamp, stampOf, stampPicture } from './stamps';

/** The titles of the rows. Headings have none, and the third value goes by the item's own name for it. */
const EQUIP_ATTR = [
  '',
  '',
  '',
  'equip.attr.soldiers',
  'equip.attr.crit',
  'equip.attr.beatBack',
  'equip.attr.injure',
  'equip.attr.refine',
] as const;
/** Jewellery can be refined twice. */
const EQUIP_ATTR_0 = [...EQUIP_ATTR, 'equip.attr.refine'] as const;
/** The first row behind the headings. */
const ATTR_SHOW_NUM = 2;
/** Between two lines, of many rows and of few. */
const SPACING_0 = 2;
const SPACING = 5;

const { WHITE, GREEN, RED, ORANGE, DARK_GOLD } = ColorConfig;

/**
 * Describes the item that is in focus: the cell of the bag or the slot of a body that was chosen last, on the screen
 * of its module type. Battle flags are told elsewhere.
 */
export class GeneralEquipInfoUI extends UIItem {
  /** Address of the selection events. Screens that set another one have no use for the buttons. */
  moduleType = HEAD_MODULE_TYPE.GENERAL_EQUIP;
  _attrPrefab = prefabRef();
  _stampIcons = refs(Sprite);

  private _quality = ref(KitSprite, 'spQuality');
  private _iconSp = ref(Sprite, 'spIcon');
  private _listNode = ref(Layout, 'list');
  private _stampsNode = ref(Node, 'stamps');
  private _buttons = ref(Node, 'buttons');
  private _castNode = ref(Node, 'buttons/btnCast');
  private _shareNode = ref(Node, 'buttons/btnShare');
  private _detailNode = ref(Node, 'buttons/btnDetail');
  private _lockNode = ref(BindMark, 'lockNode');
  private _hintNode = ref(Node, 'hint');

  /**
   * Rows that are out of the list at the moment. They have no parent that could take them along,
   * so onDestroy destroys them one by one.
   */
  private readonly _nodePool: Node[] = [];
  /**
   * Titles for which the list is laid out now. They are compared by reference, and the initial
   * array equals neither constant, so the first item builds the rows.
   */
  private _attrsData: readonly string[] = [];
  private _equipmentData: EquipmentData | null = null;
  /**
   * 0 until a general is selected, and also for a selected holder without data.
   */
  private _generalId = 0;

  override start(): void {
    const { moduleType } = this;
    this.on(EventEnum.GENERAL_BAG_BEGIN_SELECT_EQUIP, this._onSelect, moduleType);
    this.on(EventEnum.GENERAL_BAG_END_SELECT_EQUIP, this._onSelect, moduleType);
    this.on(EventEnum.GENERAL_DRESS_SELECT_EQUIP, this._onSelect, moduleType);
    this.on(EventEnum.GENERAL_LIST_SELECT_HEAD, this._onSelectHead, moduleType);
    this.on(EventEnum.EQUIP_BIND_EQUIPMENT, this._showBindState);
    this.on(EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT, this._onDetails);
    this.on(EventEnum.EQUIP_LOAD_FINISHED, this._dropLost);
    this.on(EventEnum.REFRESH_EQUIPMENT_LIST, this._dropLost);
    this._bindControls();
    // Draws an item that was given before the start, or else the empty state. The controls are
    // bound first so that the mark already has its isOffer.
    this.showItem(this._equipmentData);
  }

  override onDestroy(): void {
    for (const row of this._nodePool) {
      row.destroy();
    }
  }

  /** Describes an item. A flag changes nothing. */
  showItem(item: EquipmentData | null): void {
    // Returns before the field is set, so the buttons go on working with the item that is still
    // shown.
    if (item?.type === ITEM_TYPE.ITEM_FLAG) {
      return;
    }
    this._equipmentData = item;
    this._hintNode.active = item === null;
    this._buttons.active = item !== null;
    if (!item) {
      this._quality.part = 'ui/kit/cellEmpty';
      clearAsyncImage(this._iconSp);
      this._clear();
      return;
    }
    this._quality.part = `ui/kit/cells/${item.qualityType}`;
    showAsyncImage(this._iconSp, item.icon);
    this._setRows(item.type === ITEM_TYPE.ITEM_JEWELRY);
    this._showRows(item);
    this._showStamps(item);
    this._showBindState();
  }

  // Rows

  private _setRows(isJewelry: boolean): void {
    const titles = isJewelry ? EQUIP_ATTR_0 : EQUIP_ATTR;
    // Items of the same kind share their rows, and only the values are written anew.
    if (titles === this._attrsData) {
      return;
    }
    this._attrsData = titles;
    const { node: list } = this._listNode;
    // Walks over a copy, because taking rows out during the walk could skip some of them.
    for (const row of [...list.children]) {
      row.getComponent(GeneralAttrItem2)?.clearAttr();
      row.removeFromParent();
      this._nodePool.push(row);
    }
    titles.forEach((title, index) => {
      // Going from the 8 usual titles to the 9 of jewellery reuses eight rows and creates one;
      // going back leaves one in the pool.
      const row = this._nodePool.pop() ?? instantiate(this._attrPrefab);
      // The name is the key by which _rowAt finds the row again, so a pooled row needs its new
      // index here.
      row.name = String(index);
      list.addChild(row);
      const isHeading = index < ATTR_SHOW_NUM;
      row.getComponent(GeneralAttrItem2)?.initItem(title && getText(title), isHeading);
    });
    this._listNode.spacingY = isJewelry ? SPACING_0 : SPACING;
    this._listNode.updateLayout();
  }

  private _showRows(item: EquipmentData): void {
    // Fractions are rounded up, so 12.1 reads +13.
    const gain = (value: number) => `+${withCommas(Math.ceil(value))}`;
    const color = StaticData.instance.types.getQualityColor(item.qualityType);
    const limit = getText('eq.limit_1') + item.needLvl + getText('eq.lvl');
    // The order must follow EQUIP_ATTR, since a value finds its title only by index: entry 3
    // belongs to the soldiers and entry 7 to refining.
    const rows: EquipAttrRow[] = [
      { val: `${item.name} Lv${item.level}`, val_color: color },
      { val: limit, val_color: WHITE },
      { val: gain(item.effectCurVal), val_color: DARK_GOLD, name: item.effectName },
      { val: gain(item.epSoldierNum), val_color: WHITE },
      { val: gain(item.critRateVal), val_color: GREEN },
      { val: gain(item.beatBackRateVal), val_color: GREEN },
      { val: gain(item.decInjureRateVal), val_color: GREEN },
      refinedRow(item, item.attrId1),
    ];
    // Fills the ninth row, which _setRows creates under the same condition. Both must agree, or
    // the value finds no row and is dropped.
    if (item.type === ITEM_TYPE.ITEM_JEWELRY) {
      rows.push(refinedRow(item, item.attrId2));
    }
    rows.forEach((row, index) => {
      this._rowAt(index)?.updateAttr(row);
    });
  }

  private _rowAt(index: number): GeneralAttrItem2 | undefined {
    return this._listNode.node.find(String(index))?.getComponent(GeneralAttrItem2) ?? undefined;
  }

  private _showStamps(item: EquipmentData): void {
    this._stampsNode.active = item.hasNotch !== 0;
    for (const slot of STAMP_SLOTS) {
      const stamp = stampOf(item, slot);
      // Slot numbers are one ahead of the icons: slot 1 is drawn into icon 0.
      const icon = this._stampIcons[slot - 1];
      icon.node.active = stamp !== undefined;
      if (stamp) {
        showAsyncImage(icon, stampPicture(stamp));
      } else {
        clearAsyncImage(icon);
      }
    }
  }

  /**
   * Also runs when a binding changes. It reads the item held here and not the event, so it relies
   * on that object being up to date.
   */
  private _showBindState(): void {
    if (this._equipmentData) {
      this._lockNode.show(this._equipmentData);
    }
  }

  /**
   * Blanks the values but keeps the rows, so the next item of the same kind needs no new layout.
   * Before the first item there are no titles, and the loop does nothing.
   */
  private _clear(): void {
    for (const icon of this._stampIcons) {
      icon.node.active = false;
      clearAsyncImage(icon);
    }
    this._stampsNode.active = false;
    this._lockNode.show(null);
    this._attrsData.forEach((_title, index) => {
      this._rowAt(index)?.updateAttr({ val: '', val_color: WHITE });
    });
  }

  // Selection

  private _onSelect({ itemData }: { itemData: EquipmentData | null }): void {
    this.showItem(itemData);
  }

  /** What another general wears is told no longer; a flag, which comes next, would leave it there. */
  private _onSelectHead({ select_node }: { select_node: GeneralHolder }): void {
    this._generalId = select_node.general_data?.id ?? 0;
    const wearer = this._equipmentData?.generalId ?? 0;
    // An item from the bag has no wearer and stays when the general changes. One worn by general 7
    // stays if 7 is selected and goes if 9 is.
    if (wearer > 0 && wearer !== this._generalId) {
      this.showItem(null);
    }
  }

  /** Updates a worn item that has changed elsewhere. */
  private _onDetails(item: EquipmentData): void {
    // Compares ids because the event may bring another object for the same item; showItem then
    // holds that one. With nothing shown, the id is undefined and does not match.
    if (item.dbId === this._equipmentData?.dbId) {
      this.showItem(item);
    }
  }

  /** The item may have been sold or used. */
  private _dropLost(): void {
    const { allEquipList } = Account.get().role.equipment;
    if (this._equipmentData) {
      // Looks the item up again by its id, so changed values appear too; an id that is gone gives
      // null and empties the panel.
      this.showItem(allEquipList.get(this._equipmentData.dbId) ?? null);
    }
  }

  // Controls

  private _bindControls(): void {
    // On other screens no handler is attached at all, and the mark is told not to offer binding.
    const isBound = this.moduleType === HEAD_MODULE_TYPE.GENERAL_EQUIP;
    this._lockNode.isOffer = isBound;
    if (isBound) {
      this._castNode.on('click', this._onCast, this);
      this._shareNode.on('click', this._onShare, this);
      this._detailNode.on('click', this._onDetail, this);
      for (const { node } of this._stampIcons) {
        node.on('touch-end', this._onStamp, this);
      }
    }
  }

  private _onCast(): void {
    if (this._equipmentData) {
      openWorkshop(MOUDLE_TYPE.MODULE_EQUIP_CAST, this._equipmentData);
    }
  }

  private _onShare(): void {
    if (this._equipmentData) {
      UIManager.instance.share(this._equipmentData.dbId, this._shareNode, SHOW_TYPE.EQUIPMENT);
    }
  }

  private _onDetail(): void {
    if (this._equipmentData) {
      showDetail(this._equipmentData, this._generalId);
    }
  }

  private _onStamp({ currentTarget }: PointerInput): void {
    // Reverses the step from slot to icon in _showStamps. That holds as long as STAMP_SLOTS counts
    // up from 1: icon 0 leads to its first entry, slot 1.
    const place = this._stampIcons.findIndex(({ node }) => node === currentTarget);
    if (this._equipmentData) {
      showStamp(this._equipmentData, STAMP_SLOTS[place]);
    }
  }
}

/** Row with an attribute from refining, or with the hint that it is still possible. */
function refinedRow(equip_data: EquipmentData, attribute: number): EquipAttrRow {
  // The level is tested first, so below it the red hint appears even where an attribute exists.
  if (Account.get().role.level < CommonConfig.REFINE_OPEN_LEVEL) {
    return { val: getText('equip.refine.2'), val_color: RED, equip_data };
  }
  const name = refinedName(equip_data, attribute);
  // Without a name the place counts as not refined yet, and only that row carries is_refine.
  return name
    ? { val: name, val_color: WHITE, equip_data }
    : { val: getText('equip.refine.11'), val_color: ORANGE, is_refine: true, equip_data };
}
