import { Component, stopTweens, tween } from '@/engine';
import { Rider } from './Rider';

/**
 * Place of the first horse and distance to the next, for waiting and for travelling ones. These
 * leave room for the chance of success before them.
 */
const WAITING = { x: 430, step: 70 } as const;
const AWAY = { x: 472, step: 56 } as const;
/** Distance to the goal. */
const WAY = 40;
/** Seconds between two generals who get on. */
const NEXT = 0.06;
const BACK = { way: 120, seconds: 0.4 } as const;

/** The horses of a task on its road. */
export class TaskRiders extends Component {
  private _isAway = false;

  /** Shows waiting horses for some generals. Those of a finished task turn round first. */
  wait(count: number): void {
    const { node } = this;
    if (!this._isAway) {
      this._stand(count);
      return;
    }
    this._isAway = false;
    stopTweens(node);
    node.scaleX = -1;
    tween(node)
      .by(BACK.seconds, { x: -BACK.way, opacity: -255 })
      .call(() => this._stand(count))
      .start();
  }

  /** The generals ride, by the pictures of their heads. A share of the way lies behind them. */
  ride(heads: readonly string[], share: number): void {
    this._isAway = true;
    this._line(heads.length, AWAY.x + WAY * share, AWAY.step);
    for (const [index, head] of heads.entries()) {
      this._riders[index]?.ride(head, index * NEXT);
    }
  }

  private _stand(count: number): void {
    this._line(count, WAITING.x, WAITING.step);
    for (const rider of this._riders) {
      rider.wait();
    }
  }

  private _line(count: number, x: number, step: number): void {
    const { node } = this;
    const middle = ((count - 1) / 2) * step;
    stopTweens(node);
    Object.assign(node, { x: x + middle, scaleX: 1, opacity: 255 });
    for (const [index, rider] of this._riders.entries()) {
      rider.node.active = index < count;
      rider.node.x = index * step - middle;
    }
  }

  private get _riders(): Rider[] {
    return this.node.getComponentsInChildren(Rider);
  }
}
