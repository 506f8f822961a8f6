import { Account } from '@/cache/account/Account';
import { CdItem } from '@/core/common/CdItem';
import { ServerRetStatusEnum } from '@/core/enum/ServerEnum';
import { Component, EditBox, ref } from '@/engine';
import { isMobileNumber } from '@/rules/mobileNumber';
import { getText } from '@/utils/getText';
import { warn, warnOf } from '@/utils/warn';
import { askWeb } from './askWeb';

/** Fields for a phone number and the code that is sent to it; they lie below the node of the component. */
export class PhoneFields extends Component {
  private _editboxAccount = ref(EditBox);
  private _editboxSMS = ref(EditBox);
  private _btnGetSMS = ref(CdItem);

  get mobile(): string {
    return this._editboxAccount.text;
  }

  get code(): string {
    return this._editboxSMS.text;
  }

  /** First fault in the fields, as the key of a text. */
  get fault(): string {
    return this._numberFault || (this.code ? '' : 'register.lbl.tips1');
  }

  onGetSMS(): void {
    const fault = this._numberFault;
    if (fault) {
      warn(fault);
    } else {
      sendSmsCode(this, this.mobile, this._btnGetSMS);
    }
  }

  private get _numberFault(): string {
    if (!this.mobile) {
      return 'login.phone.empty';
    }
    return isMobileNumber(this.mobile) ? '' : 'login.phone.wrong';
  }
}

/** Has a code sent to a phone. The button rests meanwhile. */
export async function sendSmsCode(
  screen: Component,
  mobile: string,
  button: CdItem,
): Promise<void> {
  const request = Account.get().server.channelHandler.getSmsCode?.(mobile);
  button.startCD();
  const answer = await askWeb(screen, request);
  if (answer) {
    const isSent = answer.status === ServerRetStatusEnum.SUCCESS;
    warnOf(String((isSent ? answer.data : answer.info) || getText('login.sms.sent')));
  }
}
