/*
 * Draws one cell of a list of items. `setData` takes the row for the cell and passes on to
 * `showItem` or `clear`, depending on whether the row holds an item. The cell decides nothing
 * about the choice: a tap goes to the row's `parent`, and the mark is set from outside through
 * `setSelected`. Between redraws only the remaining time changes, with the `CD_TIME_UPDATE` event.
 */
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { CDManager } from '@/cache/role/CDManager';
import { SuperListItem } from '@/core/common/SuperListItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { EQUIPMENT_LOCK_TYPE } from '@/core/enum/TypeEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import { KitSprite } from '@/theme';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { expiryOf } from './countdown';
import { isTemporary, isWearable, lockOf } from './itemRules';

/** The bag, as its cells know it. */
export interface Bag {
  chooseItem(cell: StoreItemLogic): void;
}

/** Content of a cell. */
export interface StoreCell {
  parent: Bag;
  index: number;
  data: EquipmentData | null;
  /** The last cell: it is still to be bought. */
  isLock: boolean;
}

/** A cell of the bag, on its piece of shelf. */
export class StoreItemLogic extends SuperListItem {
  private _quality = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');
  private _num = ref(Label, 'num');
  private _level = ref(Label, 'level');
  private _bound = ref(Node, 'bound');
  private _new = ref(Node, 'new');
  private _waiting = ref(Node, 'waiting');
  private _time = ref(Label, 'waiting/time');
  private _buy = ref(Node, 'buy');
  private _selected = ref(Node, 'selected');

  private _cell: StoreCell | null = null;

  get index(): number {
    // Without a row the index is -1, which matches no real place.
    return this._cell?.index ?? -1;
  }

  get itemData(): EquipmentData | null {
    return this._cell?.data ?? null;
  }

  get epDbId(): number {
    return this.itemData?.dbId ?? 0;
  }

  get isLock(): boolean {
    return this._cell?.isLock ?? false;
  }

  override start(): void {
    this.on(EventEnum.CD_TIME_UPDATE, this._showTime);
  }

  /** A place behind the last cell shows nothing. */
  override setData(cell: StoreCell | undefined): void {
    // Has to run before `_cell` is replaced, as `itemData` still reads the former row here. A
    // redraw with the same item object keeps its picture.
    if (cell?.data !== this.itemData) {
      clearAsyncImage(this._icon);
    }
    this._cell = cell ?? null;
    this.node.active = cell !== undefined;
    // `isLock` reads `_cell`, so this has to follow the assignment above; the same goes for the
    // ground chosen in `clear`.
    this._buy.active = this.isLock;
    if (cell?.data) {
      this.showItem(cell.data);
    } else {
      this.clear();
    }
  }

  showItem(item: EquipmentData): void {
    // Qualities above `BEST` share its ground: 9 is drawn with `ui/kit/cells/7`, while 5 keeps its
    // own.
    this._quality.part = `ui/kit/cells/${Math.min(item.qualityType, BEST)}`;
    showAsyncImage(this._icon, item.icon);
    // A single piece shows no number; the count appears from 2 on.
    this._num.text = item.leftNum > 1 ? item.leftNum : '';
    // Level 1 stays unmarked, so a wearable item shows its level from "+2" on.
    this._level.text = isWearable(item) && item.level > 1 ? `+${item.level}` : '';
    // A lock that is still running out counts as bound, too; only `UNLOCK` hides the mark.
    this._bound.active = lockOf(item) !== EQUIPMENT_LOCK_TYPE.UNLOCK;
    this._new.active = item.isNew !== 0;
    this._waiting.active = isTemporary(item);
    this._showTime();
  }

  clear(): void {
    this._quality.part = this.isLock ? 'ui/kit/cellLocked' : 'ui/kit/cellEmpty';
    clearAsyncImage(this._icon);
    this._num.text = '';
    this._level.text = '';
    for (const mark of [this._bound, this._new, this._waiting]) {
      mark.active = false;
    }
  }

  setSelected(isSelected: boolean): void {
    this._selected.active = isSelected;
  }

  onTap(): void {
    this._cell?.parent.chooseItem(this);
  }

  private _showTime(): void {
    const item = this.itemData;
    // The event reaches cells of all kinds, also empty ones. Those without a temporary item have
    // their `waiting` node hidden, so their label can stay as it is.
    if (item && isTemporary(item)) {
      this._time.text = DateTimeUtil.downTime(CDManager.instance.getCDTime(expiryOf(item)));
    }
  }
}

/** The kit has no ground for the few things beyond. */
const BEST = 7;
