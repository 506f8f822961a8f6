import type { ServerEntry, WebAccount } from '@/login/channels/ChannelTypes';
import type { Account } from '../Accounts';
import { servers } from '../servers';

/** An account as the web APIs tell it to the client. */
export function describeAccount({ name, uid, password, servers: last }: Account): WebAccount {
  return { username: name, uid, password, servers: last };
}

/** An account for logins outside the game's own screens: each of the servers is a list with its id in front. */
export function describeOutside(account: Account) {
  return { ...describeAccount(account), servers: account.servers.map((id) => [id]) };
}

/** The game servers, which are all found at the address that the client has called. */
export function listServers(account: Account | undefined, host: string) {
  const { hostname, port } = new URL(`http://${host}`);
  const list = servers.map((server): Partial<ServerEntry> => {
    const player = account?.seats.find(({ serverId }) => serverId === server.id)?.player;
    return {
      ...server,
      address: hostname,
      port: Number(port) || 80,
      role_name: player?.name ?? '',
      role_level: player?.level ?? 0,
    };
  });
  return { servers: list, last_servers: account?.servers ?? [] };
}
