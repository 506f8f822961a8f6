/*
 * Declares the messages with which several players gather for a joint battle against an NPC:
 * creating, listing, joining, reordering, kicking, leaving and starting. Each class ties the
 * message name handed to ppclass to its fields; the C_2_S ones are requests, the S_2_C ones bring
 * back teams, players and head counts. A team is named by create_id together with server_id, a
 * pair that recurs from the team list through joining to dismissal. A text stands directly after
 * the count of its length, and that length is a short in requests but a ushort in answers and
 * their records.
 */
import { limits } from '@/config/settings';
import { char, count, int, longlong, objects, ppclass, short, text, ushort } from './ProtocolBase';

// Troops of several players against one NPC.

export class Protocol_C2S_JionMutiNpcBattle extends ppclass('C_2_S_MUTI_NPC_BATTLE_JION') {
  npc_id = int();
  create_id = longlong();
  instance_id = int();
  /**
   * Length of server_id below, not of the three numeric ids above it.
   */
  id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
}

/**
 * Name and server_id together have to pick out the player being moved, since no account number is
 * sent. Each of the two texts has its own length.
 */
export class Protocol_C2S_ChangeMutiNpcBattle extends ppclass('C_2_S_MUTI_NPC_BATTLE_ORER_CHANGE') {
  name_len = count(short());
  player_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
  new_pos = int(); // the place it is dropped on, from 0
}

export class Protocol_C2S_MutiNpcBattleShow extends ppclass('C_2_S_MUTI_NPC_BATTLE_SHOW') {
  instance_id = int();
  npc_id = int();
}

export class Protocol_C2S_CloseMutiNpcBattle extends ppclass('C_2_S_MUTI_NPC_BATTLE_CLOSE') {
  npc_id = int();
}

export class Protocol_C2S_CreateNpcMutiBattle extends ppclass('C_2_S_MUTI_NPC_BATTLE_CREATE') {
  npc_id = int();
  instance_id = int();
  limit = int(); // TroopTeamLimitEnum
  level_limit = int();
  server_limit = char(); // 0 or 1
}

export class Protocol_C2S_MutiNpcBattleLeave extends ppclass('C_2_S_MUTI_NPC_BATTLE_LEAVE') {}

/**
 * No create_id is sent, so the team has to be known to the receiver by other means; the message
 * itself names just the player.
 */
export class Protocol_C2S_KickMutiNpcBattlePlayer extends ppclass(
  'C_2_S_MUTI_NPC_BATTLE_PLAYER_KICK',
) {
  name_len = count(short());
  player_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
}

export class Protocol_C2S_MutiNpcBattleStart extends ppclass('C_2_S_MUTI_NPC_BATTLE_START') {
  battle_type = int(); // always 1
}

export class Protocol_C2S_QueryMutiNpcBattle extends ppclass('C_2_S_MUTI_NPC_BATTLE_QUERY') {
  npc_id = int();
  instance_id = int();
  create_id = longlong();
  id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
}

export class NpcMutiBattlePlayerInfo {
  name_len = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  level = int();
  server_id_len = count(ushort());
  server_id = text(limits.MAX_PEER_ID_LEN);
}

export class Protocol_S2C_NpcMutiBattlePlayerInfo extends ppclass(
  'S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO',
) {
  server_id_len = count(ushort());
  server_id = text(limits.MAX_PEER_ID_LEN);
  create_id = longlong();
  /**
   * The bare name count in the initialiser is the imported helper, not this field, which is
   * reachable only through this.
   */
  count = count(int());
  player_info_ary = objects(NpcMutiBattlePlayerInfo);
}

export class NpcMutiBattleTeamInfo {
  server_id_len = count(ushort());
  server_id = text(limits.MAX_PEER_ID_LEN);
  name_len = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  create_id = longlong();
  limit_level = int();
  country_limit = int(); // the team's country limit, 0 when it has none
  corps_id = int();
  server_limit = char(); // the server limit chosen at creation (0 or 1)
  /**
   * A plain number with no list behind it; the players themselves come in
   * Protocol_S2C_NpcMutiBattlePlayerInfo.
   */
  players_count = int();
  player_level = int();
  is_first = char();
  corps_name_len = count(ushort());
  corps_name = text(limits.MAX_CROPS_NAME_LEN);
}

export class Protocol_S2C_NpcMutiBattleTeamInfo extends ppclass('S_2_C_MUTI_NPC_BATTLE_TEAM_INFO') {
  count = count(int());
  team_info_ary = objects(NpcMutiBattleTeamInfo);
}

export class Protocol_S2C_LeaveNpcMutiBattle extends ppclass('S_2_C_MUTI_NPC_BATTLE_LEAVE') {}

export class Protocol_S2C_DismissNpcMutiBattle extends ppclass('S_2_C_MUTI_NPC_BATTLE_DISMISS') {
  server_id_len = count(ushort());
  server_id = text(limits.MAX_PEER_ID_LEN);
  create_id = longlong();
}

export class Protocol_S2C_NpcMutiBattlePlayerCount extends ppclass(
  'S_2_C_MUTI_NPC_BATTLE_PLAYER_COUNT',
) {
  server_id_len = count(ushort());
  server_id = text(limits.MAX_PEER_ID_LEN);
  create_id = longlong();
  /**
   * Declared with int() alone, as no array follows for it to measure.
   */
  count = int();
}

export class Protocol_S2C_QueryNpcMutiBattle extends ppclass('S_2_C_MUTI_NPC_BATTLE_QUERY') {
  team_exists = char(); // TeamExistsEnum
  count = char();
}

export class Protocol_S2C_MutiNpcAttackInfo extends ppclass('S_2_C_MUTI_NPC_ATTACK_INFO') {
  attack_num = int();
  reward_num = int();
  is_draw = char();
}
