/*
 * Offers the legion emblems in a list and hands the chosen one to a callback. The view keeps one
 * selected and one used flag, and every change redraws the marks of all items from these two. It
 * sends nothing itself; the opener decides what a choice means.
 */
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import { LEGION_ICONS } from '@/rules/legion';
import { LegionIconItem } from './LegionIconItem';

/** Choice of the legion's emblem. */
export class LegionChangeIconView extends UIView {
  _iconItem = prefabRef();

  private _list = ref(Node, 'container/infoBox/scroll_list/view/content');

  private _items: LegionIconItem[] = [];
  private _selected = 1;
  private _used = 1;
  private _callBack: ((flag: number) => void) | null = null;

  /**
   * Only stores its arguments, as the items are built on load.
   */
  override init(callBack: (flag: number) => void, used = 1): void {
    this._callBack = callBack;
    this._used = used;
  }

  override onLoad(): void {
    super.onLoad();
    // Closes the choice when the player's legion status changes, since it may no longer apply.
    this.on(EventEnum.NEW_WORLD_MY_LEGION_STAT_UPDATE, this.disposeSelf);
    for (const flag of LEGION_ICONS) {
      const node = instantiate(this._iconItem);
      const item = node.getComponent(LegionIconItem);
      if (item) {
        item.init(flag, this._onSelect);
        this._items.push(item);
      }
      this._list.addChild(node);
    }
    this._mark();
  }

  /**
   * An arrow function keeps its `this` when the items call it.
   */
  private readonly _onSelect = (flag: number): void => {
    this._selected = flag;
    this._mark();
  };

  private _mark(): void {
    for (const item of this._items) {
      // Comparing each item with one number keeps at most one border lit as long as the flags
      // differ.
      item.isSelect = item.flag === this._selected;
      item.inUse = item.flag === this._used;
    }
  }

  onChange(): void {
    this._used = this._selected;
    this._mark();
    this._callBack?.(this._selected);
    this.disposeSelf();
  }
}
