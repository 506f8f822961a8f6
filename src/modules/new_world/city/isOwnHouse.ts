import { Account } from '@/cache/account/Account';
import { PeerList } from '@/cache/connection/PeerList';
import type { NationalWarCityMember } from '@/network/protocol/ProtocolNewWorld';

/** Names repeat among the servers that meet in the new world. */
export const isOwnHouse = ({
  name,
  server_id,
}: Pick<NationalWarCityMember, 'name' | 'server_id'>): boolean =>
  name === Account.get().role.accName && server_id === PeerList.get().serverId;
