import type { ChildData } from '@/cache/child/ChildData';
import { CHILD_SECTION } from '@/core/enum/ChildEnum';
import { Node, ref } from '@/engine';
import { ChildHeadItem } from './ChildHeadItem';

/** Child in the list at home. */
export class ChildListItem extends ChildHeadItem {
  private _redPoint = ref(Node, 'red_point');

  override initData(child: ChildData, onTap: (child: ChildData) => void): void {
    super.initData(child, onTap);
    this._showNews();
  }

  protected override _tap(): void {
    super._tap();
    this._showNews();
  }

  /** Marks a newborn child that has not been named. */
  private _showNews(): void {
    this._redPoint.active = this.childData?.section === CHILD_SECTION.ZERO;
  }
}
