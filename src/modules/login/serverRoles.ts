import { Account } from '@/cache/account/Account';
import { APPSTORE_LOGIN_TYPE } from '@/core/enum/TypeEnum';
import { SDKMgr } from '@/core/manager/SDKMgr';
import type { AccountRole, ServerEntry } from '@/login/channels/ChannelTypes';

/** Whether accounts have one login name for all servers. With the others each role can have its own. */
export function hasOneLoginName(): boolean {
  const { instance: sdk } = SDKMgr;
  return sdk.isDask() || sdk.isTW();
}

/**
 * Whether the account has a separate login name for each role, as the maker's App Store accounts
 * do.
 */
export function needsRoleLookUp(): boolean {
  return !hasOneLoginName() || Account.get().loginType === APPSTORE_LOGIN_TYPE.VEXA;
}

/** The account's roles on a server. */
export async function loadServerRoles(server: ServerEntry): Promise<AccountRole[]> {
  const answer = await Account.get().server.channelHandler.getServerRoles(server);
  return answer?.data ?? [];
}

/**
 * Takes the login name of the account's role on a server, or its own where it has none yet.
 * @param picked the login name of the role that the player has picked before
 */
export function takeLoginName(
  { id }: ServerEntry,
  roles: readonly AccountRole[],
  picked = '',
): void {
  const account = Account.get();
  // The login name may still be that of a role on another server.
  const ownName = account.username || account.loginname;
  const ownRoles = roles.filter(
    ({ server_id, user_name }) => server_id === String(id) && user_name === ownName,
  );
  const role = ownRoles.find(({ login_name }) => login_name === picked) ?? ownRoles[0];
  account.loginname = role?.login_name ?? ownName;
}
