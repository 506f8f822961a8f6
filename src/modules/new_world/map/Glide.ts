import { ScaleDrag } from '@/core/common/ScaleDrag';
import { InteractionStateEnum } from '@/core/enum/GameEnum';
import { Component, Node, type Point, ref } from '@/engine';

/** Half-life in seconds of a remaining step, and of the speed after a throw. */
const STEP_HALF = 0.03;
const GLIDE_HALF = 0.13;
/** Smallest speed that starts a glide, and the speed at which it stops, in pixels a second. */
const [THROWN, SLOW] = [240, 16];

/** Smooths the steps of `ScaleDrag`, and lets a thrown map glide on. */
export class Glide extends Component {
  private _control = ref(ScaleDrag, '');
  /** Parent of the map, offset by the rest of its latest steps. */
  private _ground = ref(Node, 'ground');

  private _last: Point = { x: 0, y: 0 };
  private _lastScale = 0;
  private _speed: Point = { x: 0, y: 0 };
  private _isDragged = false;
  private _isGliding = false;

  override onLoad(): void {
    this._control.map.on('touch-start', this._stop, this, true);
  }

  override update(seconds: number): void {
    this._followFinger();
    if (this._isGliding) {
      this._glide(seconds);
    }
    this._soften(seconds);
  }

  private _stop(): void {
    this._isGliding = false;
  }

  private _followFinger(): void {
    const isDragged = this._control.state === InteractionStateEnum.DRAG;
    if (this._isDragged && !isDragged) {
      this._isGliding = Math.hypot(this._speed.x, this._speed.y) > THROWN;
    }
    this._isDragged = isDragged;
  }

  private _glide(seconds: number): void {
    const { map } = this._control;
    const { x, y } = this._speed;
    this._control.setMapPosi({ x: map.x + x * seconds, y: map.y + y * seconds });
    const rest = 0.5 ** (seconds / GLIDE_HALF);
    this._speed = { x: x * rest, y: y * rest };
    this._isGliding = Math.hypot(x, y) > SLOW;
  }

  private _soften(seconds: number): void {
    const { map } = this._control;
    const [x, y] = [map.x - this._last.x, map.y - this._last.y];
    this._last = map.position;
    if (map.scale !== this._lastScale) {
      this._lastScale = map.scale;
      this._ground.setPosition(0, 0);
      return;
    }
    const rest = 0.5 ** (seconds / STEP_HALF);
    const { _ground: ground } = this;
    if (x || y || ground.x || ground.y) {
      ground.setPosition(nearly((ground.x - x) * rest), nearly((ground.y - y) * rest));
    }
    if (this._isDragged && seconds > 0) {
      this._speed = {
        x: this._speed.x * rest + (x / seconds) * (1 - rest),
        y: this._speed.y * rest + (y / seconds) * (1 - rest),
      };
    }
  }
}

const nearly = (value: number) => (Math.abs(value) < 0.1 ? 0 : value);
