import { UIView } from '@/core/common/UIView';
import { Label, ref, Sprite, type SpriteFrame, stopTweens, tween } from '@/engine';

/** Seconds in which the number reaches its new value. */
const ADD_TIME = 1;
const SHORTEST_TICK = 0.05;

/** Counts the player's fight power from its old to its new value, then fades away. */
export class FightForcePanel extends UIView {
  /** The arrows of a rise and of a fall. */
  _arrowFrames: readonly SpriteFrame[] = [];
  _forceLb = ref(Label, 'layout/forceLb');
  _arrow = ref(Sprite, 'layout/arrow');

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

    const arrow = this._arrow.node;
    stopTweens(arrow);
    arrow.opacity = 255;
    this._arrow.spriteFrame = this._arrowFrames[this._addVal > 0 ? 0 : 1] ?? null;
    this._forceLb.text = this._curForce;

    const change = Math.abs(this._addVal);
    const tick = Math.max(ADD_TIME / change, SHORTEST_TICK);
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
    const limit = this._addVal < 0 ? Math.max : Math.min;
    this._curForce = Math.max(limit(next, this._maxForce), 0);
    this._forceLb.text = this._curForce;
    if (this._curForce === this._maxForce) {
      this.unschedule(this._count);
      stopTweens(this._arrow.node);
      tween(this._arrow.node).to(0.5, { opacity: 0 }).start();
    }
  };
}
