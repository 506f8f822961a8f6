import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { clock, distance, type Node, type Point, type PointerInput, screen } from '@/engine';

/** Largest time and distance between the two taps of a double tap. */
const DOUBLE_TAP = { seconds: 0.35, distance: 40 };

/** Knows of every touch before the control under the finger hears of it. */
export class UITouchHelper {
  private static _instance: UITouchHelper | null = null;

  private _touched: Node | null = null;
  /** The control that was touched last, for as long as it exists. */
  private _last: Node | null = null;
  private _place: Point = { x: 0, y: 0 };
  private _time = Number.NEGATIVE_INFINITY;
  private _closedAt = Number.NEGATIVE_INFINITY;
  private _deedAt = Number.NEGATIVE_INFINITY;
  private _askedAt = Number.NEGATIVE_INFINITY;

  static get instance(): UITouchHelper {
    UITouchHelper._instance ??= new UITouchHelper();
    return UITouchHelper._instance;
  }

  /** The control whose touch is being handled, or which has asked the question that the touch answers. */
  get touched(): Node | null {
    return this._touched?.isValid ? this._touched : null;
  }
  set touched(control: Node | null) {
    this._touched = control;
    // Runs after all handlers of the touch.
    queueMicrotask(() => {
      this._touched = null;
    });
  }

  /** Last place of a finger, if it is recent enough. */
  placeWithin(seconds: number): Point | null {
    return clock.now - this._time < seconds * 1000 ? this._place : null;
  }

  /** A second quick tap on what closed a screen must not reach the screen below it. */
  noteClosed(): void {
    this._closedAt = clock.now;
    this._askedAt = Number.NEGATIVE_INFINITY;
  }

  /** A screen has opened. Taps from now on mean it, but no question is answered before it has been seen. */
  noteOpened(isQuestion: boolean): void {
    this._closedAt = Number.NEGATIVE_INFINITY;
    if (isQuestion) {
      this._askedAt = clock.now;
    }
  }

  /** The last tap spends, claims or fights. */
  noteDeed(): void {
    this._deedAt = clock.now;
  }

  init(): void {
    const root = screen.root.find('Canvas/UIRoot');
    root?.on('touch-start', this._touchStart, this, true);
    root?.on('touch-end', this._note, this, true);
  }

  /** Tells everyone that a touch has begun somewhere. */
  _touchStart(event: PointerInput): void {
    if (this._isRepeated(event)) {
      event.stopPropagation();
      screen.input.takeOver(event.touch.id, event.currentTarget);
      return;
    }
    this._note(event);
    EventCenter.instance.emit(EventEnum.ROOT_TOUCH_START, event);
  }

  /**
   * Whether a tap repeats the last one: then it means neither what lies below the same control, nor another one that has
   * been shown in its place, nor a question over it.
   */
  private _isRepeated({ target, location }: PointerInput): boolean {
    const hasGone = !this._last?.activeInScene && isJustNow(this._closedAt);
    const hasAsked = this._askedAt >= this._time && isJustNow(this._time);
    return (
      (hasGone || hasAsked || this._hasReplaced(target)) &&
      distance(location, this._place) < DOUBLE_TAP.distance
    );
  }

  /** Whether a control lies where another one has asked for a deed and been hidden. Rows of a list are named alike. */
  private _hasReplaced({ name }: Node): boolean {
    const { _last: last, _time: time } = this;
    const isHidden = last?.isValid && !last.activeInScene && last.name !== name;
    return isHidden === true && this._deedAt >= time && isJustNow(time);
  }

  private _note({ target, location }: PointerInput): void {
    this._place = location;
    this._time = clock.now;
    this.touched = target;
    this._last = target;
  }
}

const isJustNow = (time: number): boolean => clock.now - time < DOUBLE_TAP.seconds * 1000;
