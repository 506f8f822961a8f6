import { UIView } from '@/core/common/UIView';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { Button, ref } from '@/engine';
import { LoginAccountType } from '@/login/LoginAccountType';
import { StaticData } from '@/static_data/StaticData';
import { CCUtil } from '@/utils/CCUtil';
import { showAccountLogin } from './loginScreens';

/** Id of the text for a login with a password. */
const BY_PASSWORD = 16522;

/** Offers all ways to log in to somebody who has never done so on this device. */
export class LoginFirstView extends UIView {
  private _btnLoginByPhone = ref(Button);

  override onLoad(): void {
    super.onLoad();
    // Accounts of the regional edition have passwords only.
    if (SDKMgr.instance.isTW()) {
      CCUtil.btnName(this._btnLoginByPhone, StaticData.instance.preLoaded.getLangById(BY_PASSWORD));
    }
  }

  onPhone(): void {
    showAccountLogin(LoginAccountType.SMS);
  }
}
