import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { type PointerInput, screen } from '@/engine';

/** Tells everyone that a touch has begun somewhere, before the control under the finger hears of it. */
export class UITouchHelper {
  private static _instance: UITouchHelper | null = null;

  static get instance(): UITouchHelper {
    UITouchHelper._instance ??= new UITouchHelper();
    return UITouchHelper._instance;
  }

  init(): void {
    screen.root.find('Canvas/UIRoot')?.on('touch-start', this._touchStart, this, true);
  }

  _touchStart(event: PointerInput): void {
    EventCenter.instance.emit(EventEnum.ROOT_TOUCH_START, event);
  }
}
