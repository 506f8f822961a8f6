/*
 * Describes the messages of the eight troops: entering a difficulty, fighting, claiming rewards
 * singly or at once, resetting and reading the ranking. The requests other than LoadRank name the
 * difficulty in level, and their replies repeat it, so the client can file the answer under the
 * right one. Lists here are measured by int counts, while the strings in a ranking entry use short
 * counts.
 */
import { limits } from '@/config/settings';
import { count, int, list, longlong, objects, ppclass, short, text } from './ProtocolBase';

// The eight troops.

export class Protocol_C2S_EightTroops_Entry extends ppclass('C_2_S_EIGHT_TROOS_ENTRY') {
  level = int(); // the difficulty, 1 to 4
}

export class Protocol_C2S_EightTroops_LoadRank extends ppclass('C_2_S_EIGHT_TROOS_LOAD_RANK') {}

export class Protocol_C2S_EightTroops_Battle extends ppclass('C_2_S_EIGHT_TROOS_BATTLE') {
  level = int(); // the difficulty, 1 to 4
  /**
   * A single number here, although the same name in the Entry and Reset replies is a list.
   */
  fronts = int();
  instanceId = int();
  npcId = int();
  bShow = int(); // always 1
}

export class Protocol_C2S_EightTroops_Reward extends ppclass('C_2_S_EIGHT_TROOS_REWARD') {
  level = int(); // the difficulty, 1 to 4
  front = int();
}

export class Protocol_C2S_EightTroops_Reward_Onekey extends ppclass(
  'C_2_S_EIGHT_TROOS_REWARD_ONEKEY',
) {
  level = int(); // the difficulty, 1 to 4
}

export class Protocol_C2S_EightTroops_Reset extends ppclass('C_2_S_EIGHT_TROOS_RESET') {
  level = int(); // the difficulty, 1 to 4
}

/**
 * Sends three lists, each behind its own count, so their lengths are independent and any of them
 * may be empty.
 */
export class Protocol_S2C_EightTroops_Entry extends ppclass('S_2_C_EIGHT_TROOS_ENTRY') {
  level = int(); // difficulty, 1 to 4
  outFront = int();
  inFront = int();
  frontCount = count(int());
  fronts = list(int);
  buffCount = count(int());
  buffs = list(int);
  rewardsCount = count(int());
  rewards = list(int);
}

/**
 * Has the same fields in the same order as the Entry reply, so one routine can apply both as a
 * full replacement of the level's state; keep the two in step when a field changes.
 */
export class Protocol_S2C_EightTroops_Reset extends ppclass('S_2_C_EIGHT_TROOS_RESET') {
  level = int(); // difficulty, 1 to 4
  outFront = int();
  inFront = int();
  frontCount = count(int());
  fronts = list(int);
  buffCount = count(int());
  buffs = list(int);
  rewardsCount = count(int());
  rewards = list(int);
}

export class EightTroopsRankPlayer {
  accid = longlong();
  rank = int(); // place, from 1
  country_id = int(); // country, 1 to 3
  char_lvl = int();
  times = int();
  nameLen = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  serverIdLen = count(short());
  serverId = text(limits.MAX_PEER_ID_LEN);
  serverNameLen = count(short());
  serverName = text(limits.MAX_PEER_NAME_LEN);
}

/**
 * The id string says SUB_RANK, not LOAD_RANK, so the request and this reply do not share an id
 * stem.
 */
export class Protocol_S2C_EightTroops_LoadRank extends ppclass('S_2_C_EIGHT_TROOS_SUB_RANK') {
  playerCount = count(int());
  players = objects(EightTroopsRankPlayer);
}

export class Protocol_S2C_EightTroops_Battle extends ppclass('S_2_C_EIGHT_TROOS_BATTLE') {
  level = int(); // the difficulty, 1 to 4
  front = int();
  times = int();
  isWin = int();
}

export class Protocol_S2C_EightTroops_Reward extends ppclass('S_2_C_EIGHT_TROOS_REWARD') {
  level = int(); // the difficulty, 1 to 4
  front = int();
}

/**
 * Names the claimed fronts in a list, where the single Reward reply has one front; a count of 0
 * means none.
 */
export class Protocol_S2C_EightTroops_Reward_Onekey extends ppclass(
  'S_2_C_EIGHT_TROOS_REWARD_ONEKEY',
) {
  level = int(); // the difficulty, 1 to 4
  count = count(int());
  fronts = list(int);
}

/**
 * Carries no fields, as does Rank_End, so the arrival itself is the whole message.
 */
export class Protocol_S2C_EightTroops_Rank_Begin extends ppclass('S_2_C_EIGHT_TROOS_RANK_BEGIN') {}

export class Protocol_S2C_EightTroops_Rank_End extends ppclass('S_2_C_EIGHT_TROOS_RANK_END') {}
