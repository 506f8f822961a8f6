import type { ServerEntry, WebAccount } from '@/login/channels/ChannelTypes';
import type { Account } from '../Accounts';
import { servers } from '../servers';

/** Account in the web services' format. */
export function describeAccount({ name, uid, password, servers: last }: Account): WebAccount {
  return { username: name, uid, password, servers: last };
}

/** Account for logins outside the game's own screens, with the id in front of each server. */
export function describeOutside(account: Account) {
  return { ...describeAccount(account), servers: account.servers.map((id) => [id]) };
}

/** Game servers, all at the address that the client has used. */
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
