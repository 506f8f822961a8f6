import { Account } from '@/cache/account/Account';
import { keys } from '@/config/settings';
import { VexaSDKConfig } from '@/core/config/VexaSDKConfig';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { md5Text } from '../md5Text';
import { readLogin, readRegistration } from './accounts';
import type { AccountRole, ChannelLoginRet, ServerEntry, WebAnswer } from './ChannelTypes';
import { MakerAccounts } from './MakerAccounts';
import { findMakerRoles } from './makerRoles';
import { readSdkResult, showLoginFailure } from './sdkResults';
import { get, now, signed, whenAnswered } from './webForms';

/** The maker's editions in the stores for Android, whose apps log players in and take their money. */
export class VexaPlatform extends MakerAccounts {
  protected get _source() {
    const { instance: sdk } = SDKMgr;
    return { flag: `${sdk.getServerFlag()},android`, agent: sdk.getPlatform() };
  }

  /** The stores do not tell capital letters apart. */
  override getServerRoles(server: ServerEntry): Promise<WebAnswer<AccountRole[]>> {
    return findMakerRoles(Account.get().username.toLowerCase(), server);
  }

  getPayUrl(): string {
    return '';
  }

  override register(mobile: string, psw: string, code: string): Promise<ChannelLoginRet> {
    return whenAnswered(this._register(mobile, psw, code).then(readRegistration));
  }

  login(username: string, passwd: string): Promise<ChannelLoginRet> {
    return whenAnswered(this._login(username, md5Text(passwd)).then(readLogin));
  }

  /** The login screen finds out by itself that the app has logged the player in. */
  override sdkLoginResult(data: string): void {
    showLoginFailure(readSdkResult(data));
  }

  override async checkThirdUser(): Promise<void> {
    const name = SDKMgr.instance.getLoginName();
    const password = name + keys.thirdUser;
    const time = now();
    const form = { time, username: name, password, agent: SDKMgr.instance.getPlatform() };
    const { status } = await whenAnswered(
      get(VexaSDKConfig.CHECK_THIRD_USER, signed(form, 'username password time')),
    );
    console.log('checkThirdUser', status);
  }
}
