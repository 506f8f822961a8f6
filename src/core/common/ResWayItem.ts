/*
 * Fills a list cell with the name and picture of one `Forward` row and keeps that row, so that
 * `onGo` can later close the resource window and lead to the place the row identifies.
 */
import { VexaPath } from '@/config/VexaPath';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, ref, Sprite } from '@/engine';
import type { TypeSections } from '@/static_data/TypeSections';
import { showAsyncImage } from '@/utils/asyncPictures';
import { forwardToUI } from '@/utils/forwardToUI';
import { TableViewCell } from './TableViewCell';

type Way = TypeSections['Forward'];

/** Way to get more of a resource, with the button that leads there. */
export class ResWayItem extends TableViewCell {
  private _icon = ref(Sprite, 'icon');
  private _name = ref(Label, 'name');

  private _obj: Way | null = null;

  override init(index: number, ways: readonly Way[]): void {
    const way = ways[index];
    this._obj = way;
    this._name.text = way.name;
    showAsyncImage(this._icon, `${VexaPath.IMAGES_UI}modules/res_way/${way.icon}`);
  }

  /**
   * Hides the window before moving on, and does nothing until `init` has given the cell a row.
   */
  onGo(): void {
    if (this._obj) {
      UIManager.instance.hide(ViewModule.RES_WAY_VIEW);
      forwardToUI(this._obj.ident);
    }
  }
}
