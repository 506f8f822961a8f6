import type { Component } from './Component';
import { clock } from './clock';
import { ease } from './ease';

const DOWN_MS = 60;
const UP_MS = 140;

/**
 * Lets a node give way under the finger and spring back. Only what is drawn shrinks, round its middle: the
 * node keeps its scale and the place where it can be touched.
 */
export class PressShrink {
  private _scale = 1;
  private _from = 1;
  private _to = 1;
  private _since = 0;
  private readonly _step = () => this._advance();

  constructor(private readonly _owner: Component) {}

  to(scale: number): void {
    this._from = this._scale;
    this._to = scale;
    this._since = clock.now;
    this._owner.schedule(this._step);
  }

  /** Back to full size at once. */
  end(): void {
    this._owner.unschedule(this._step);
    this._show(1);
  }

  private _advance(): void {
    const passed = clock.now - this._since;
    const goesDown = this._to < 1;
    const share = Math.min(1, passed / (goesDown ? DOWN_MS : UP_MS));
    this._show(this._from + (this._to - this._from) * (goesDown ? share : ease.backOut(share)));
    if (share === 1) {
      this._owner.unschedule(this._step);
    }
  }

  private _show(scale: number): void {
    const { node } = this._owner;
    const { x, y, scaleX, scaleY, middle } = node;
    this._scale = scale;
    node.view.scale.set(scaleX * scale, scaleY * scale);
    node.view.position.set(
      x + middle.x * scaleX * (1 - scale),
      -y - middle.y * scaleY * (1 - scale),
    );
  }
}
