import { AudioMgr } from '@/core/manager/AudioMgr';
import { Component, ease, Node, ref, stopTweens, tween } from '@/engine';

/** Start outside the window, and final place in the middle of the shelves. */
const OUTSIDE = -900;
const PLACE = -176;
const ROLL = 0.9;
const TURNS = -720;
const BLINK = 0.12;
/** Seconds of the explosion's light. */
const FLASH = 0.08;

/** The bomb: it rolls in with its fuse alight, and goes off once the server has allowed it. */
export class JarBomb extends Component {
  private _ball = ref(Node);
  private _light = ref(Node);

  private _isBusy = false;
  private _isThere = false;
  private _onExplode: (() => void) | null = null;

  /** Whether the bomb is on its way or about to explode. */
  get isBusy(): boolean {
    return this._isBusy;
  }

  rollIn(): void {
    const { _ball: ball } = this;
    this._rest();
    this._isBusy = true;
    this.node.active = true;
    this._light.opacity = 0;
    Object.assign(ball, { x: OUTSIDE, angle: 0, scale: 1, opacity: 255 });
    tween(ball)
      .to(ROLL, { x: PLACE, angle: TURNS }, ease.sineOut)
      .call(() => {
        this._isThere = true;
        this._explode();
      })
      .start();
  }

  goOff(onExplode: () => void): void {
    this._onExplode = onExplode;
    this._explode();
  }

  /** Ends the bomb without an explosion. */
  fail(): void {
    this._rest();
    this._isBusy = false;
    tween(this._ball)
      .to(0.3, { scale: 0.8 })
      .by(0.3, { y: -30, opacity: -255 })
      .by(0, { y: 30 })
      .start();
  }

  private _explode(): void {
    const onExplode = this._onExplode;
    if (!this._isThere || !onExplode) {
      return;
    }
    this._rest();
    tween(this._ball)
      .to(BLINK, { scale: 1.2 })
      .to(BLINK, { scale: 1 })
      .to(BLINK, { scale: 1.4 })
      .call(() => {
        this._isBusy = false;
        void AudioMgr.instance.playSfx('41-Bomb');
        this._ball.opacity = 0;
        this._light.opacity = 255;
        tween(this._light).delay(FLASH).to(0.25, { opacity: 0 }).start();
        onExplode();
      })
      .start();
  }

  private _rest(): void {
    stopTweens(this._ball);
    this._isThere = false;
    this._onExplode = null;
  }
}
