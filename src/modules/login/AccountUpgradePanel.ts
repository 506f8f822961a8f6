/*
 * Checks the phone number and code, sends them to the channel and closes the account view on
 * success. The fields find their own faults, and the panel decides whether to warn or to send.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { ServerRetStatusEnum } from '@/core/enum/ServerEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Node, ref } from '@/engine';
import { warn } from '@/utils/warn';
import { askWeb } from './askWeb';
import { PhoneFields } from './PhoneFields';
import { TouchGap } from './TouchGap';

/** Binds the account to a phone number. */
export class AccountUpgradePanel extends UIView {
  private _phone = ref(PhoneFields, '.');
  private _btnSure = ref(Node);

  private readonly _touchGapMap = new TouchGap();

  async onSure(): Promise<void> {
    const { mobile, code, fault } = this._phone;
    // A fault is reported at every touch; the gap holds back just the requests, judged by button,
    // number and code.
    if (fault) {
      warn(fault);
    } else if (this._touchGapMap.accepts(this._btnSure, mobile, code)) {
      const answer = await askWeb(
        this,
        Account.get().server.getChannel.updateAccount(mobile, code),
      );
      // Without a successful answer the view stays open with its fields.
      if (answer?.status === ServerRetStatusEnum.SUCCESS) {
        UIManager.instance.hide(ViewModule.ROLE_ATTR_ACCOUNT_VIEW);
      }
    }
  }
}
