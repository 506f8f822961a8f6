/*
 * Pairs the request ids of the local competition with those of the cross-server one.
 * `CompetitionMsg` hands a pair to its sending methods, which pick one id by the model's
 * `isLocal`, so its callers need not know which competition is running. Requests that exist only
 * once are sent by their id and have no entry here.
 */
import { Protocol, type RequestId } from '@/network/protocol/Protocol';

/** A request to the competition of this server, and to the one of several. */
export type CompetitionRequest<Message = unknown> = readonly [
  local: RequestId<Message>,
  cross: RequestId<Message>,
];

/**
 * The local id comes first in each pair; the senders take them by position, and swapped ids of the
 * same message type would go unnoticed by the compiler. `as const` keeps the pairs as tuples with
 * their exact id types, from which the values of a request are checked.
 */
export const COMPETITION_REQUESTS = {
  players: [
    Protocol.C_2_S_COMPETITION_GET_32FIGHT_PAIR,
    Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_32FIGHT_PAIR,
  ],
  battles: [
    Protocol.C_2_S_COMPETITION_GET_BATTLE_RECORD,
    Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_BATTLE_RECORD,
  ],
  ownPair: [
    Protocol.C_2_S_COMPETITION_GET_FIGHT_PAIR,
    Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_FIGHT_PAIR,
  ],
  cheerPair: [
    Protocol.C_2_S_COMPETITION_GET_CHEER_PAIR,
    Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_CHEER_PAIR,
  ],
  otherPair: [
    Protocol.C_2_S_COMPETITION_CHANGE_FIGHT_PAIR,
    Protocol.C_2_S_CROSS_SERVER_COMPETITION_CHANGE_FIGHT_PAIR,
  ],
  cheer: [Protocol.C_2_S_COMPETITION_CHEER, Protocol.C_2_S_CROSS_SERVER_COMPETITION_CHEER],
  signUpNumbers: [
    Protocol.C_2_S_COMPETITION_GET_SIGNUP_NUM,
    Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_SIGNUP_NUM,
  ],
  cheers: [
    Protocol.C_2_S_COMPETITION_GET_CHEER_HISTORY,
    Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_CHEER_HISTORY,
  ],
  rob: [
    Protocol.C_2_S_COMPETITION_ROB_ATTACK_SIDE,
    Protocol.C_2_S_CROSS_SERVER_COMPETITION_ROB_ATTACK_SIDE,
  ],
  save: [Protocol.C_2_S_COMPETITION_SAVE, Protocol.C_2_S_CROSS_SERVER_COMPETITION_SAVE],
  ownFights: [
    Protocol.C_2_S_COMPETITION_GET_SELF_FIGHT_HISTORY,
    Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_SELF_FIGHT_HISTORY,
  ],
  heroes: [
    Protocol.C_2_S_COMPETITION_CHALLENGE_16FIGHTID,
    Protocol.C_2_S_CROSS_SERVER_COMPETITION_CHALLENGE_16FIGHTID,
  ],
  hero: [
    Protocol.C_2_S_COMPETITION_CHALLENGE_16FIGHTINFO,
    Protocol.C_2_S_CROSS_SERVER_COMPETITION_CHALLENGE_16FIGHTINFO,
  ],
  challenge: [
    Protocol.C_2_S_COMPETITION_CHALLENGE_16FIGHT,
    Protocol.C_2_S_CROSS_SERVER_COMPETITION_CHALLENGE_16FIGHT,
  ],
} as const;
