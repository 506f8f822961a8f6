/*
 * Lists the achievements of one child, a row for each. `init` must store the child before `onLoad`
 * builds the rows.
 */
import type { ChildData } from '@/cache/child/ChildData';
import { UIView } from '@/core/common/UIView';
import { addCopy, Node, prefabRef, ref } from '@/engine';
import { ChildAchievementListItem } from './ChildAchievementListItem';

/** Achievements of a child in its cities. */
export class ChildAchievementUI extends UIView {
  _achieveItem = prefabRef();

  private _content = ref(Node, 'panel/scrollview/view/content');

  private _childData!: ChildData;

  override init(child: ChildData): void {
    this._childData = child;
  }

  override onLoad(): void {
    super.onLoad();
    this._loadData();
  }

  private _loadData(): void {
    // The keys are the achievement ids; the values of the map are not needed here.
    for (const id of this._childData.accomplishMap.keys()) {
      addCopy(this._content, this._achieveItem, ChildAchievementListItem).loadData(id);
    }
  }
}
