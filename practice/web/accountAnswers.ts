import type { ServerEntry, WebAccount } from '@/login/channels/ChannelTypes';
import type { Account } from '../Accounts';
import { servers } from '../servers';

/** Account in the web services' format. One with a phone is named after its number. */
export function describeAccount(account: Account): WebAccount {
  const { name, mobile = name, uid, password, servers: last } = account;
  return { username: mobile, uid, password, servers: last };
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
