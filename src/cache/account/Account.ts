import type { Role } from '@/cache/role/Role';
import type { APPSTORE_LOGIN_TYPE, LOGIN_TYPE } from '@/core/enum/TypeEnum';
import { StorageMgr } from '@/login/StorageMgr';
import { isMobileNumber } from '@/rules/mobileNumber';
import { handedIn } from '@/static_data/handedIn';
import type { ServerConfig } from './ServerConfig';

/** An account that has logged in on this device, for the next time. */
export interface AccountData {
  type: LOGIN_TYPE;
  uid: string;
  loginName: string;
  userName?: string | null;
  /** Password as the channel has saved it. */
  password: string;
  /** When it was saved, in milliseconds. */
  time: number;
  time2: string;
  /** Whose account it is, in the App Store editions. */
  appstore?: APPSTORE_LOGIN_TYPE;
}

export const LAST_SERVER_KEY = 'last_login_server';
const SAVED_KEY = 'saved_accounts';
const CURRENT_KEY = 'current_account';

/** The signed-in account, the server that it plays on, and with them the player's role. */
export class Account {
  /** Functions that create the models; `roleModels` sets them, since both depend on the account. */
  static makeRole: () => Role;
  static makeServer: () => ServerConfig;

  private static _account: Account | null = null;

  static get(): Account {
    Account._account ??= new Account();
    return Account._account;
  }

  readonly role = Account.makeRole();
  readonly server = Account.makeServer();

  /** The name under which the game server knows the account. */
  loginname = '';
  /** The name at the channel; one such account may have several login names on a server. */
  username = '';
  accountUniqueId: string | number = '';
  serverId = '';
  /** The anti-addiction flag. */
  fcm = 0;
  /** The host of the game server. */
  reportAddr = '';
  /** The name that the server proposes for a new role. */
  randName = '';
  /** The role entered last; a lost link leads back to it. */
  lastLoginRoleName = '';
  /** Whose account it is, in the App Store editions. */
  loginType?: APPSTORE_LOGIN_TYPE;
  /** The App Store's web service wants some buttons of the top bar hidden. */
  isAppStoreSwitch = false;
  /** False skips the next automatic login, after the player has left an account. */
  needAutoLogin = true;
  /** The user's id and password at a channel firm, for its orders. */
  guid = '';
  password = '';

  get isMobile(): boolean {
    return isMobileNumber(this.loginname);
  }

  /** The player leaves the account: the next login starts from nothing. */
  forgetLogin(): void {
    for (const key of ['accountUniqueId', 'loginName', 'username', LAST_SERVER_KEY]) {
      StorageMgr.instance.rm(key);
    }
  }

  // Saved accounts

  getLoginAccountList(): AccountData[] {
    return StorageMgr.instance.get<AccountData[]>(SAVED_KEY) ?? [];
  }

  getCurAccountData(): AccountData | null {
    return StorageMgr.instance.get<AccountData>(CURRENT_KEY);
  }

  /** Saves an account in place of its earlier record; the latest is the first of the list. */
  saveAccountData(uid: string, data: AccountData): void {
    const others = this._othersThan(uid);
    StorageMgr.instance.set(SAVED_KEY, [{ ...data, uid }, ...others]);
  }

  saveCurAccountData(data: AccountData): void {
    StorageMgr.instance.set(CURRENT_KEY, data);
  }

  removeAccountData(uid: string): void {
    StorageMgr.instance.set(SAVED_KEY, this._othersThan(uid));
    if (this.getCurAccountData()?.uid === uid) {
      StorageMgr.instance.rm(CURRENT_KEY);
    }
  }

  private _othersThan(uid: string): AccountData[] {
    return this.getLoginAccountList().filter((account) => account.uid !== uid);
  }
}

handedIn.player = () => Account.get().role;
