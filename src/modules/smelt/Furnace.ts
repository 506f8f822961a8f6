import { Component, clock, ease, Node, ref, stopTweens, tween } from '@/engine';

const PERIOD_MS = 1700;
const LOWEST_GLOW = 90;
const SWELL = 30;

/** The fire of the furnace: it breathes, and blazes up when something is smelted. */
export class Furnace extends Component {
  private _glow = ref(Node, 'glow');
  private _blaze = ref(Node, 'blaze');

  override update(): void {
    this._glow.opacity = LOWEST_GLOW + SWELL * Math.sin((clock.now / PERIOD_MS) * 2 * Math.PI);
  }

  blaze(): void {
    stopTweens(this._blaze);
    this._blaze.opacity = 255;
    this._blaze.scale = 0.6;
    tween(this._blaze).to(0.7, { opacity: 0, scale: 1.4 }, ease.sineOut).start();
  }
}
