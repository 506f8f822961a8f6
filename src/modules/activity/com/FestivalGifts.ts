import { UIItem } from '@/core/common/UIItem';
import { Button, Label, ref } from '@/engine';

/** The points of the festival that the player has, and the gifts that wait for him. */
export class FestivalGifts extends UIItem {
  private _integral = ref(Label, 'integral/value');
  private _giftLabel = ref(Label, 'gifts/value');
  private _drawBtn = ref(Button, 'draw');

  private _draw: () => void = () => {};

  override init(integral: number, draw: () => void): void {
    this._integral.text = integral;
    this._draw = draw;
  }

  set gifts(count: number) {
    this._giftLabel.text = count;
    this._drawBtn.interactable = count > 0;
  }

  onDraw(): void {
    this._draw();
  }
}
