/*
 * Shows a hero's icon and hands his row to a callback when tapped. `initData` supplies both, and
 * the owner sets the selection mark through `showSel`, as the item does not mark itself.
 */
import { UIView } from '@/core/common/UIView';
import { Node, ref, Sprite } from '@/engine';
import type { GeneralRow } from '@/static_data/GeneralJson';
import { picturePath } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Hero whose looks a child can choose. */
export class ChildChooseHeadItem extends UIView {
  private _icon = ref(Sprite, 'icon');
  private _selIcon = ref(Node, 'selIcon');

  generalData: GeneralRow | null = null;
  private _onTap: (row: GeneralRow) => void = () => {};

  override onLoad(): void {
    super.onLoad();
    // Connected once, but the row and callback are read at the tap, so a later `initData` counts
    // and a tap before the first one does nothing.
    this.node.on('click', () => {
      if (this.generalData) {
        this._onTap(this.generalData);
      }
    });
  }

  initData(row: GeneralRow, onTap: (row: GeneralRow) => void): void {
    this.generalData = row;
    this._onTap = onTap;
    showAsyncImage(this._icon, picturePath(row.icon));
  }

  showSel(isSelected: boolean): void {
    this._selIcon.active = isSelected;
  }
}
