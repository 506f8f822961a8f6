import { UIItem } from '@/core/common/UIItem';
import { ref, Sprite, type SpriteFrame } from '@/engine';

/** A city on the small map, in the colour of who holds it. */
export class SmallMapCityItem extends UIItem {
  private _cityIcon = ref(Sprite, '');

  setCityIcon(icon: SpriteFrame): void {
    this._cityIcon.spriteFrame = icon;
  }

  /** So small a map stays calm, whatever happens in a city. */
  twinkle(): void {}
}
