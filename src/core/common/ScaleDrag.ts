import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { InteractionStateEnum } from '@/core/enum/GameEnum';
import { clock, distance, Node, type Point, type PointerInput, ref, screen, tween } from '@/engine';
import { UIItem } from './UIItem';

/** Milliseconds after the latest finger in which two fingers do not zoom yet. */
const PINCH_DELAY = 150;
/** The distances from which on a finger drags, and two fingers zoom. */
const DRAG_STEP = 10;
const PINCH_STEP = 5;
/** Share of a pinch that changes the scale. */
const PINCH_RATE = 0.8;

/** Lets the player move a large map with a finger, and zoom it with two or the wheel. It always fills the window. */
export class ScaleDrag extends UIItem {
  map = ref(Node, 'map');
  isDrag = true;
  /** Whether two fingers zoom; the wheel always does. */
  isScale = true;
  /** Initial scale; 1 shows the pictures in their own size. */
  defaultScale = 1;
  maxScale = 2;
  incareaseRate = 100;

  private _minScale = 1;
  /** The smallest scale at which the map fills the window; 0 before `init`. */
  private _covering = 0;
  private _state = InteractionStateEnum.NORMAL;
  /** Fingers that started on the map. */
  private readonly _fingers = new Set<number>();
  private _originTouchTime = 0;
  /** Between the two fingers at the last step of a zoom. */
  private _scaleDistance = 0;
  private _isScaleOrDrag = false;
  private _dragOriginPoint: Point = { x: 0, y: 0 };

  /**
   * State of the touch. A building that is touched while the map moves receives the end of the
   * touch before the map does, and uses this to ignore it.
   */
  get state(): InteractionStateEnum {
    return this._state;
  }

  /** Smallest scale, at which the map still fills the window. */
  get minScale(): number {
    return Math.max(this._minScale, this._covering);
  }
  set minScale(value: number) {
    this._minScale = value;
  }

  /** Fits the map to the window. To be called once its pictures have given it its size. */
  override init(): void {
    this._measure();
    this.defaultScale = this._clampScale(
      this.defaultScale < this._covering ? this.minScale : this.defaultScale,
    );
    this.map.scale = this.defaultScale;
  }

  override start(): void {
    const { map } = this;
    screen.onResize(this._refit);
    map.on('touch-start', this._startTouch, this);
    map.on('touch-move', this._moveTouch, this);
    map.on('touch-end', this._endTouch, this);
    map.on('touch-cancel', this._cancelTouch, this);
    map.on('mouse-wheel', this._mouseWheel, this);
  }

  override onDestroy(): void {
    const { map } = this;
    screen.offResize(this._refit);
    map.off('touch-start', this._startTouch, this);
    map.off('touch-move', this._moveTouch, this);
    map.off('touch-end', this._endTouch, this);
    map.off('touch-cancel', this._cancelTouch, this);
    map.off('mouse-wheel', this._mouseWheel, this);
  }

  // Moving by code

  /** Moves the map as far as it is from one point of the screen to another. */
  moveToTarget(
    src: Point,
    target: Point,
    anim_time = 0,
    anim_callback?: (() => void) | null,
  ): void {
    const { map } = this;
    const place = this._clamp({ x: map.x + src.x - target.x, y: map.y + src.y - target.y });
    if (anim_time <= 0) {
      this._moveMap(place);
      return;
    }
    tween(map)
      .to(anim_time, place)
      .call(() => {
        anim_callback?.();
        this._tellPlace(place);
      })
      .start();
  }

  setMapPosi(posi: Point): void {
    this.map.position = this._clamp(posi);
  }

  // Fingers and wheel

  private _startTouch(event: PointerInput): void {
    if (!this.isDrag && !this.isScale) {
      return;
    }
    const { touches, location } = event;
    this._forgetFinger(event);
    this._fingers.add(event.touch.id);
    console.log('_startTouch--->', touches.length);
    console.log('_startTouch--->', location.x, location.y);
    this._dragOriginPoint = location;
    this._originTouchTime = clock.now;
    this._isScaleOrDrag = true;
  }

  private _moveTouch(event: PointerInput): void {
    const { touches, location } = event;
    console.log('_moveTouch--->', touches.length);
    if (!this._isScaleOrDrag) {
      return;
    }
    if (touches.length > 1) {
      if (this.isScale && this._can(InteractionStateEnum.SCALE) && this._isPinchTime) {
        this._state = InteractionStateEnum.SCALE;
        this._pinch(touches[0].location, touches[1].location);
      }
      return;
    }
    const isFar = distance(location, this._dragOriginPoint) >= DRAG_STEP;
    if (this.isDrag && isFar && this._can(InteractionStateEnum.DRAG)) {
      this._scaleDistance = 0;
      this._state = InteractionStateEnum.DRAG;
      this._drag(event);
    }
  }

  /** A gesture does not change into the other one while a finger is down. */
  private _can(gesture: InteractionStateEnum): boolean {
    return this._state === InteractionStateEnum.NORMAL || this._state === gesture;
  }

  private get _isPinchTime(): boolean {
    return clock.now - this._originTouchTime > PINCH_DELAY;
  }

  private _drag({ location, delta }: PointerInput): void {
    if (Math.hypot(delta.x, delta.y) <= 1) {
      return;
    }
    const { map, _dragOriginPoint: origin } = this;
    this._dragOriginPoint = location;
    this._moveMap(
      this._clamp({ x: map.x + location.x - origin.x, y: map.y + location.y - origin.y }),
    );
  }

  private _pinch(first: Point, second: Point): void {
    const apart = distance(first, second);
    const last = this._scaleDistance;
    if (last === 0) {
      this._scaleDistance = apart;
      return;
    }
    if (Math.abs(apart - last) <= PINCH_STEP) {
      return;
    }
    this._scaleDistance = apart;
    this._zoom(this.map.scale + ((apart - last) / last) * PINCH_RATE, {
      x: (first.x + second.x) / 2,
      y: (first.y + second.y) / 2,
    });
  }

  private _mouseWheel({ wheel, location }: PointerInput): void {
    this._zoom(this.map.scale + wheel / (5 * this.incareaseRate), location);
  }

  private _endTouch(event: PointerInput): void {
    console.log('_endTouch--->', event.touches.length);
    this._letGo(event);
  }

  private _cancelTouch(event: PointerInput): void {
    console.log('_cancelTouch--->', event.touches.length);
    this._letGo(event);
  }

  private _letGo(event: PointerInput): void {
    this._scaleDistance = 0;
    this._isScaleOrDrag = false;
    this._forgetFinger(event);
  }

  /**
   * Forgets a finger. The gesture ends with the last one, so that the end of a pinch taps nothing.
   */
  private _forgetFinger({ touch, touches }: PointerInput): void {
    this._fingers.delete(touch.id);
    if (!touches.some(({ id }) => this._fingers.has(id))) {
      this._fingers.clear();
      this._state = InteractionStateEnum.NORMAL;
    }
  }

  // The place of the map

  private _measure(): void {
    const { map } = this;
    const { width, height } = screen.visibleSize;
    this._covering = Math.max(width / map.width, height / map.height);
  }

  /** The window has another size: the map still fills it. */
  private readonly _refit = (): void => {
    if (this._covering > 0) {
      this._measure();
      this.map.scale = this._clampScale(this.map.scale);
      this.setMapPosi(this.map.position);
    }
  };

  private _moveMap(place: Point): void {
    this.map.position = place;
    this._tellPlace(place);
  }

  private _tellPlace(place: Point): void {
    EventCenter.instance.emit(EventEnum.SCALE_DRAG_DELTA, { data: place });
  }

  private _zoom(scale: number, point: Point): void {
    const { map } = this;
    const newScale = this._clampScale(scale);
    const growth = newScale - map.scale;
    const pivot = map.parent?.toLocal(point) ?? point;
    map.scale = newScale;
    map.position = this._clamp({ x: map.x - pivot.x * growth, y: map.y - pivot.y * growth });
  }

  /** A small map may have to be larger than `maxScale` to fill the window. */
  private _clampScale(scale: number): number {
    const { minScale, maxScale } = this;
    const [least, most] = [Math.min(minScale, maxScale), Math.max(minScale, maxScale)];
    return Math.max(least, Math.min(scale, most));
  }

  private _clamp({ x, y }: Point): Point {
    const { anchorX, anchorY, box } = this.map;
    const { width, height } = screen.visibleSize;
    return {
      x: closeGap(x, box.width, anchorX, width),
      y: closeGap(y, box.height, anchorY, height),
    };
  }
}

/** Moves a map along one axis so that it leaves no gap in the window; if it is too small, none at the low end. */
function closeGap(at: number, size: number, anchor: number, window: number): number {
  const low = size * anchor - at - window / 2;
  if (low < 0) {
    return at + low;
  }
  const high = size * (1 - anchor) + at - window / 2;
  return high < 0 ? at - high : at;
}
