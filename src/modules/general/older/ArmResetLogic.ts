/*
 * Opens the reset view for a general and waits for the event that tells of its closing. Then this
 * node is hidden and the overview, which the caller has switched off, is shown again.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import type { Node } from '@/engine';

/** Leads from the older overview to the reset of a general's soldiers, and back. */
export class ArmResetLogic extends UIView {
  private _overview: Node | null = null;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.GENERAL_RESET_SOLDIER_CLOSE, this._goBack);
  }

  override init(generalId: number, overview: Node): void {
    this._overview = overview;
    const general = Account.get().role.general.getGeneralById(generalId);
    if (general) {
      UIManager.instance.open(ViewModule.GENERAL_SOLDIER_RESET_VIEW, general);
    } else {
      // Without a general no view opens and so none would close; the way back is taken at once.
      this._goBack();
    }
  }

  private _goBack(): void {
    this.node.active = false;
    // The overview may have been destroyed while the reset view was open.
    if (this._overview?.isValid) {
      this._overview.active = true;
    }
  }
}
