import { UIItem } from '@/core/common/UIItem';
import { addCopy, Label, Node, prefabRef, ref } from '@/engine';
import { NewWorldRankItem, type Ranked } from './NewWorldRankItem';

/** Number of ranks with a medal. */
const MEDALS = 3;
/** Opacity of a disabled arrow. */
const DIM = 90;

/** Page of a ranking, with the arrows that turn it. */
export class RankPanel extends UIItem {
  _item = prefabRef();

  private _list = ref(Node, 'list');
  private _pre = ref(Node, 'btn_pre');
  private _next = ref(Node, 'btn_next');
  private _pageNum = ref(Label, 'page_num');
  private _goal = ref(Label, 'goal');

  get isEmpty(): boolean {
    return this._list.children.length === 0;
  }

  clear(): void {
    this._list.destroyChildren();
  }

  /** @param index Index in the whole ranking. */
  add(row: Ranked, index: number): NewWorldRankItem {
    const item = addCopy(this._list, this._item, NewWorldRankItem);
    item.show(row);
    if (index < MEDALS) {
      item.honour(index);
    }
    return item;
  }

  showPage(page: number, total: number): void {
    this._pageNum.text = `${page}/${total}`;
    this._pre.opacity = page > 1 ? 255 : DIM;
    this._next.opacity = page < total ? 255 : DIM;
  }

  /** Shows the points missing for a better rank. */
  showGoal(text: string): void {
    this._goal.text = text;
  }
}
