import { PeerList } from '@/cache/connection/PeerList';
import { Account } from './Account';

/** Whether a record means the player. Both names and accounts repeat across servers. */
export function isPlayer(nameOrAccount: string | number, server: string): boolean {
  const { accId, accName } = Account.get().role;
  const isNamed = nameOrAccount === accId || nameOrAccount === accName;
  return isNamed && PeerList.get().isLocal(server);
}
