import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Component, ease, type Point, tween } from '@/engine';

const WAY = 0.6;

/** Moves its node in from another place, once no announcement covers the screen. */
export class Arrival extends Component {
  /** Starting point, and the height of the jump. */
  from: Point = { x: 0, y: 0 };
  jump = 0;

  private _place: Point = { x: 0, y: 0 };
  private _isDue = false;

  override onLoad(): void {
    this._place = this.node.position;
  }

  override onEnable(): void {
    this._isDue = true;
    this.node.opacity = 0;
  }

  override update(): void {
    if (this._isDue && !UIManager.instance.isOpenOrDue(ViewModule.WON_VIEW)) {
      this._isDue = false;
      this._come();
    }
  }

  private _come(): void {
    const { node, from, _place: to } = this;
    const top = { x: (from.x + to.x) / 2, y: Math.max(from.y, to.y) + this.jump };
    node.position = from;
    node.opacity = 255;
    tween(node).bezier(WAY, [from, top, to], ease.sineOut).start();
  }
}
