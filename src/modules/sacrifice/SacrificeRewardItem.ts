/*
 * Shows the picture and the shortened amount of one gift, and hands the whole item to a callback
 * when it is tapped, so that the owner can read `data` and `place` from it.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, type Point, ref, Sprite } from '@/engine';
import type { SacrificeDonateData } from '@/static_data/SacrificeDonateData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';

/** Gift on the table before the altar. */
export class SacrificeRewardItem extends UIItem {
  private _icon = ref(Sprite, 'icon');
  private _value = ref(Label, 'value');

  /**
   * Both fields are empty until `loadData` has run, so it has to come before a tap or a read of
   * `data`.
   */
  private _data!: SacrificeDonateData;
  private _callFunc!: (item: SacrificeRewardItem) => void;

  loadData(data: SacrificeDonateData, call: (item: SacrificeRewardItem) => void): void {
    this._data = data;
    this._callFunc = call;
    const { icon, num } = data.itemInfo;
    showAsyncImage(this._icon, icon);
    this._value.text = inShort(num);
  }

  get data(): SacrificeDonateData {
    return this._data;
  }

  /** Position on the screen. */
  get place(): Point {
    return this._icon.node.toWorld();
  }

  _onClickItem(): void {
    this._callFunc(this);
  }
}
