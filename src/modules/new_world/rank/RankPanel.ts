import { UIItem } from '@/core/common/UIItem';
import { instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { NewWorldRankItem, type Ranked } from './NewWorldRankItem';

/** So many at the head of a ranking have medals. */
const MEDALS = 3;
/** What an arrow looks like that leads no further. */
const DIM = 90;

/** A page of a ranking of the war, with the arrows that turn it. */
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

  /** @param index its place in the whole ranking, from 0 */
  add(row: Ranked, index: number): NewWorldRankItem {
    const node = instantiate(this._item);
    this._list.addChild(node);
    const item = node.getComponent(NewWorldRankItem)!;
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

  /** What is still missing for a better place. */
  showGoal(text: string): void {
    this._goal.text = text;
  }
}
