/*
 * Shows one gift with its picture and shortened count, and announces a click by sending itself
 * through the event centre. It does not mark itself when clicked: whoever listens has to call
 * showSel.
 */
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import type { FamousRow } from '@/static_data/FamousData';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';

/** Gift that a famous lady accepts before she is a friend. */
export class ConfidantFamousItem extends UIItem {
  ident = 0;
  num = 0;

  private _numLb = ref(Label, 'numLb');
  private _icon = ref(Sprite, 'icon');
  private _selIcon = ref(Node, 'selIcon');

  private _row: FamousRow | null = null;

  override onLoad(): void {
    super.onLoad();
    this.showSel(false);
    this.node.on('click', () =>
      EventCenter.instance.emit(EventEnum.CONFIDANT_FAMOUS_ITEM_SEL, this),
    );
  }

  initData(ident: number, count: number): void {
    this.ident = ident;
    this.num = count;
    this._numLb.text = inShort(count, 1);
    this._row = StaticData.instance.famous.getItemById(ident);
    // An item can be filled again, so an unknown id must clear the picture, or that of the
    // previous gift would stay.
    if (this._row) {
      showAsyncImage(this._icon, picturePath(this._row.icon));
    } else {
      clearAsyncImage(this._icon);
    }
  }

  getName(): string {
    // Empty before initData and for an id without a row.
    return this._row?.name ?? '';
  }

  showSel(isShown: boolean): void {
    this._selIcon.active = isShown;
  }
}
