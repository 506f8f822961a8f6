import { Graphics } from 'pixi.js';
import { Component } from './Component';
import type { Point } from './Point';

/**
 * Shows only what lies inside the node's rectangle or ellipse, of the node itself and of all below it; only there
 * can it be touched. Turned inside out it leaves a hole: what is seen through it can be touched, also below a
 * `BlockInput` on the same node, which otherwise reaches without end.
 */
export class Mask extends Component {
  private _shape: 'rectangle' | 'ellipse' = 'rectangle';
  private _radius = 0;
  private _inverted = false;
  private _margin = 0;
  private _stencil: Graphics | null = null;

  get shape(): 'rectangle' | 'ellipse' {
    return this._shape;
  }
  set shape(value: 'rectangle' | 'ellipse') {
    this._shape = value;
    this._apply();
  }

  /** Rounds the corners of the rectangle. */
  get radius(): number {
    return this._radius;
  }
  set radius(value: number) {
    this._radius = value;
    this._apply();
  }

  /** Width of an additional visible margin, in which touches have no effect. */
  get margin(): number {
    return this._margin;
  }
  set margin(value: number) {
    this._margin = value;
    this._apply();
  }

  get inverted(): boolean {
    return this._inverted;
  }
  set inverted(value: boolean) {
    this._inverted = value;
    this._apply();
  }

  override onEnable(): void {
    const { node } = this;
    this._stencil = new Graphics();
    node.view.addChildAt(this._stencil, 0);
    node.clipsTouches = true;
    this._apply();
  }

  override onDisable(): void {
    const { node } = this;
    node.view.mask = null;
    node.clipsTouches = false;
    node.touchArea = null;
    this._stencil?.destroy();
    this._stencil = null;
  }

  override onResize(): void {
    this._draw();
  }

  private _apply(): void {
    if (!this._stencil) {
      return;
    }
    const { node } = this;
    const isPlain = this._shape === 'rectangle' && !this._inverted;
    node.touchArea = isPlain ? null : (point) => this._isInside(point) !== this._inverted;
    node.view.setMask({ mask: this._stencil, inverse: this._inverted });
    this._draw();
  }

  private _draw(): void {
    const { node, _stencil: stencil } = this;
    if (!stencil) {
      return;
    }
    const { width, height } = node;
    stencil.clear();
    if (this._shape === 'ellipse') {
      stencil.ellipse(width / 2, height / 2, width / 2, height / 2);
    } else {
      const more = this._margin;
      stencil.roundRect(-more, -more, width + 2 * more, height + 2 * more, this._radius);
    }
    stencil.fill(0xffffff);
    stencil.position.set(-width * node.anchorX, -height * (1 - node.anchorY));
  }

  private _isInside(point: Point): boolean {
    const { width, height, anchorX, anchorY } = this.node;
    const x = (point.x + width * anchorX) / width - 0.5;
    const y = (point.y + height * anchorY) / height - 0.5;
    return this._shape === 'ellipse'
      ? Math.hypot(x, y) <= 0.5
      : Math.max(Math.abs(x), Math.abs(y)) <= 0.5;
  }
}
