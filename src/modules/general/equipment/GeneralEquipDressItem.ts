/*
 * Shows one slot of a general as locked, empty or filled, and turns taps on it into events.
 * Assigning itemData is what redraws the slot: showWornBy looks up the worn item by the slot's
 * type and passes it through that setter. What a tap does depends on the state then kept. The
 * highlight changes through selectStatus, so announcing a choice does not light up the slot by
 * itself.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { UIItem } from '@/core/common/UIItem';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { EQUIP_TYPE, HEAD_MODULE_TYPE, ITEM_TYPE } from '@/core/enum/ItemEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import { KitSprite } from '@/theme';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';
import { levelText } from '@/utils/levelText';
import { warn } from '@/utils/warn';

/** Path of the pictures for empty slots; the number grows with the place in `EQUIP_TYPE`. */
const EQUIP_BG_PATH = 'images/modules/general/icon/ui_d_';
/**
 * Added to the place in the list, so the first type takes picture 28 and the third picture 30.
 */
const EQUIP_PATH_INDEX = 28;

/** A slot of a general's body. Its node is named by the type of the item that it takes. */
export class GeneralEquipDressItem extends UIItem {
  /** Address of the selection events. */
  moduleType = HEAD_MODULE_TYPE.GENERAL_EQUIP;

  private _ground = ref(Sprite, 'spBg');
  private _frame = ref(KitSprite, 'spFrame');
  private _icon = ref(Sprite, 'spIcon');
  private _levelGround = ref(Node, 'spLvBG');
  private _level = ref(Label, 'spLvBG/lbLvl');
  private _selected = ref(Node, 'spSelected');
  private _btnAdd = ref(Node, 'btnAdd');
  private _lock = ref(Node, 'spLock');
  private _openLevel = ref(Label, 'spLock/lbOpen');

  private _itemData: EquipmentData | null = null;

  /**
   * A node name that is not a number gives NaN here, which matches no type.
   */
  get type(): ITEM_TYPE {
    return Number(this.node.name);
  }

  /** Item in the slot. */
  get itemData(): EquipmentData | null {
    return this._itemData;
  }
  set itemData(item: EquipmentData | null) {
    this._itemData = item;
    const isEmpty = item === null;
    // Only an empty slot can be locked, so a flag that is worn stays visible whatever the player's
    // level is.
    const isLocked = isEmpty && !this._isOpen;
    this._ground.node.active = isEmpty && !isLocked;
    this._btnAdd.active = isEmpty && !isLocked;
    this._lock.active = isLocked;
    this._frame.node.active = !isEmpty;
    this._levelGround.active = !isEmpty;
    if (item) {
      this._frame.part = `ui/kit/cells/${item.qualityType}`;
      this._level.text = `+${item.level}`;
      showAsyncImage(this._icon, item.icon);
    } else {
      clearAsyncImage(this._icon);
    }
  }

  override onLoad(): void {
    super.onLoad();
    const picture = EQUIP_PATH_INDEX + EQUIP_TYPE.indexOf(this.type);
    showAsyncImage(this._ground, EQUIP_BG_PATH + picture);
    this._openLevel.text = levelText(CommonConfig.BATTLE_FLAG_OPEN_LEVEL);
  }

  /** Shows what a general wears there. */
  showWornBy(generalId: number): void {
    const worn = Account.get().role.equipment.getEquipsByGeneralID(generalId);
    // The setter tests for null strictly, and undefined would count as filled. So a general
    // without items and a slot without one must both end as null.
    this.itemData = worn?.get(this.type) ?? null;
  }

  selectStatus(isSelected: boolean): void {
    this._selected.active = isSelected;
  }

  onTap(): void {
    const item = this._itemData;
    if (!item && !this._isOpen) {
      warn('bug.other17', CommonConfig.BATTLE_FLAG_OPEN_LEVEL);
    } else if (item && this._selected.active) {
      // A second tap on a selected, filled slot lands here; isEquip marks the item as worn, unlike
      // one from the bag.
      const tapped = { equipData: item, isEquip: true };
      const { GENERAL_EQUIP_ITEM_END_CLICK } = EventEnum;
      EventCenter.instance.emit(GENERAL_EQUIP_ITEM_END_CLICK, tapped, this.moduleType);
    } else {
      this.choose();
    }
  }

  /**
   * Hands over the slot itself; listeners read its itemData, which is null for an empty slot.
   */
  choose(): void {
    EventCenter.instance.emit(EventEnum.GENERAL_DRESS_SELECT_EQUIP, this, this.moduleType);
  }

  /** Flags come late in the game. */
  private get _isOpen(): boolean {
    const { level } = Account.get().role;
    return this.type !== ITEM_TYPE.ITEM_FLAG || level >= CommonConfig.BATTLE_FLAG_OPEN_LEVEL;
  }
}
