import { View } from '@/core/common/View';
import { Label, ref, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Prize of a chest, with its name and count. */
export class GiftItem extends View {
  private _name = ref(Label, 'name');
  private _icon = ref(Sprite, 'icon');

  initData(icon: string, name: string, count: number): void {
    this._name.text = `${name}*${count}`;
    showAsyncImage(this._icon, icon);
  }
}
