/*
 * Opens a screen as the content of a dialog, either the common one or that of the warehouse.
 * `show` reuses a common dialog that is already there, while the other two openers go to the
 * `UIManager` every time. The type of the content's id decides which parameters must follow it.
 */
import type { OnDialog } from '@/core/common/CommonDialogView';
import { ViewModule } from '@/core/enum/ViewModule';
import type { ContentParamsOf } from '@/core/manager/Screens';
import { UIManager } from '@/core/manager/UIManager';

/** Opens screens inside a dialog's frame. */
export class DialogUtil {
  /** An open dialog changes to the new screen. */
  static show<V extends ViewModule>(contentId: V, ...params: ContentParamsOf<V>): void {
    const dialog = UIManager.instance.getView(ViewModule.COMMON_DIALOG_VIEW);
    if (dialog) {
      // The `null` takes the place of the callback, so that the screen's first parameter is not
      // mistaken for one.
      dialog.init(contentId, null, ...params);
    } else {
      DialogUtil.showDialogWithCb(contentId, null, ...params);
    }
  }

  static showDialogWithCb<V extends ViewModule>(
    contentId: V,
    callback: OnDialog | null = null,
    ...params: ContentParamsOf<V>
  ): void {
    UIManager.instance.open(ViewModule.COMMON_DIALOG_VIEW, contentId, callback, ...params);
  }

  static hide(): void {
    UIManager.instance.hide(ViewModule.COMMON_DIALOG_VIEW);
  }

  /** Shows a screen in the dialog of the warehouse. */
  static showSpecialDialog<V extends ViewModule>(
    contentId: V,
    callback: OnDialog | null = null,
    ...params: ContentParamsOf<V>
  ): void {
    UIManager.instance.open(ViewModule.WAREHOUSE_DIALOG_VIEW, contentId, callback, ...params);
  }
}
