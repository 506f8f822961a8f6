import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { CommonLongPress } from '@/core/common/CommonLongPress';
import { SuperListItem } from '@/core/common/SuperListItem';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { clock, Label, Node, type PointerInput, ref, Sprite } from '@/engine';
import type { GeneralHolder } from '@/static_data/GeneralData';
import { KitSprite } from '@/theme';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';
import { warn } from '@/utils/warn';
import { putOn } from './dressing';

/** Data of a cell in a list. */
export interface EquipEntry {
  readonly equip: EquipmentData;
  /** General who gets the item by a double tap; 0 for none. */
  readonly generalId: number;
  select: boolean;
}

/**
 * An item in a list. It tells the panels of its module type what the finger does: a tap chooses it, a held finger
 * shows it, two quick taps put it on the chosen general.
 */
export abstract class EquipCell extends SuperListItem {
  private _iconSp = ref(Sprite, 'spIcon');
  private _longPress = ref(CommonLongPress, 'spIcon');
  private _quality = ref(KitSprite, 'spQuality');
  private _selectNode = ref(Node, 'spSelected');
  private _lvlLb = ref(Label, 'lbLvl');

  private _moduleType = HEAD_MODULE_TYPE.GENERAL_EQUIP;
  private _itemData: EquipmentData | null = null;
  private _selectGeneralId = 0;
  /** A finger has been held on it. */
  private _isShowing = false;
  /** When the cell was tapped last, and on which item: it goes from one to the next as its list scrolls. */
  private _clickTime = 0;
  private _clickedId = 0;

  get itemData(): EquipmentData | null {
    return this._itemData;
  }
  set itemData(item: EquipmentData | null) {
    this._itemData = item;
  }

  get isShowing(): boolean {
    return this._isShowing;
  }

  /** Sets the kind of the screen; must be called before the cell starts. */
  setModuleType(moduleType: HEAD_MODULE_TYPE): void {
    this._moduleType = moduleType;
  }

  protected get moduleType(): HEAD_MODULE_TYPE {
    return this._moduleType;
  }

  override start(): void {
    if (this._dresses) {
      const { GENERAL_LIST_SELECT_HEAD } = EventEnum;
      this.on(GENERAL_LIST_SELECT_HEAD, this._onSelectHead, this._moduleType);
    }
    const { node } = this._iconSp;
    node.on('touch-move', this._onTouchMove, this);
    node.on('touch-end', this._onTouchEnd, this);
    node.on('touch-cancel', this._onTouchCancel, this);
    this._longPress.startLongPress = () => this._startShowing();
    this._longPress.endLongPress = () => {
      this._isShowing = false;
    };
  }

  override setData(entry: EquipEntry | null): void {
    this.clearData();
    if (entry) {
      this.initItem(entry.equip, entry.generalId, entry.select);
    }
  }

  initItem(item: EquipmentData, generalId = 0, select = false): void {
    this.itemData = item;
    this._selectGeneralId = generalId;
    this._quality.part = `ui/kit/cells/${item.qualityType}`;
    showAsyncImage(this._iconSp, item.icon);
    this._lvlLb.text = `+${item.level}`;
    if (select) {
      this.endClickEvent(null, true);
    }
  }

  clearData(): void {
    this._itemData = null;
    this._quality.part = 'ui/kit/cells/0';
    clearAsyncImage(this._iconSp);
    this._lvlLb.text = '';
    this.selectStatus(false);
  }

  selectStatus(isSelected: boolean): void {
    this._selectNode.active = isSelected;
  }

  /** Chooses the item: after a tap or, with `isInit`, because its list wants it so from the start. */
  endClickEvent(_event: PointerInput | null, isInit = false): void {
    this.selectStatus(true);
    this._tell(EventEnum.GENERAL_BAG_END_SELECT_EQUIP);
    if (!isInit) {
      this.onTapped();
      this._checkDoubleTap();
    }
  }

  /** For subclasses: the player has tapped it. */
  protected onTapped(): void {}

  private get _dresses(): boolean {
    return this._moduleType === HEAD_MODULE_TYPE.GENERAL_EQUIP;
  }

  private _checkDoubleTap(): void {
    const item = this._itemData;
    if (!this._dresses || !this._selectGeneralId || !item) {
      return;
    }
    const { now } = clock;
    const isSecond =
      this._clickedId === item.dbId && now - this._clickTime <= CommonConfig.DOUBLE_CLICK_TIME;
    this._clickTime = isSecond ? 0 : now;
    this._clickedId = item.dbId;
    if (!isSecond) {
      return;
    }
    if (Account.get().role.level < item.needLvl) {
      warn('eq.error1');
    } else {
      putOn(this._selectGeneralId, item);
    }
  }

  private _tell(
    event:
      | EventEnum.GENERAL_BAG_BEGIN_SELECT_EQUIP
      | EventEnum.GENERAL_BAG_MOVE_SELECT_EQUIP
      | EventEnum.GENERAL_BAG_CANCEL_SELECT_EQUIP
      | EventEnum.GENERAL_BAG_END_SELECT_EQUIP,
  ): void {
    EventCenter.instance.emit(event, this, this._moduleType);
  }

  // Fingers

  private _startShowing(): void {
    this._isShowing = true;
    this._tell(EventEnum.GENERAL_BAG_BEGIN_SELECT_EQUIP);
  }

  private _onTouchMove(): void {
    this._tell(EventEnum.GENERAL_BAG_MOVE_SELECT_EQUIP);
  }

  private _onTouchEnd(event: PointerInput): void {
    this.endClickEvent(event);
  }

  private _onTouchCancel(): void {
    this._tell(EventEnum.GENERAL_BAG_CANCEL_SELECT_EQUIP);
  }

  private _onSelectHead({ select_node }: { select_node: GeneralHolder }): void {
    this._selectGeneralId = select_node.general_data?.id ?? 0;
  }
}
