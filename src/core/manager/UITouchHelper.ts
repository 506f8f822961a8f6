import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { type Node, type PointerInput, screen } from '@/engine';

/** Knows of every touch before the control under the finger hears of it. */
export class UITouchHelper {
  private static _instance: UITouchHelper | null = null;

  private _touched: Node | null = null;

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

  private _note({ target }: PointerInput): void {
    this.touched = target;
  }
}
