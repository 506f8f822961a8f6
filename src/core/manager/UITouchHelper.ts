import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { clock, type Node, type Point, type PointerInput, screen } from '@/engine';

/** Knows of every touch before the control under the finger hears of it. */
export class UITouchHelper {
  private static _instance: UITouchHelper | null = null;

  private _touched: Node | null = null;
  private _place: Point = { x: 0, y: 0 };
  private _time = Number.NEGATIVE_INFINITY;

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
    // All handlers of a touch run before anything else does.
    queueMicrotask(() => {
      this._touched = null;
    });
  }

  /** Where a finger last was, if that is no longer ago than so many seconds. */
  placeWithin(seconds: number): Point | null {
    return clock.now - this._time < seconds * 1000 ? this._place : null;
  }

  init(): void {
    const root = screen.root.find('Canvas/UIRoot');
    root?.on('touch-start', this._touchStart, this, true);
    root?.on('touch-end', this._note, this, true);
  }

  /** Tells everyone that a touch has begun somewhere. */
  _touchStart(event: PointerInput): void {
    this._note(event);
    EventCenter.instance.emit(EventEnum.ROOT_TOUCH_START, event);
  }

  private _note({ target, location }: PointerInput): void {
    this._place = location;
    this._time = clock.now;
    this.touched = target;
  }
}
