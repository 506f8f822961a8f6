import { Component, ease, stopTweens, tween } from '@/engine';

const SECONDS = 0.25;

/** The cloth behind which the goods on the shelves change. */
export class ShopCurtain extends Component {
  private _isFalling = false;

  get isFalling(): boolean {
    return this._isFalling;
  }

  /** Runs down, has the goods changed, and runs up again. */
  fall(change: () => void): void {
    const { node } = this;
    this._isFalling = true;
    node.active = true;
    stopTweens(node);
    tween(node)
      .to(SECONDS, { scaleY: 1 }, ease.sineIn)
      .call(() => {
        this._isFalling = false;
        change();
      })
      .to(SECONDS, { scaleY: 0 }, ease.sineOut)
      .call(() => {
        node.active = false;
      })
      .start();
  }
}
