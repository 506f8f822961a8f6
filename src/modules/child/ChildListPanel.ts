/*
 * Lists the children of the account as rows of `ChildListItem` and keeps one of them marked. A
 * change of the child data refills the rows, while a rename touches a single row. A tap comes back
 * through `_onTap`, which moves the mark and then emits the choice for listeners elsewhere.
 */
import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import { EventCenter } from '@/cache/EventCenter';
import { fillInTurns } from '@/core/common/fillInTurns';
import { keepRows } from '@/core/common/keepRows';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Node, prefabRef, ref } from '@/engine';
import { ChildListItem } from './ChildListItem';

/** Number of visible heads. */
const IN_VIEW = 6;

/** List of the player's children on the screen of his home. */
export class ChildListPanel extends UIItem {
  _itemPfb = prefabRef();

  private _content = ref(Node, 'scrollview/view/content');

  /**
   * Position of the chosen child, -1 before the first choice. It is kept outside the rows so that
   * a refill can restore the mark.
   */
  private _chosen = -1;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CHILD_DATA_CHANGED, this.updataData);
    this.on(EventEnum.CHILD_SCHOOL_RENAME, ({ pos }) => {
      // A child without a row at this moment is skipped; its name is read when the row is filled.
      this._items.find(({ childData }) => childData?.pos === pos)?.changeName();
    });
  }

  private get _items(): ChildListItem[] {
    return this._content.getComponentsInChildren(ChildListItem);
  }

  updataData(): void {
    const children = Account.get().role.child.childDataArr;
    const itemOf = keepRows(
      this._content,
      this._itemPfb,
      ChildListItem,
      children,
      ({ pos }) => pos,
    );
    fillInTurns(this, children, IN_VIEW, (child) => {
      const item = itemOf(child);
      item.initData(child, this._onTap);
      // `initData` does not touch the mark, so each filled row gets it here from `_chosen`.
      item.doSel(child.pos === this._chosen);
    });
  }

  /**
   * An arrow property, because the rows call it as a plain function and it still needs this panel
   * as `this`.
   */
  private readonly _onTap = (child: ChildData): void => {
    this.showChildSelState(child);
    EventCenter.instance.emit(EventEnum.CHILD_SCHOOL_SEL_ITEM, child);
  };

  showChildSelState({ pos }: ChildData): void {
    this._chosen = pos;
    for (const item of this._items) {
      // Sets each row, which also clears the earlier choice. Positions are compared instead of
      // objects, so the mark survives a replaced `ChildData`.
      item.doSel(item.childData?.pos === pos);
    }
  }
}
