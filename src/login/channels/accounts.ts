import { Account } from '@/cache/account/Account';
import { ServerRetStatusEnum } from '@/core/enum/ServerEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { md5Text } from '../md5Text';
import { StorageMgr } from '../StorageMgr';
import type { ChannelLoginRet, WebAccount, WebAnswer } from './ChannelTypes';

/** An account as logins outside the game's own screens are answered. */
export interface OutsideAccount extends Omit<WebAccount, 'uid' | 'servers'> {
  /** Servers of the account, each beginning with its id, the last one first. */
  servers?: (string | number)[][];
}

/** Converts the answer to a login for the waiting screen. */
export function readLogin({ status, info, data }: WebAnswer<WebAccount>): ChannelLoginRet {
  const result = { code: status, msg: info, data };
  if (status !== ServerRetStatusEnum.SUCCESS) {
    return result;
  }
  const { username, uid, servers } = accountIn(data);
  return { ...result, lastServers: servers, loginName: username, accountUniqueId: uid };
}

/** Converts the answer to a registration; the new account has no server yet. */
export function readRegistration(answer: WebAnswer<WebAccount>): ChannelLoginRet {
  const { data: _, ...result } = readLogin(answer);
  return result.code === ServerRetStatusEnum.SUCCESS ? { ...result, lastServers: [] } : result;
}

/** Waits for the answer to a login and keeps what the account needs next time. */
export async function finishLogin(
  request: Promise<WebAnswer<WebAccount>>,
  read = readLogin,
): Promise<ChannelLoginRet> {
  const answer = await request;
  const result = read(answer);
  if (result.code === ServerRetStatusEnum.SUCCESS) {
    keepPassword(answer.data?.password);
  }
  return result;
}

/** Pay pages and the next login ask for the digest of the password. */
export function keepPassword(password = ''): void {
  StorageMgr.instance.set('userPassword', md5Text(password));
}

/** Signs an account in without a record among the saved ones, and goes on to the start screen. */
export async function enterAccount(
  { username, servers }: OutsideAccount,
  uniqueId: string | number = username,
): Promise<void> {
  const account = Account.get();
  account.loginname = username;
  account.username = username;
  account.accountUniqueId = uniqueId;
  account.serverId = String(servers?.[0]?.[0] ?? account.serverId);
  StorageMgr.instance.set('loginName', username);
  StorageMgr.instance.set('username', username);
  StorageMgr.instance.set('accountUniqueId', uniqueId);
  // The start screen asks again for servers that are not known by then.
  await account.server.isFirstLogin().catch(() => {});
  UIManager.instance.show(ViewModule.MAIN_VIEW, ViewShowType.REPLACE_ALL);
}

function accountIn(data?: WebAccount): WebAccount {
  if (!data) {
    throw new Error('The web service gave no account');
  }
  return data;
}
