import { Component, ease, Node, ref, stopTweens, tween } from '@/engine';

/** End of the road at the horizon, and the caravan's size there. */
const PASS = { x: -158, y: 190, scale: 0.2 };
const OUT_SECONDS = 0.9;
const BACK_SECONDS = 0.8;

/** The caravan before the city gate. It sets out along the road, and comes home with its goods. */
export class Caravan extends Component {
  private _cart = ref(Node, 'cart');
  /** Wagon, whose picture faces right, the direction home. */
  private _wagon = ref(Node, 'cart/wagon');
  private _goods = ref(Node, 'cart/wagon/goods');

  private _isAway = false;

  override onDisable(): void {
    stopTweens(this._cart);
    this._isAway = false;
    this._cart.position = { x: 0, y: 0 };
    this._cart.scale = 1;
  }

  /** Several journeys at once are one to look at. */
  travel(): void {
    if (this._isAway) {
      return;
    }
    this._isAway = true;
    this._turn(true);
    tween(this._cart)
      .to(OUT_SECONDS, PASS, ease.sineIn)
      .call(() => this._turn(false))
      .to(BACK_SECONDS, { x: 0, y: 0, scale: 1 }, ease.sineOut)
      .call(() => {
        this._isAway = false;
      })
      .start();
  }

  private _turn(isLeaving: boolean): void {
    this._wagon.scaleX = isLeaving ? -1 : 1;
    this._goods.active = !isLeaving;
  }
}
