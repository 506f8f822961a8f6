import { Account } from '@/cache/account/Account';
import { PeerList } from '@/cache/connection/PeerList';

/** Whether a record names the player; names repeat across servers. */
export const isSelf = (one: { readonly name: string; readonly server_name: string }): boolean =>
  one.name === Account.get().role.accName && one.server_name === PeerList.get().serverName;
