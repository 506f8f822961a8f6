/*
 * Checks the phone, code and password fields, then asks the channel to register the number and
 * hands the pending request to logIn. Both groups of fields sit on the view's own node and are
 * read afresh at each tap.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { LOGIN_TYPE } from '@/core/enum/TypeEnum';
import { Node, ref, sendPasswordForm } from '@/engine';
import { warn } from '@/utils/warn';
import { logIn } from './askWeb';
import { NewPasswordFields } from './NewPasswordFields';
import { NodeAgreement } from './NodeAgreement';
import { PhoneFields } from './PhoneFields';
import { TouchGap } from './TouchGap';

/** Makes an account for a phone number, and logs in with it. */
export class RegisterView extends UIView {
  private _phone = ref(PhoneFields, '.');
  private _passwords = ref(NewPasswordFields, '.');
  private _agreement = ref(NodeAgreement, 'container/NodeAgreement');
  private _btnRegister = ref(Node);

  private readonly _touchGapMap = new TouchGap();

  async onRegister(): Promise<void> {
    const { mobile, code } = this._phone;
    const { password } = this._passwords;
    // The phone's fault comes first, so one tap gives one message. Below, the touch gap is asked
    // last: a tap that it accepts counts for five seconds and must not be spent on an unticked
    // agreement.
    const fault = this._phone.fault || this._passwords.fault;
    if (fault) {
      warn(fault);
    } else if (
      this._agreement.checkAgreement() &&
      this._touchGapMap.accepts(this._btnRegister, mobile, code, password)
    ) {
      sendPasswordForm(mobile);
      const { channelHandler } = Account.get().server;
      const request = channelHandler.register?.(mobile, password, code) ?? null;
      await logIn(this, request, LOGIN_TYPE.PHONE);
    }
  }
}
