import { UIItem } from '@/core/common/UIItem';
import { StateEnum } from '@/core/enum/GameEnum';
import { ease, Label, stopTweens, tween, withCommas } from '@/engine';
import { INK } from '@/theme';
import { playback } from './playback';

const START = -25;
const END = 90;
const FLOAT_TIME = 1.2;
/** Seconds in which a number makes room for the next one. */
const LEAVING = 0.15;

/** The number that floats up from an army: soldiers lost in red, gained in green. Its army uses it again. */
export class HurtTxt extends UIItem {
  private _hurtLabel: Label | null = null;
  private _hurt = 0;
  private _state = StateEnum.NONE;
  private _isStart = false;

  /** Shown at once by a number that is seen; another one shows it as soon as it is. */
  set hurt(value: number) {
    this._hurt = value;
    this._show();
  }

  /** `NORMAL` while it waits for the next value, `BUSY` while it floats. */
  get state(): StateEnum {
    return this._state;
  }

  override start(): void {
    this._hurtLabel = this.getComponent(Label);
    this._state = StateEnum.NORMAL;
    this._isStart = true;
    this._show();
  }

  override onEnable(): void {
    this._show();
  }

  override onDestroy(): void {
    this._state = StateEnum.NONE;
    stopTweens(this.node);
  }

  /** Leaves early: the next number of its army comes to the same place. */
  giveWay(): void {
    if (this._state === StateEnum.BUSY) {
      stopTweens(this.node);
      tween(this.node)
        .to(LEAVING, { opacity: 0 })
        .call(() => this._end())
        .start();
    }
  }

  private _show(): void {
    const { node } = this;
    if (!this._isStart || !this._hurtLabel || !node.active) {
      return;
    }
    const isGain = this._hurt <= 0;
    this._hurtLabel.text = isGain ? -this._hurt : `-${withCommas(this._hurt)}`;
    node.color = isGain ? INK.gain : INK.loss;
    node.opacity = 255;
    node.scale = 1.4;
    node.setPosition(0, START);
    this._state = StateEnum.BUSY;
    stopTweens(node);
    const seconds = FLOAT_TIME * playback.BLOOD_SPEED;
    tween(node)
      .parallel(
        tween(node).to(0.1, { scale: 1 }),
        tween(node).to(seconds, { x: 0, y: END }, ease.quintOut),
        tween(node).to(seconds, { opacity: 0 }, ease.expoIn),
      )
      .call(() => this._end())
      .start();
  }

  private _end(): void {
    this._state = StateEnum.NORMAL;
    this.node.active = false;
  }
}
