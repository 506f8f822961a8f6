import { Account } from '@/cache/account/Account';
import { PeerList } from '@/cache/connection/PeerList';
import type { NationalWarCityMember } from '@/network/protocol/ProtocolNewWorld';

/** Whether a record names the player; names repeat across servers. */
export const isOwnHouse = ({
  name,
  server_id,
}: Pick<NationalWarCityMember, 'name' | 'server_id'>): boolean =>
  name === Account.get().role.accName && server_id === PeerList.get().serverId;
