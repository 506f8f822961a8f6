/*
 * Spreads a quality and a selection over a card's child nodes, found by name: two picture layers,
 * the name's ink and the glow. Both setters, loading and copying end in the same dressing step,
 * which passes over missing children.
 */
import { Component } from '@/engine';
import { KitSprite } from './KitSprite';
import { QUALITY_INK } from './text';

/** Dresses a general's card, its name included, in the colours of a quality. */
export class KitCard extends Component {
  private _quality = 0;
  private _isSelected = false;

  get quality(): number {
    return this._quality;
  }
  set quality(quality: number) {
    this._quality = quality;
    this._dress();
  }

  get isSelected(): boolean {
    return this._isSelected;
  }
  set isSelected(value: boolean) {
    this._isSelected = value;
    this._dress();
  }

  override onLoad(): void {
    this._dress();
  }

  override copyFrom(other: KitCard): void {
    // Written to the field, so that the setter below dresses the card once, with both values in
    // place.
    this._quality = other._quality;
    this.isSelected = other._isSelected;
  }

  private _dress(): void {
    const { node, _quality: quality } = this;
    const [ground, front] = ['ground', 'front'].map((name) =>
      node.find(name)?.getComponent(KitSprite),
    );
    const name = node.find('name');
    const glow = node.find('selected');
    if (ground && front) {
      ground.part = `ui/kit/cards/${quality}/ground`;
      front.part = `ui/kit/cards/${quality}/front`;
    }
    if (name) {
      // A quality without an ink of its own falls back to that of 0; the picture paths above have
      // no such fallback.
      name.color = QUALITY_INK[quality] ?? QUALITY_INK[0];
    }
    if (glow) {
      glow.active = this._isSelected;
    }
  }
}
