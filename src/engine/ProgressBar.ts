import { Component } from './Component';
import type { Node } from './Node';
import { Sprite } from './Sprite';

/** Shows a share from 0 to 1 by the length of a child, which the prefab draws at full length. */
export class ProgressBar extends Component {
  /** The path of that child. */
  bar = 'bar';
  direction: 'horizontal' | 'vertical' = 'horizontal';
  /** Grows from the right, or from the top. */
  reversed = false;
  /** Uncovers the child's picture in place of stretching it. */
  uncovers = false;

  private _progress = 0;
  private _bar: Node | null = null;
  private _fullLength = 0;
  /** The edge that stays in place. */
  private _start = 0;

  /** Progress; values outside of 0 to 1 are drawn as empty or full. */
  get progress(): number {
    return this._progress;
  }
  set progress(value: number) {
    this._progress = value;
    this._draw();
  }

  override onLoad(): void {
    this._draw();
  }

  override copyFrom(other: ProgressBar): void {
    this.progress = other._progress;
  }

  private _draw(): void {
    const bar = this._bar ?? this._findBar();
    if (!bar) {
      return;
    }
    const share = Math.max(0, Math.min(1, this._progress || 0));
    const sprite = this.uncovers ? bar.getComponent(Sprite) : null;
    if (sprite) {
      sprite.fill = share;
      return;
    }
    const length = this._fullLength * share;
    if (this.direction === 'horizontal') {
      bar.width = length;
      bar.x = this._start + length * (this.reversed ? bar.anchorX - 1 : bar.anchorX);
    } else {
      bar.height = length;
      bar.y = this._start + length * (this.reversed ? bar.anchorY - 1 : bar.anchorY);
    }
  }

  private _findBar(): Node | null {
    const bar = this.node.find(this.bar);
    if (!bar) {
      return null;
    }
    const { x, y, width, height } = bar.box;
    this._bar = bar;
    if (this.direction === 'horizontal') {
      this._fullLength = width;
      this._start = this.reversed ? x + width : x;
    } else {
      this._fullLength = height;
      this._start = this.reversed ? y + height : y;
    }
    return bar;
  }
}
