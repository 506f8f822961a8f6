import { onScreen } from '@/core/common/onScreen';
import { Component, ease, stopTweens, tween } from '@/engine';
import { STANDS } from './shelves';

/** Offset of its middle from the feet of the jar. */
const ASIDE = 98;
const ABOVE = 152;
/** Distance of the blow. */
const SINK = 26;
/** Degrees by which it is lifted, and by which it sinks in. */
const LIFTED = -50;
const DOWN = 8;
/** Seconds: it is lifted, hangs over the jar, and comes down. */
const LIFT = 0.14;
const HANG = 0.18;
const FALL = 0.11;

/** The mallet: it hangs over a jar until it is known what is in it. */
export class JarMallet extends Component {
  private _isLifted = false;
  private _isBusy = false;
  private _onFall: (() => void) | null = null;
  private _onHit: (() => void) | null = null;

  /** Whether it hangs over a jar or strikes. */
  get isBusy(): boolean {
    return this._isBusy;
  }

  /** Raises the mallet over a jar; an earlier target breaks at once. */
  lift(index: number): void {
    const { node } = this;
    const { x, y } = STANDS[index];
    this._hit();
    stopTweens(node);
    this._isLifted = false;
    this._isBusy = true;
    node.active = true;
    node.position = onScreen(x + ASIDE, y - ABOVE - SINK);
    Object.assign(node, { angle: 0, opacity: 0 });
    tween(node)
      .to(LIFT, { angle: LIFTED, opacity: 255 }, ease.sineOut)
      .delay(HANG)
      .call(() => {
        this._isLifted = true;
        this._fall();
      })
      .start();
  }

  /** Strikes as soon as it has been raised. */
  strike(onFall: () => void, onHit: () => void): void {
    this._onFall = onFall;
    this._onHit = onHit;
    this._fall();
  }

  /** Takes the mallet away without a blow. */
  withdraw(): void {
    stopTweens(this.node);
    this._isBusy = false;
    tween(this.node).to(0.2, { opacity: 0 }).start();
  }

  private _fall(): void {
    if (!this._isLifted || !this._onHit) {
      return;
    }
    this._onFall?.();
    tween(this.node).by(FALL, { y: -SINK }, ease.sineIn).start();
    tween(this.node)
      .to(FALL, { angle: DOWN }, ease.sineIn)
      .call(() => this._hit())
      .delay(0.16)
      .to(0.16, { opacity: 0 })
      .start();
  }

  private _hit(): void {
    const onHit = this._onHit;
    this._onHit = null;
    this._isBusy = false;
    onHit?.();
  }
}
