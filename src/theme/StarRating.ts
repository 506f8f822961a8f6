/*
 * Shows a number as lit and empty stars, in the order of the node's children; setting, loading and
 * copying a value all light them anew.
 */
import { Component } from '@/engine';
import { KitSprite } from './KitSprite';

/** Lights as many of the node's stars as the value says. */
export class StarRating extends Component {
  private _value = 0;

  get value(): number {
    return this._value;
  }
  set value(value: number) {
    this._value = value;
    this._light();
  }

  override onLoad(): void {
    this._light();
  }

  override copyFrom(other: StarRating): void {
    this.value = other._value;
  }

  private _light(): void {
    this.node.children.forEach((star, index) => {
      const sprite = star.getComponent(KitSprite);
      if (sprite) {
        // A value of 3 lights indexes 0 to 2; a child without a KitSprite still uses up its index.
        sprite.part = index < this._value ? 'ui/kit/star' : 'ui/kit/starEmpty';
      }
    });
  }
}
