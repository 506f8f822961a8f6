import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import { EventCenter } from '@/cache/EventCenter';
import { fillInTurns } from '@/core/common/fillInTurns';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { addCopy, Node, prefabRef, ref } from '@/engine';
import { ChildListItem } from './ChildListItem';

/** Number of visible heads. */
const IN_VIEW = 6;

/** List of the player's children on the screen of his home. */
export class ChildListPanel extends UIItem {
  _itemPfb = prefabRef();

  private _content = ref(Node, 'scrollview/view/content');

  private _items: ChildListItem[] = [];
  /** Children in the list, including those whose heads are still being made. */
  private _children: readonly ChildData[] = [];
  private _chosen = -1;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CHILD_DATA_CHANGED, this.updataData);
    this.on(EventEnum.CHILD_SCHOOL_RENAME, ({ pos }) => {
      this._items.find(({ childData }) => childData?.pos === pos)?.changeName();
    });
  }

  updataData(): void {
    const children = Account.get().role.child.childDataArr;
    const isSame =
      children.length === this._children.length &&
      children.every((child, index) => child === this._children[index]);
    this._children = children;
    if (isSame) {
      for (const item of this._items) {
        this._refill(item);
      }
      return;
    }
    this._content.destroyChildren();
    this._items = [];
    fillInTurns(this, children, IN_VIEW, (child) => this._addItem(child));
  }

  private _refill(item: ChildListItem): void {
    if (item.childData) {
      item.initData(item.childData, this._onTap);
    }
  }

  private _addItem(child: ChildData): void {
    const item = addCopy(this._content, this._itemPfb, ChildListItem);
    item.initData(child, this._onTap);
    item.doSel(child.pos === this._chosen);
    this._items.push(item);
  }

  private readonly _onTap = (child: ChildData): void => {
    this.showChildSelState(child);
    EventCenter.instance.emit(EventEnum.CHILD_SCHOOL_SEL_ITEM, child);
  };

  showChildSelState({ pos }: ChildData): void {
    this._chosen = pos;
    for (const item of this._items) {
      item.doSel(item.childData?.pos === pos);
    }
  }
}
