import { Account } from '@/cache/account/Account';
import { PeerList } from '@/cache/connection/PeerList';
import type { NpcMutiBattlePlayerInfo } from '@/network/protocol/ProtocolMutiBattle';

export type Member = Pick<NpcMutiBattlePlayerInfo, 'name' | 'server_id'>;

/** Two servers may know the same name. */
export const isSame = (one: Member | null, other: Member | null): boolean =>
  one !== null && one.name === other?.name && one.server_id === other.server_id;

export const isPlayer = (member: Member): boolean =>
  member.name === Account.get().role.accName && PeerList.get().isLocal(member.server_id);
