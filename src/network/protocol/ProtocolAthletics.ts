/*
 * Declares the arena's messages: loading the player's own state, choosing and fighting opponents,
 * ranking, the exchange shop, achievements and battle results. Many requests come in two forms,
 * one with an ATHLETICS id and one with a CROSS_SERVER id, while the answers are declared under a
 * single id. The sender therefore picks the arena by picking the class, and is_local in the status
 * message tells which arena runs. Player identity, player details and battle records are nested
 * classes shared by several answers. Times are seconds of the server clock, so a cool-down end has
 * to be compared with the server's time and not the device's.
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
  uint,
  ushort,
} from './ProtocolBase';

// The arena.

export class Protocol_C2S_GetAthleticsConfig extends ppclass('C_2_S_ATHLETICS_GET_CONFIG') {}

/**
 * Like its local twin it has no fields, so the id alone tells the two arenas apart. The same
 * pairing repeats for the requests below.
 */
export class Protocol_C2S_GetCrossAthleticsConfig extends ppclass(
  'C_2_S_CROSS_SERVER_ATHLETICS_GET_CONFIG',
) {}

export class Protocol_S2C_GetAthleticsConfig extends ppclass('S_2_C_GET_ATHLETICS_CONFIG') {
  len = count(short());
  /**
   * Called without a limit, unlike the names in this file, which take theirs from the settings.
   * The len before it is the only length stated for this text.
   */
  config = text();
}

export class Protocol_C2S_LoadAthleticsInfo extends ppclass('C_2_S_ENTER_ATHLETICS') {}

export class Protocol_C2S_LoadCrossAthleticsInfo extends ppclass(
  'C_2_S_ENTER_CROSS_SERVER_ATHLETICS',
) {}

/**
 * Identifies a player by account id, server and name together. It is embedded whole in player
 * details, battle records and the rank detail answer, so adding or reordering a field changes all
 * of those messages.
 */
export class ProtocolAthleticsPlayerId {
  acc_id = longlong();
  server_id_len = count(ushort());
  server_id = text(limits.MAX_PEER_NAME_LEN);
  acc_name_len = count(ushort());
  acc_name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

/**
 * Used for the opponents on offer as well as for the ranking rows, so both views get the same
 * details of a player.
 */
export class ProtocolAthleticsPlayerInfo {
  id = object(ProtocolAthleticsPlayerId);
  power = int();
  rank = int();
  img_type = short();
  img_id = short();
  country = char();
  level = short();
}

/**
 * One record can describe two fights: the players' battle and the generals' duel, each with its
 * own result field and report id. The two results use different sets of values, so they must not
 * be read with the same constants.
 */
export class ProtocolAthleticsBattleInfo {
  time = int(); // when it was fought, in seconds of the server clock
  extra_atk = short();
  /**
   * Test this with greater than 0, not for being non-zero: 3 means three places gained, while 0
   * and -2 both mean none.
   */
  rank_flow = int(); // ladder places gained; 0 or less means none
  is_atk = char(); // ArenaChallengeType
  player_result = char(); // players' battle: PLAYER_WIN 1
  general_result = char(); // duel: an ArenaChallengeResult
  show_general_battle = char();
  general_report_id = report();
  player_report_id = report();
  power = int();
  country_id = int();
  opponent = object(ProtocolAthleticsPlayerId);
}

export class Protocol_S2C_LoadAthleticsInfo extends ppclass('S_2_C_ENTER_ATHLETICS') {
  buy_times = short();
  challenge_times = short();
  rank = int();
  /**
   * Check for 0 before subtracting the server time, because 0 stands for no cool-down and is not a
   * moment on the clock.
   */
  cd_time = int(); // end of the challenge cool-down, server seconds; 0: none
  integral = int();
  fight_general_id = int(); // the saved general who fights the duels; 0 for none
  save_strength = int();
  /**
   * A plain short, not a count, so it does not set the size of challangers. In the change-player
   * answer the field of the same name is a count and does belong to the list.
   */
  challenge_count = short();
  /**
   * Fixed at three entries by the second argument, so no count field precedes it.
   */
  challangers = objects(ProtocolAthleticsPlayerInfo, 3);
  battle_count = count(short());
  battles = objects(ProtocolAthleticsBattleInfo);
}

export class Protocol_C2S_AthleticsViewReward extends ppclass('C_2_S_ATHLETICS_VIEW_REWARD') {}

export class Protocol_C2S_CrossAthleticsViewReward extends ppclass(
  'C_2_S_CROSS_SERVER_ATHLETICS_VIEW_REWARD',
) {}

export class Protocol_S2C_AthleticsViewReward extends ppclass('S_2_C_ATHLETICS_VIEW_REWARD') {
  len = count(short());
  reward = text();
}

export class Protocol_C2S_AthleticsChangePlayer extends ppclass('C_2_S_ATHLETICS_CHANGE_PLAYER') {}

export class Protocol_C2S_CrossAthleticsChangePlayer extends ppclass(
  'C_2_S_CROSS_SERVER_ATHLETICS_CHANGE_PLAYER',
) {}

export class Protocol_S2C_AthleticsChangePlayer extends ppclass('S_2_C_ATHLETICS_CHANGE_PLAYER') {
  /**
   * Here the list is counted and may differ in length from the fixed three of the load answer, so
   * a receiver should go by the list and not assume three.
   */
  challenge_count = count(short());
  challangers = objects(ProtocolAthleticsPlayerInfo);
}

export class Protocol_C2S_AthleticsSave extends ppclass('C_2_S_ATHLETICS_SAVE') {
  general_id = uint(); // the saved general who fights the duels; 0 for none
}

export class Protocol_C2S_CrossAthleticsSave extends ppclass('C_2_S_CROSS_SERVER_ATHLETICS_SAVE') {
  general_id = uint(); // the general who fights the duels, 0 takes him out
}

export class Protocol_S2C_AthleticsSave extends ppclass('S_2_C_ATHLETICS_SAVE') {
  general_id = int(); // the saved general who fights the duels; 0 for none
}

export class Protocol_C2S_LoadAthleticsRank extends ppclass('C_2_S_LOAD_ATHLETICS_RANK') {
  page = short();
}

export class Protocol_C2S_LoadCrossAthleticsRank extends ppclass(
  'C_2_S_LOAD_CROSS_SERVER_ATHLETICS_RANK',
) {
  page = short();
}

/**
 * The id says ATHLETIC where the requests say ATHLETICS, so one search does not find both sides.
 */
export class Protocol_S2C_LoadAthleticsRank extends ppclass('S_2_C_LOAD_ATHLETIC_RANK') {
  power = int();
  total_page = short();
  page = short();
  player_count = count(short());
  players = objects(ProtocolAthleticsPlayerInfo);
}

export class Protocol_C2S_AthleticsGetServerTime extends ppclass(
  'C_2_S_ATHLETICS_GET_SERVER_TIME',
) {}

export class Protocol_C2S_CrossAthleticsGetServerTime extends ppclass(
  'C_2_S_CROSS_SERVER_ATHLETICS_GET_SERVER_TIME',
) {}

export class Protocol_S2C_AthleticsGetServerTime extends ppclass(
  'S_2_C_ATHLETICS_GET_SERVER_TIME',
) {
  /**
   * The reference for every cd_time in these messages. With cd_time 1000 and server_time 940, 60
   * seconds of cool-down remain; at 1000 or later none do.
   */
  server_time = int(); // the server clock in seconds
}

/**
 * Lists the parts of a player's identity flat instead of embedding ProtocolAthleticsPlayerId. The
 * counts are short here and ushort there, so replacing these fields with the nested class would
 * change their types.
 */
export class Protocol_C2S_AthleticsChallengePlayer extends ppclass(
  'C_2_S_ATHLETICS_CHALLENGE_PLAYER',
) {
  acc_id = longlong();
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_NAME_LEN);
  acc_name_len = count(short());
  acc_name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

/**
 * Repeats the local request field by field, and nothing links the two classes, so a change to one
 * has to be made by hand in the other.
 */
export class Protocol_C2S_CrossAthleticsChallengePlayer extends ppclass(
  'C_2_S_CROSS_SERVER_ATHLETICS_CHALLENGE_PLAYER',
) {
  acc_id = longlong();
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_NAME_LEN);
  acc_name_len = count(short());
  acc_name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

export class Protocol_S2C_AthleticsChallengePlayer extends ppclass(
  'S_2_C_ATHLETICS_CHALLENGE_PLAYER',
) {
  /**
   * A char here and in the buy-times answer, but a short in the load answer.
   */
  challenge_times = char();
  /**
   * A char, while rank_flow in a battle record is an int, so the two have different ranges.
   */
  rank_flow = char();
  cd_time = int(); // end of the challenge cool-down, server seconds; 0: none
}

export class Protocol_C2S_AthleticsCoolDown extends ppclass('C_2_S_ATHLETICS_COOL_DOWN') {}

export class Protocol_C2S_CrossAthleticsCoolDown extends ppclass(
  'C_2_S_CROSS_SERVER_ATHLETICS_COOL_DOWN',
) {}

export class Protocol_S2C_AthleticsCoolDown extends ppclass('S_2_C_ATHLETICS_COOL_DOWN') {
  cd_time = int(); // end of the challenge cool-down, server seconds; 0: none
}

export class Protocol_C2S_AthleticsBuyTimes extends ppclass('C_2_S_ATHLETICS_BUY_TIMES') {}

export class Protocol_C2S_CrossAthleticsBuyTimes extends ppclass(
  'C_2_S_CROSS_SERVER_ATHLETICS_BUY_TIMES',
) {}

/**
 * Returns the cool-down together with the number of challenges, so a receiver can refresh both
 * from this one answer.
 */
export class Protocol_S2C_AthleticsBuyTimes extends ppclass('S_2_C_ATHLETICS_BUY_TIMES') {
  challenge_times = char();
  cd_time = int(); // end of the challenge cool-down, server seconds; 0: none
}

/**
 * Takes the same five identity fields as the challenge request, again with short counts. The data
 * for it is at hand in the id of a ranking row.
 */
export class Protocol_C2S_AthleticsLoadRankPlayerInfo extends ppclass(
  'C_2_S_ATHLETICS_LOAD_RANK_PLAYER_INFO',
) {
  acc_id = longlong();
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_NAME_LEN);
  acc_name_len = count(short());
  acc_name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

export class Protocol_C2S_CrossAthleticsLoadRankPlayerInfo extends ppclass(
  'C_2_S_CROSS_SERVER_ATHLETICS_LOAD_RANK_PLAYER_INFO',
) {
  acc_id = longlong();
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_NAME_LEN);
  acc_name_len = count(short());
  acc_name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

export class ProtocolFormationGeneralLoc {
  index = char();
  general_id = int();
  skin_id = int();
}

export class Protocol_S2C_AthleticsLoadRankPlayerInfo extends ppclass(
  'S_2_C_ATHLETICS_LOAD_RANK_PLAYER_INFO',
) {
  crop_name_len = count(short());
  crop_name = text(limits.MAX_CROPS_NAME_LEN);
  player_id = object(ProtocolAthleticsPlayerId);
  rank = uint();
  fight_general_id = uint(); // the saved general who fights the duels; 0 for none
  formation_id = int();
  power = int();
  level = short();
  loc_info = short();
  /**
   * A plain char, not a count. The list below has its size fixed by MAX_FOR_OFFICER_COUNT whatever
   * this number is, so the number of entries in generals does not tell how many are in use.
   */
  general_nums = char();
  generals = objects(ProtocolFormationGeneralLoc, limits.MAX_FOR_OFFICER_COUNT);
}

export class Protocol_C2S_AthleticsGetIntegral extends ppclass('C_2_S_ATHLETICS_GET_INTEGRAL') {}

export class Protocol_C2S_CrossAthleticsGetIntegral extends ppclass(
  'C_2_S_CROSS_SERVER_ATHLETICS_GET_INTEGRAL',
) {}

export class Protocol_S2C_AthleticsGetIntegral extends ppclass('S_2_C_ATHLETICS_GET_INTEGRAL') {
  integral = int();
  exchange_times = int();
}

export class Protocol_C2S_AthleticsExchangeItem extends ppclass('C_2_S_ATHLETICS_EXCHANGE_ITEM') {
  item_id = int();
  shop_type = int(); // shop type, the exchange shop sends 1
}

/**
 * Unlike the local request it sends no shop_type, so the two cannot be filled by the same code
 * without a distinction.
 */
export class Protocol_C2S_CrossAthleticsExchangeItem extends ppclass(
  'C_2_S_CROSS_SERVER_ATHLETICS_EXCHANGE_ITEM',
) {
  item_id = int();
}

export class Protocol_S2C_AthleticsExchangeItem extends ppclass('S_2_C_ATHLETICS_EXCHANGE_ITEM') {
  integral = int();
  shop_type = int();
}

export class Protocol_C2S_DrawReward extends ppclass('C_2_S_ATHLETICS_DRAW_REWARD') {}

export class Protocol_C2S_CrossDrawReward extends ppclass(
  'C_2_S_CROSS_SERVER_ATHLETICS_DRAW_REWARD',
) {}

export class Protocol_S2C_DrawReward extends ppclass('S_2_C_ATHLETICS_DRAW_REWARD') {
  res = char(); // 1 for success
}

/**
 * Has no cross-server twin, unlike the requests above. The achievement requests below have none
 * either.
 */
export class Protocol_C2S_AthleticsGetExchangedGeneral extends ppclass(
  'C_2_S_ATHLETICS_GET_EXCHANGED_GENERAL',
) {}

export class Protocol_S2C_AthleticsGetExchangedGeneral extends ppclass(
  'S_2_C_ATHLETICS_GET_EXCHANGED_GENERAL',
) {
  length = count(short());
  /**
   * Receives the int helper itself and not the result of int(), since the list needs it for its
   * elements. The objects helper is handed a class in the same way.
   */
  ids = list(int);
}

export class Protocol_C2S_LoadAthleticsAchievementInfo extends ppclass(
  'C_2_S_LOAD_ATHLETICS_ACHIEVEMENT_INFO',
) {}

export class ProtocolAthleticsAchievementInfo {
  type = int();
  ach_id = int();
  value = int();
  score = int();
  state = int(); // an AchievementStatus; FINISHED means its reward can be taken
}

export class Protocol_S2C_LoadAthleticsAchievementInfo extends ppclass(
  'S_2_C_LOAD_ATHLETICS_ACHIEVEMENT_INFO',
) {
  battle_count = int();
  best_rank = int();
  /**
   * The field has the name of the imported helper, yet the call still reaches the import: inside
   * an initialiser a bare name is looked up in the module, and members are reached only through
   * this.
   */
  count = count(short());
  achievement_list = objects(ProtocolAthleticsAchievementInfo);
}

/**
 * Both the request and the answer id end in ACHIEVEMEN, whereas the load messages spell the word
 * in full.
 */
export class Protocol_C2S_RewardAthleticsAchievement extends ppclass(
  'C_2_S_REWARD_ATHLETICS_ACHIEVEMEN',
) {
  /**
   * An achievement is named by type and id together, and the answer repeats both, so a receiver
   * can find the matching entry without remembering what was asked.
   */
  type = int();
  id = int();
}

export class Protocol_S2C_RewardAthleticsAchievement extends ppclass(
  'S_2_C_REWARD_ATHLETICS_ACHIEVEMEN',
) {
  type = int();
  id = int();
  score = int();
}

export class Protocol_S2C_AthleticsStatus extends ppclass('S_2_C_ATHLETICS_STATUS') {
  is_local = char(); // non-zero: the local arena runs; 0: the cross-server arena
  status = char();
  master_address_len = count(short());
  master_address = text(limits.MAX_REPORT_ADDRESS_LEN);
}

/**
 * Writes out attacker and defender flat, with the same fields, types and order under atk_ and
 * def_, so an edit to one half belongs in the other too. ProtocolAthleticsPlayerInfo would not fit
 * in their place: its country is a char, for example, while the country ids here are ints.
 */
export class Protocol_AthleticsBattleResult {
  /**
   * The players' report comes before the duel's here, the reverse of ProtocolAthleticsBattleInfo,
   * so do not copy the order from there.
   */
  player_report_id = report();
  general_report_id = report();
  rank_index = int(); // the place fought for: 1, 2 or 3
  start_time = int(); // when it was fought, in seconds of the server clock
  atk_acc_id = longlong();
  atk_name_len = count(ushort());
  atk_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  atk_server_name_len = count(ushort());
  atk_server_name = text(limits.MAX_PEER_NAME_LEN);
  atk_rank = uint();
  atk_power = int();
  atk_level = short();
  atk_country_id = int();
  def_acc_id = longlong();
  def_name_len = count(ushort());
  def_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  def_server_name_len = count(ushort());
  def_server_name = text(limits.MAX_PEER_NAME_LEN);
  def_rank = uint();
  def_power = int();
  def_level = short();
  def_country_id = int();
}

export class Protocol_S2C_AthleticsBattleSaveList extends ppclass(
  'S_2_C_ATHLETICS_BATTLE_SAVE_LIST',
) {
  count = count(short());
  /**
   * Holds the same record that the next message delivers singly, so one routine can handle both.
   * The rank_index inside tells which place each fight was for.
   */
  battles = objects(Protocol_AthleticsBattleResult);
}

export class Protocol_S2C_AthleticsBattleResult extends ppclass('S_2_C_ATHLETICS_BATTLE_RESULT') {
  battle = object(Protocol_AthleticsBattleResult);
}

/**
 * Carries one record of the kind listed in battles of the load answer, along with a rank, so a
 * receiver can add it to that list without loading everything again.
 */
export class Protocol_S2C_AthleticsBattleData extends ppclass('S_2_C_ATHLETICS_BATTLE_DATA') {
  rank = uint();
  battle = object(ProtocolAthleticsBattleInfo);
}

export class Protocol_S2C_AthleticsSelfRank extends ppclass('S_2_C_ATHLETICS_SELF_RANK') {
  /**
   * An int as in the load answer, while the battle data message above declares its rank as a uint.
   */
  rank = int();
}
