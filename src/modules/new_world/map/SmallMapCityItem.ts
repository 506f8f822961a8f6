import { UIItem } from '@/core/common/UIItem';
import { ref, Sprite, type SpriteFrame } from '@/engine';

/** City on the small map, in its owner's colour. */
export class SmallMapCityItem extends UIItem {
  private _cityIcon = ref(Sprite, '');

  setCityIcon(icon: SpriteFrame): void {
    this._cityIcon.spriteFrame = icon;
  }

  /** Does nothing: the small map has no animations. */
  twinkle(): void {}
}
