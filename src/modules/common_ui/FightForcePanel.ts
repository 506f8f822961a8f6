/*
 * Shows a change of fight power as a running number with an arrow. `showAddForce` works out the
 * tick and the step, then a scheduled `_count` moves the number until it meets the new value and
 * fades the arrow. The fade of the whole panel runs on its own timer, and a new call restarts
 * both.
 */
import { UIView } from '@/core/common/UIView';
import { Label, Node, ref, stopTweens, tween } from '@/engine';

/** Seconds in which the number reaches its new value. */
const ADD_TIME = 1;
const SHORTEST_TICK = 0.05;
const WHITE = 0xffffff;
const LOSS = 0xff8a6a;

/** Counts the player's fight power from its old to its new value, then fades away. */
export class FightForcePanel extends UIView {
  _forceLb = ref(Label, 'layout/forceLb');
  _arrow = ref(Node, 'layout/arrow');

  private _curForce = 0;
  private _maxForce = 0;
  private _addVal = 0;
  private _perVal = 0;

  showAddForce(oldValue: number, newValue: number): void {
    this.node.active = true;
    this.node.opacity = 255;
    this._curForce = oldValue;
    this._maxForce = newValue;
    this._addVal = newValue - oldValue;

    const { _arrow: arrow } = this;
    stopTweens(arrow);
    arrow.opacity = 255;
    arrow.scaleY = this._addVal > 0 ? 1 : -1;
    arrow.color = this._addVal > 0 ? WHITE : LOSS;
    this._forceLb.text = this._curForce;

    const change = Math.abs(this._addVal);
    const tick = Math.max(ADD_TIME / change, SHORTEST_TICK);
    // A change of 1000 ticks every 0.05 seconds in steps of 50, and a change of 4 every 0.25
    // seconds in steps of 1; both take a second. No change gives no usable step, hence the check
    // before scheduling.
    this._perVal = Math.ceil(Math.max(change / (ADD_TIME / tick), 1)) * Math.sign(this._addVal);
    this.unschedule(this._count);
    if (change > 0) {
      this.schedule(this._count, tick);
    }

    stopTweens(this.node);
    tween(this.node)
      .delay(ADD_TIME + 2)
      .to(0.5, { opacity: 0 })
      .call(() => {
        this.node.active = false;
      })
      .start();
  }

  override onDisable(): void {
    this.unschedule(this._count);
  }

  private readonly _count = (): void => {
    const next = this._curForce + this._perVal;
    // Steps are rounded up and could overshoot. From 100 to 203 the step is 6, and the last one,
    // from 202 to 208, is cut to 203.
    const limit = this._addVal < 0 ? Math.max : Math.min;
    this._curForce = Math.max(limit(next, this._maxForce), 0);
    this._forceLb.text = this._curForce;
    if (this._curForce === this._maxForce) {
      this.unschedule(this._count);
      stopTweens(this._arrow);
      tween(this._arrow).to(0.5, { opacity: 0 }).start();
    }
  };
}
