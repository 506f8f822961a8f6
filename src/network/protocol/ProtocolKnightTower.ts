/*
 * Lays out the messages for finding, forming and fighting with a team in the tower. A client asks
 * for team numbers, creates or joins a team, then starts, moves on a channel and attacks; the
 * other direction sends team and player lists, changes to them, movement, attack outcomes, the
 * result and the data for a reconnect. A team is named by server_id with create_id, a player by
 * name with server_id. A variable-length field stands directly after the count that measures it,
 * so the two have to be moved together.
 */
import { limits } from '@/config/settings';
import {
  char,
  count,
  int,
  longlong,
  objects,
  ppclass,
  report,
  short,
  text,
  uint,
  ushort,
} from './ProtocolBase';

// The knight tower.

export class Protocol_C2S_KnightTowerTeamNum extends ppclass('C_2_S_KNIGHT_TOWER_TEAM_NUM') {
  ident = int();
}

export class Protocol_C2S_KnightTowerTeamNumInfo extends ppclass(
  'C_2_S_KNIGHT_TOWER_TEAM_NUM_INFO',
) {
  ident = int();
}

/**
 * One row of the team list. A join request takes its create_id and server_id from the same pair of
 * values that the row carries, because it has no other field that tells two teams with one ident
 * apart.
 */
export class NpcMutiBattleTeamInfo {
  /**
   * The lengths of the texts are unsigned in this record, while the join and kick requests declare
   * theirs as signed short; keep each side as it is when copying fields.
   */
  server_id_len = count(ushort());
  server_id = text(limits.MAX_PEER_ID_LEN);
  name_len = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  /**
   * Declared longlong in the join request and in the player list, player count and dismiss
   * messages too, so its width has to stay the same in all of them.
   */
  create_id = longlong();
  limit_level = int();
  country_limit = int();
  crops_id = int();
  server_limit = char(); // 1 = leader's server only
  player_count = int();
  player_level = int();
  is_first = char();
  crops_name_len = count(ushort());
  crops_name = text(limits.MAX_CROPS_NAME_LEN);
}

export class Protocol_S2C_KnightTowerTeamInfo extends ppclass('S_2_C_KNIGHT_TOWER_TEAM_INFO') {
  /**
   * The field shares its name with the imported count function, but a class field is reached only
   * through this, so the call on the right still means the import.
   */
  count = count(int());
  battle_team_info_ary = objects(NpcMutiBattleTeamInfo);
}

export class Protocol_C2S_KnightTowerSetCurBossId extends ppclass(
  'C_2_S_KNIGHT_TOWER_SET_CUR_BOSS_ID',
) {
  boss_level = int();
}

export class Protocol_C2S_KnightTowerTeamCreate extends ppclass('C_2_S_KNIGHT_TOWER_TEAM_CREATE') {
  ident = int();
  limit_level = int(); // the lobby's join limit, 1 to 3, not a level
  server_limit = char(); // 1 = own server only, 0 = any
  chaos_level = int();
}

export class Protocol_C2S_KnightTowerTeamJoin extends ppclass('C_2_S_KNIGHT_TOWER_TEAM_JOIN') {
  ident = int();
  /**
   * Comes before server_id here, whereas the messages that answer with a team put server_id first.
   * The order of the fields differs, not their meaning as a pair.
   */
  create_id = longlong();
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
}

export class Protocol_C2S_KnightTowerTeamLeave extends ppclass('C_2_S_KNIGHT_TOWER_TEAM_LEAVE') {}

export class Protocol_C2S_KnightTowerTeamKick extends ppclass('C_2_S_KNIGHT_TOWER_TEAM_KICK') {
  /**
   * The player is given by name and server_id together, since the name alone would not say which
   * server's player is meant.
   */
  name_len = count(short());
  player_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
}

export class Protocol_C2S_KnightTowerTeamStart extends ppclass('C_2_S_KNIGHT_TOWER_TEAM_START') {}

export class Protocol_C2S_KnightTowerTeamPlayerInfo extends ppclass(
  'C_2_S_KNIGHT_TOWER_TEAM_PLAYER_INFO',
) {}

export class Protocol_C2S_KnightTowerTeamPlayerMove extends ppclass(
  'C_2_S_KNIGHT_TOWER_TEAM_PLAYER_MOVE',
) {
  channel = char(); // 1 to 3
}

export class Protocol_C2S_KnightTowerTeamAttack extends ppclass('C_2_S_KNIGHT_TOWER_TEAM_ATTACK') {}

export class Protocol_S2C_KnightTowerTeamNum extends ppclass('S_2_C_KNIGHT_TOWER_TEAM_NUM') {
  ident = int();
  /**
   * A plain number, not a count(...) field: no array follows it in this message.
   */
  count = int();
  num = int();
  is_re_connect = char(); // not 0 = the player's fight is running
  chaos_level = int();
}

export class Protocol_S2C_KnightTowerCurBossId extends ppclass('S_2_C_KNIGHT_TOWER_CUR_BOSS_ID') {
  boss_level = int();
}

export class NpcMutiBattlePlayerInfo {
  name_len = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  player_level = int();
  server_id_len = count(ushort());
  server_id = text(limits.MAX_PEER_ID_LEN);
}

export class Protocol_S2C_KnightTowerPlayerInfo extends ppclass('S_2_C_KNIGHT_TOWER_PLAYER_INFO') {
  server_id_len = count(ushort());
  server_id = text(limits.MAX_PEER_ID_LEN);
  create_id = longlong();
  /**
   * Measures player_data_ary and is unsigned, unlike the int counts of the team list, the movement
   * list and the result.
   */
  count = count(uint());
  player_data_ary = objects(NpcMutiBattlePlayerInfo);
}

export class Protocol_S2C_KnightTowerPlayerCount extends ppclass(
  'S_2_C_KNIGHT_TOWER_PLAYER_COUNT',
) {
  server_id_len = count(ushort());
  server_id = text(limits.MAX_PEER_ID_LEN);
  create_id = longlong();
  /**
   * Only the number of players is sent, with no player records, so the names of the members cannot
   * be refreshed from this message.
   */
  count = int();
}

export class Protocol_S2C_KnightTowerTeamDismiss extends ppclass(
  'S_2_C_KNIGHT_TOWER_TEAM_DISMISS',
) {
  server_id_len = count(ushort());
  server_id = text(limits.MAX_PEER_ID_LEN);
  create_id = longlong();
}

export class Protocol_S2C_KnightTowerPlayerLeave extends ppclass(
  'S_2_C_KNIGHT_TOWER_PLAYER_LEAVE',
) {
  name_len = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_id_len = count(ushort());
  server_id = text(limits.MAX_PEER_ID_LEN);
}

export class Protocol_S2C_KnightTowerTeamStart extends ppclass('S_2_C_KNIGHT_TOWER_TEAM_START') {}

/**
 * Names the walking member, which the move request does not do: that request carries a channel and
 * nothing else.
 */
export class KnightMoveInfo {
  name_len = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_id_len = count(ushort());
  server_id = text(limits.MAX_PEER_ID_LEN);
  time = uint();
  channel = char(); // channel 1 to 3 the member walks on; 0 = not walking
}

export class Protocol_S2C_KnightTowerPlayerMove extends ppclass('S_2_C_KNIGHT_TOWER_PLAYER_MOVE') {
  count = count(int());
  knight_move_info_ary = objects(KnightMoveInfo);
}

export class Protocol_S2C_KnightTowerPlayerAttack extends ppclass(
  'S_2_C_KNIGHT_TOWER_PLAYER_ATTACK',
) {
  failed_time = int();
  name_len = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_id_len = count(ushort());
  server_id = text(limits.MAX_PEER_ID_LEN);
  /**
   * A second server id with a length of its own. Both ids share one size limit, but their lengths
   * are independent and must not be swapped.
   */
  main_server_id_len = count(ushort());
  main_server_id = text(limits.MAX_PEER_ID_LEN);
  boss_soldier_num = uint();
  report_id = report();
}

export class Protocol_S2C_KnightTowerPlayerLeaveBattle extends ppclass(
  'S_2_C_KNIGHT_TOWER_PLAYER_LEAVE_BATTLE',
) {
  name_len = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_id_len = count(ushort());
  server_id = text(limits.MAX_PEER_ID_LEN);
}

export class KnightTowerReward {
  costType = int();
  value = int();
  num = int();
}

export class Protocol_S2C_KnightTowerResult extends ppclass('S_2_C_KNIGHT_TOWER_RESULT') {
  ident = int();
  state = char(); // KnightTowerAttackResultEnum
  /**
   * Gives the number of reward_ary entries; a result without rewards has 0 here and an empty
   * array.
   */
  count = count(int());
  reward_ary = objects(KnightTowerReward);
}

export class Protocol_S2C_KnightTowerTeamReconnect extends ppclass(
  'S_2_C_KNIGHT_TOWER_TEAM_RECONNECT',
) {
  fail_time = int();
  over_time = int(); // seconds left of the fight
  cur_boss_soldier_num = int();
  num = int();
}

export class Protocol_S2C_KnightTowerTeamReconnectNotice extends ppclass(
  'S_2_C_KNIGHT_TOWER_TEAM_RECONNECT_NOTICE',
) {
  /**
   * The same name and server_id pair as in the leave messages, so a player can be matched by the
   * same two values.
   */
  name_len = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_id_len = count(ushort());
  server_id = text(limits.MAX_PEER_ID_LEN);
}
