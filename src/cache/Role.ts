import { Login } from '@/login/Login';
import type { Protocol_S2C_AccountInfo } from '@/network/protocol/ProtocolAccount';
import { CDManager } from './CDManager';
import { Supremacy } from './Supremacy';

/** The player, with one model for each feature. */
export class Role {
  level = 1;
  accId = 0;
  accName = '';
  vipLevel = 0;
  account?: Protocol_S2C_AccountInfo;
  supremacy = new Supremacy();

  /** The login after a lost link is under way. */
  isRelogin = false;

  /** Makes every model anew, for another server. */
  resetVars(): void {
    CDManager.instance.clearCD();
    this.supremacy = new Supremacy();
  }

  clearFightLastRoleValue(): void {}

  /** Logs in again on a link that was lost. */
  reLogin(): void {
    this.isRelogin = true;
    Login.instance.loginServer();
  }
}
