/*
 * Maps each arena operation to a pair of protocol ids. A caller picks the operation by key and the
 * server kind by position: index 0 for the own server, index 1 for the shared one. ArenaRequest
 * gives both ids the same message type, so code that handles a reply need not know which was sent.
 */
import { Protocol, type RequestId } from '@/network/protocol/Protocol';

/** A request to the arena of the own server, and to the one that several servers share. */
export type ArenaRequest<Message = unknown> = readonly [
  local: RequestId<Message>,
  cross: RequestId<Message>,
];

/**
 * Keep the own server's id first in each pair. "as const" makes the entries fixed pairs; plain
 * arrays would not fit ArenaRequest.
 */
export const ARENA_REQUESTS = {
  config: [Protocol.C_2_S_ATHLETICS_GET_CONFIG, Protocol.C_2_S_CROSS_SERVER_ATHLETICS_GET_CONFIG],
  enter: [Protocol.C_2_S_ENTER_ATHLETICS, Protocol.C_2_S_ENTER_CROSS_SERVER_ATHLETICS],
  viewReward: [
    Protocol.C_2_S_ATHLETICS_VIEW_REWARD,
    Protocol.C_2_S_CROSS_SERVER_ATHLETICS_VIEW_REWARD,
  ],
  drawReward: [
    Protocol.C_2_S_ATHLETICS_DRAW_REWARD,
    Protocol.C_2_S_CROSS_SERVER_ATHLETICS_DRAW_REWARD,
  ],
  serverTime: [
    Protocol.C_2_S_ATHLETICS_GET_SERVER_TIME,
    Protocol.C_2_S_CROSS_SERVER_ATHLETICS_GET_SERVER_TIME,
  ],
  changePlayer: [
    Protocol.C_2_S_ATHLETICS_CHANGE_PLAYER,
    Protocol.C_2_S_CROSS_SERVER_ATHLETICS_CHANGE_PLAYER,
  ],
  challenge: [
    Protocol.C_2_S_ATHLETICS_CHALLENGE_PLAYER,
    Protocol.C_2_S_CROSS_SERVER_ATHLETICS_CHALLENGE_PLAYER,
  ],
  coolDown: [Protocol.C_2_S_ATHLETICS_COOL_DOWN, Protocol.C_2_S_CROSS_SERVER_ATHLETICS_COOL_DOWN],
  buyTimes: [Protocol.C_2_S_ATHLETICS_BUY_TIMES, Protocol.C_2_S_CROSS_SERVER_ATHLETICS_BUY_TIMES],
  save: [Protocol.C_2_S_ATHLETICS_SAVE, Protocol.C_2_S_CROSS_SERVER_ATHLETICS_SAVE],
  rank: [Protocol.C_2_S_LOAD_ATHLETICS_RANK, Protocol.C_2_S_LOAD_CROSS_SERVER_ATHLETICS_RANK],
  player: [
    Protocol.C_2_S_ATHLETICS_LOAD_RANK_PLAYER_INFO,
    Protocol.C_2_S_CROSS_SERVER_ATHLETICS_LOAD_RANK_PLAYER_INFO,
  ],
} as const;
