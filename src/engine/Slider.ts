import { Component } from './Component';
import type { Point } from './Point';
import type { PointerInput } from './PointerInput';
import { callPrefabHandler, type PrefabHandler } from './prefabHandler';
import { screen } from './Screen';

/** Largest distance of a finger that still grabs the handle or the thin track. */
const GRAB_DISTANCE = 16;

/**
 * A handle that a finger moves along the node, for a share from 0 to 1. Every movement runs the method that the
 * prefab names in `slide` and is announced as 'slide'; a value set by code moves the handle only.
 */
export class Slider extends Component {
  slide: PrefabHandler = '';
  /** The path of the child that is moved. */
  handle = 'handle';
  direction: 'horizontal' | 'vertical' = 'horizontal';

  private _progress = 0;
  /** Distance of the finger from the middle of the handle. */
  private _grip = 0;

  get progress(): number {
    return this._progress;
  }
  set progress(value: number) {
    this._progress = Math.max(0, Math.min(1, value || 0));
    this._place();
  }

  override prefabHandlers(): readonly PrefabHandler[] {
    return [this.slide];
  }

  override onLoad(): void {
    this._place();
  }

  override onResize(): void {
    this._place();
  }

  override onEnable(): void {
    const { node } = this;
    node.touchArea = (point) => this._isNear(point);
    node.on('touch-start', this._onTouchStart, this);
    node.on('touch-move', this._onTouchMove, this);
    node.on('touch-end', stop, this);
    node.on('touch-cancel', stop, this);
  }

  override onDisable(): void {
    const { node } = this;
    node.touchArea = null;
    node.off('touch-start', this._onTouchStart, this);
    node.off('touch-move', this._onTouchMove, this);
    node.off('touch-end', stop, this);
    node.off('touch-cancel', stop, this);
  }

  private _onTouchStart(event: PointerInput): void {
    // A list around the slider must not scroll along.
    screen.input.takeOver(event.touch.id, this.node);
    const missed = this._shareAt(event.location) - this._progress;
    this._grip = Math.abs(missed * this._length) < GRAB_DISTANCE ? missed : 0;
    this._onTouchMove(event);
  }

  private _onTouchMove(event: PointerInput): void {
    event.stopPropagation();
    const old = this._progress;
    this.progress = this._shareAt(event.location) - this._grip;
    if (this._progress !== old) {
      callPrefabHandler(this.node, this.slide, this);
      this.node.emit('slide', this);
    }
  }

  private get _length(): number {
    return this.direction === 'horizontal' ? this.node.width : this.node.height;
  }

  private _shareAt(location: Point): number {
    const { node } = this;
    const { x, y } = node.toLocal(location);
    return this.direction === 'horizontal'
      ? x / node.width + node.anchorX
      : y / node.height + node.anchorY;
  }

  private _place(): void {
    const { node } = this;
    const handle = node.find(this.handle);
    if (!handle) {
      return;
    }
    if (this.direction === 'horizontal') {
      handle.x = (this._progress - node.anchorX) * node.width;
    } else {
      handle.y = (this._progress - node.anchorY) * node.height;
    }
  }

  private _isNear({ x, y }: Point): boolean {
    const { width, height, anchorX, anchorY } = this.node;
    return (
      Math.abs(x + (anchorX - 0.5) * width) <= width / 2 + GRAB_DISTANCE &&
      Math.abs(y + (anchorY - 0.5) * height) <= height / 2 + GRAB_DISTANCE
    );
  }
}

function stop(event: PointerInput): void {
  event.stopPropagation();
}
