import { UIView } from '@/core/common/UIView';
import { LoginAccountType } from '@/login/LoginAccountType';
import { showAccountLogin } from './loginScreens';

/** Offers all ways to log in to somebody who has never done so on this device. */
export class LoginFirstView extends UIView {
  onPhone(): void {
    showAccountLogin(LoginAccountType.SMS);
  }
}
