/*
 * Lays out the tournament messages: state, matching, formations, battle results, ranking, log and
 * rewards. Two kinds of array occur. Where objects or list gets no size, a count(...) field before
 * it supplies the length; where a size is passed, the array has that many slots and a neighbouring
 * count, if there is one, is a plain number. Strings follow a length field of their own and are
 * bounded by a constant from limits, so changing such a constant affects the messages that use it.
 */
import { limits } from '@/config/settings';
import {
  char,
  count,
  int,
  list,
  longlong,
  object,
  objects,
  ppclass,
  report,
  short,
  text,
} from './ProtocolBase';

// The tournament.

export class Protocol_C2S_TournamentLoad extends ppclass('C_2_S_TOURNAMENT_LOAD') {}

export class Protocol_S2C_TournamentLoad extends ppclass('S_2_C_TOURNAMENT_LOAD') {
  start_time = int(); // epoch seconds
  end_time = int(); // epoch seconds
  rank = short();
  cur_integral = int();
  max_integral = int();
  cur_credit = int();
  battle_num = int();
  win_num = int();
  /**
   * Sizes draw_index, which is a list of bare ints and not of records.
   */
  num = count(short());
  draw_index = list(int);
}

export class Protocol_C2S_TournamentEnterMatch extends ppclass('C_2_S_TOURNAMENT_ENTER_MATCH') {
  formation_id = int();
}

export class Protocol_S2C_TournamentEnterMatch extends ppclass('S_2_C_TOURNAMENT_ENTER_MATCH') {
  ret = char();
  formation_id = int();
}

export class Protocol_C2S_TournamentMyFormation extends ppclass('C_2_S_TOURNAMENT_MY_FORMATION') {}

export class ProtocolTournamentGeneral {
  id = int(); // the general; 0 marks an empty slot
  pos = short();
  quality = short();
}

export class Protocol_S2C_TournamentMatchNotify extends ppclass('S_2_C_TOURNAMENT_MATCH_NOTIFY') {
  is_first = short();
  prepare_left_time = short();
  /**
   * Length that belongs to server_id; this record repeats the pair of length and text for
   * server_name and name, and the two must stay adjacent.
   */
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  id = longlong();
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  level = short();
  former_country_id = short();
  former_force_value = int();
  country_id = short();
  force_value = int();
  img_type = short();
  img_id = int();
  formation_id = int();
  /**
   * A plain short, not count(...): generals gets its size from MAX_GENERAL_NUM, and unused slots
   * are told by id 0.
   */
  count = short();
  generals = objects(ProtocolTournamentGeneral, limits.MAX_GENERAL_NUM);
}

export class ProtocolTournamentPlayerGeneral {
  id = int(); // general id; 0 marks an empty slot
  skin_id = int();
  pos = short();
}

export class ProtocolTournamentTournamentPlayer {
  acc_id = longlong();
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  level = int();
  power = int();
  rank = int();
  formation_id = int();
  img_type = int();
  img_id = int();
  /**
   * No count field goes with this array, so the empty slots have to be skipped by their id of 0.
   */
  generals = objects(ProtocolTournamentPlayerGeneral, limits.MAX_GENERAL_NUM);
}

export class Protocol_S2C_TournamentBattleResult extends ppclass('S_2_C_TOURNAMENT_BATTLE_RESULT') {
  /**
   * Not a zero-for-success code: 0 and 1 both lead to the result being shown, and 2 is the first
   * value that does not.
   */
  ret = short(); // 1 or less: the result is shown
  /**
   * Attacker first, then defender. Both fields have the same type, so swapping them would still
   * compile and would silently exchange the sides.
   */
  atk_player = object(ProtocolTournamentTournamentPlayer);
  def_player = object(ProtocolTournamentTournamentPlayer);
  report_id = report();
  report_address_len = count(short());
  report_address = text(limits.MAX_REPORT_ADDRESS_LEN);
}

export class Protocol_S2C_TournamentBattleResultNotify extends ppclass(
  'S_2_C_TOURNAMENT_BATTLE_RESULT_NOTIFY',
) {
  cur_integral = int();
  cur_credit = int();
  battle_num = int();
  win_num = int();
}

export class ProtocolTournamentUpdateFormationGenerals {
  id = int();
  pos = short();
  /**
   * Fixed at nine ids per general. With the five generals of the request that makes 5 x 9 = 45
   * ids, whether or not every place is used.
   */
  equip_ids = list(longlong, 9);
}

export class Protocol_C2S_TournamentUpdateFormation extends ppclass(
  'C_2_S_TOURNAMENT_UPDATE_FORMATION',
) {
  cur_integral = int();
  generals = objects(ProtocolTournamentUpdateFormationGenerals, 5);
}

export class Protocol_S2C_TournamentUpdateFormation extends ppclass(
  'S_2_C_TOURNAMENT_UPDATE_FORMATION',
) {
  ret = short();
}

export class Protocol_C2S_TournamentSaveFormation extends ppclass(
  'C_2_S_TOURNAMENT_SAVE_FORMATION',
) {
  is_attack = int(); // 1 from the button "first", 0 from the button "last"
}

export class Protocol_S2C_TournamentSaveFormation extends ppclass(
  'S_2_C_TOURNAMENT_SAVE_FORMATION',
) {
  ret = short();
}

export class Protocol_S2C_TournamentCancelMatch extends ppclass('S_2_C_TOURNAMENT_CANCEL_MATCH') {
  ret = short();
}

export class Protocol_C2S_TournamentLoadRank extends ppclass('C_2_S_TOURNAMENT_LOAD_RANK') {}

export class Protocol_S2C_TournamentLoadRankBegin extends ppclass(
  'S_2_C_TOURNAMENT_LOAD_RANK_BEGIN',
) {}

export class ProtocolTournamentLoadRankPlayer {
  rank = short();
  integral = int();
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  id = longlong();
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  level = short();
  country_id = short();
  force_value = int();
}

export class Protocol_S2C_TournamentLoadRank extends ppclass('S_2_C_TOURNAMENT_LOAD_RANK') {
  /**
   * How many of the ten slots below are filled. A ranking longer than ten needs several of these
   * messages between the begin and end messages; 23 players, for example, take three, with counts
   * 10, 10 and 3.
   */
  count = short();
  players = objects(ProtocolTournamentLoadRankPlayer, 10);
}

export class Protocol_S2C_TournamentLoadRankEnd extends ppclass('S_2_C_TOURNAMENT_LOAD_RANK_END') {
  /**
   * The player's own standing comes with the closing message, apart from the ranked players, so it
   * does not depend on being in the list.
   */
  my_rank = short();
  my_force = int();
}

export class Protocol_C2S_TournamentLoadLog extends ppclass('C_2_S_TOURNAMENT_LOAD_LOG') {}

export class ProtocolTournamentLogs {
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN); // role name shown in the log; empty in an empty slot
  level = short();
  integral = int();
  credit = int();
  battle_ret = short();
  report_id = report();
  timestamp = int(); // time of the battle; the list is sorted on it, newest first
}

export class Protocol_S2C_TournamentLoadLog extends ppclass('S_2_C_TOURNAMENT_LOAD_LOG') {
  /**
   * One report address serves the whole log, while each battle record adds its own report_id.
   */
  report_address_len = count(short());
  report_address = text(limits.MAX_REPORT_ADDRESS_LEN);
  /**
   * Filled slots among the eight below; a plain short, since the array size is fixed.
   */
  count = short();
  battles = objects(ProtocolTournamentLogs, 8);
}

export class Protocol_S2C_TournamentStateNotify extends ppclass('S_2_C_TOURNAMENT_STATE_NOTIFY') {
  left_time = int();
}

export class Protocol_C2S_TournamentDrawReward extends ppclass('C_2_S_TOURNAMENT_DRAW_REWARD') {
  ident = int();
}

export class Protocol_S2C_TournamentDrawReward extends ppclass('S_2_C_TOURNAMENT_DRAW_REWARD') {
  ident = int();
}

export class Protocol_C2S_TournamentDrawIntegralReward extends ppclass(
  'C_2_S_TOURNAMENT_DRAW_INTEGRAL_REWARD',
) {
  /**
   * This reward is claimed by its integral value, whereas the other draw request uses an ident.
   */
  integral = int();
}

export class Protocol_S2C_TournamentDrawIntegralReward extends ppclass(
  'S_2_C_TOURNAMENT_DRAW_INTEGRAL_REWARD',
) {
  integral = int();
}

/**
 * The command string lacks the word REWARD that the class name has; the string is what ppclass
 * receives.
 */
export class Protocol_C2S_TournamentDrawIntegralRewardInfo extends ppclass(
  'C_2_S_TOURNAMENT_DRAW_INTEGRAL_INFO',
) {}

export class Protocol_S2C_TournamentDrawIntegralInfo extends ppclass(
  'S_2_C_TOURNAMENT_DRAW_INTEGRAL_INFO',
) {
  num = count(short());
  draw_index = list(int); // `integralLimit` of each reward drawn
}
