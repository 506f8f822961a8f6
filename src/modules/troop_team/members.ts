import type { NpcMutiBattlePlayerInfo } from '@/network/protocol/ProtocolMutiBattle';

export type Member = Pick<NpcMutiBattlePlayerInfo, 'name' | 'server_id'>;

/** Two servers may know the same name. */
export const isSame = (one: Member | null, other: Member | null): boolean =>
  one !== null && one.name === other?.name && one.server_id === other.server_id;
