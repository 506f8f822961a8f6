import type { CommonDialogView, OnDialog } from '@/core/common/CommonDialogView';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';

/** Opens screens inside a dialog's frame. */
export class DialogUtil {
  /** An open dialog changes to the new screen. */
  static show(contentId: ViewModule, ...params: unknown[]): void {
    const dialog = UIManager.instance.getView<CommonDialogView>(ViewModule.COMMON_DIALOG_VIEW);
    if (dialog) {
      dialog.init(contentId, null, ...params);
    } else {
      DialogUtil.showDialogWithCb(contentId, null, ...params);
    }
  }

  static showDialogWithCb(
    contentId: ViewModule,
    callback: OnDialog | null = null,
    ...params: unknown[]
  ): void {
    open(ViewModule.COMMON_DIALOG_VIEW, contentId, callback, ...params);
  }

  static hide(): void {
    UIManager.instance.hide(ViewModule.COMMON_DIALOG_VIEW);
  }

  /** The same in the dialog of the warehouse. */
  static showSpecialDialog(
    contentId: ViewModule,
    callback: OnDialog | null = null,
    ...params: unknown[]
  ): void {
    open(ViewModule.WAREHOUSE_DIALOG_VIEW, contentId, callback, ...params);
  }
}

function open(dialog: ViewModule, ...params: unknown[]): void {
  UIManager.instance.show(dialog, null, null, ...params);
}
