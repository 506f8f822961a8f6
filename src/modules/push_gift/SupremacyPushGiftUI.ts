/*
 * Limits the gift window to gifts of the type RULE and gives it the place of its menu button,
 * which is undefined while there is no menu view.
 */
import { PUSH_GIFT_TYPE } from '@/core/enum/ActivityEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import type { Point } from '@/engine';
import { PushGiftUI } from './PushGiftUI';

/** The gifts that a stage of supremacy has brought. */
export class SupremacyPushGiftUI extends PushGiftUI {
  protected override _curGiftType = PUSH_GIFT_TYPE.RULE;

  protected override get _menuPlace(): Point | undefined {
    return UIManager.instance.getView(ViewModule.MENU_VIEW)?.rulePushGiftWorldPos;
  }
}
