/*
 * Shows the fragments of one book with picture, name and the number held. updateConfig fills it
 * once and keeps both ids, of which the list reads chooseBookId when the item is picked. Later
 * changes of materials redraw the number alone.
 */
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, RichText, ref, Sprite, Toggle } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { heldOf, pictureOf } from './books';

const COUNT = 0xffff66;

/** The fragments of a book, to be chosen. */
export class MilitaryBook_FragsItem extends UIItem {
  itemId = 0;
  chooseBookId = 0;

  private _itemSprite = ref(Sprite, 'icon');
  private _itemname = ref(Label, 'name');
  private _havenum = ref(RichText, 'havenum');

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.MATERIAL_UPDATE, this._showHeld);
  }

  updateConfig(book: number, fragment: number): void {
    this.chooseBookId = book;
    this.itemId = fragment;
    this.getComponent(Toggle)?.setSilently(false);
    showAsyncImage(this._itemSprite, pictureOf(fragment));
    this._itemname.text = StaticData.instance.material.getMaterialNameById(fragment);
    // Has to follow the assignment of itemId, by which _showHeld looks up the stock.
    this._showHeld();
  }

  private _showHeld(): void {
    this._havenum.text =
      getText('military.exchange.have') + StringUtil.rich(heldOf(this.itemId), COUNT);
  }
}
