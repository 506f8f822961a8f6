/*
 * Fills a list with one item per configured achievement and redraws them for the given city
 * quality.
 */
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import { ChildCityAchieveItem } from './ChildCityAchieveItem';

/** List of the city's achievements. */
export class ChildCityAchievePanel extends UIView {
  _itemPfb = prefabRef();

  private _scroll = ref(Node, 'scroll/view/content');

  updateList(quality: number): void {
    const { CHILD_ACHIEVE_IDS: ids } = CommonConfig;
    const { children } = this._scroll;
    // Items are rebuilt just when their number differs. `children` is read before that and used
    // after it, so it must be the node's live list.
    if (children.length !== ids.length) {
      this._scroll.destroyChildren();
      for (const _id of ids) {
        this._scroll.addChild(instantiate(this._itemPfb));
      }
    }
    ids.forEach((id, index) => {
      children[index].getComponent(ChildCityAchieveItem)?.initData(id, quality);
    });
  }
}
