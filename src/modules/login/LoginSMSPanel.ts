/*
 * Checks the phone fields, then the agreement, then the gap between taps, and only then asks the
 * channel to log in. A tap refused by an earlier check never reaches `accepts`, nor does it send a
 * request.
 */
import { Account } from '@/cache/account/Account';
import { LOGIN_TYPE } from '@/core/enum/TypeEnum';
import { Node, ref } from '@/engine';
import { warn } from '@/utils/warn';
import { logIn } from './askWeb';
import { LoginPanel } from './LoginPanel';
import { PhoneFields } from './PhoneFields';

/** Logs in by a code that is sent to the player's phone. */
export class LoginSMSPanel extends LoginPanel {
  private _phone = ref(PhoneFields, '.');
  private _btnLogin = ref(Node);

  async onLogin(): Promise<void> {
    const { mobile, code, fault } = this._phone;
    if (fault) {
      warn(fault);
    } else if (
      this._layoutAgreement.checkAgreement() &&
      this._touchGapMap.accepts(this._btnLogin, mobile, code)
    ) {
      const { channelHandler } = Account.get().server;
      await logIn(this, channelHandler.loginBySMS(mobile, code), LOGIN_TYPE.PHONE);
    }
  }
}
