/*
 * Describes the messages of the new world's map: entering it, the cities and their state,
 * transports, spies and marches. City numbers tie the groups together, since spying, moving and
 * the status lists refer to cities by id. Entering yields a picture of the player's and legion's
 * own situation, and later messages refresh parts of it. The times described as server time are
 * points on the server's clock in seconds, not durations, so a remaining wait is the field minus
 * the server's present time.
 */
import { limits } from '@/config/settings';
import { char, count, int, longlong, objects, ppclass, report, short, text } from './ProtocolBase';

// The new world: its cities, and who moves between them.

export class Protocol_C2S_NewWorldAttackCitySuc extends ppclass('S_2_C_NEWWORLD_ATTACK_CITY_SUC') {
  cityId = int();
  countryId = int();
  cityDef = int();
  protectTime = int();
  /**
   * Three scores in separate fields, one for each side; NationalWarCityBattleStatus splits its
   * integrals in the same order.
   */
  shuScore = int();
  weiScore = int();
  wuScore = int();
}

export class Protocol_C2S_NewWorldGetStatus extends ppclass('C_2_S_NEWWORLD_GETSTATUS') {}

export class Protocol_S2C_NewWorldStatus extends ppclass('S_2_C_NEWWORLD_STATUS') {
  result = int();
  legion_id = int();
  legion_cd_time = int();
  position = int();
  reward_val = int();
  war_status = int();
}

export class Protocol_C2S_NewWorldEnter extends ppclass('C_2_S_NEWWORLD_ENTER') {}

export class Protocol_S2C_NewWorldEnter extends ppclass('S_2_C_NEWWORLD_ENTER') {
  /**
   * Success is exactly 3. A test for 0 or for any value other than 0 would misread the refusals 4
   * and 5.
   */
  enter_status = int(); // 3 entered; 4, 5 and others refused
  contribution = int();
  attack_contribution = int();
  res_attack_time = int();
  legion_id = int();
  city_id = int();
  /**
   * With move_time 1000 and the server clock at 940, the legion has 60 seconds left to wait.
   */
  move_time = int(); // from then on the legion may move again, server seconds
  transport_start_time = int();
  transport_end_time = int();
  transport_id = int();
  transport_time = int();
  transport_num = int();
  assembly_city_id = int();
  assembly_cd_time = int();
}

export class Protocol_S2C_NewWorldTimeRefresh extends ppclass('S_2_C_NEWWORLD_TIME_REFRESH') {
  season_start_time = int();
  season_end_time = int();
  war_start_time = int();
  season_name_len = count(short());
  /**
   * Bounded by the legion name limit, so changing that setting changes the season name as well.
   */
  season_name = text(limits.MAX_LEGION_NAME_LEN);
}

export class Protocol_C2S_NewWorldGetCitiesList extends ppclass('C_2_S_NEWWORLD_GET_CITIES_LIST') {}

export class NewWorldWarCity {
  city_id = int();
  country_id = int(); // owning country, 0 none
  defense = int();
  protect_time = int();
}

export class Protocol_S2C_NewWorldCityList extends ppclass('S_2_C_NEWWORLD_CITY_LIST') {
  /**
   * Number of entries in city_ary, under another name than the usual count.
   */
  city_num = count(short());
  city_ary = objects(NewWorldWarCity);
}

// Transport and spies

export class Protocol_C2S_NewWorldTransport extends ppclass('C_2_S_NEWWORLD_TRANSPORT') {
  ident = int();
}

/**
 * Returns the ident of the request, which appears once more in
 * Protocol_S2C_NewWorldTransportResult, so the start and the yield of a transport can be matched.
 */
export class Protocol_S2C_NewWorldTransportBegin extends ppclass('S_2_C_NEWWORLD_TRANSPORT_BEGIN') {
  ident = int();
  result = int();
  transport_count = int();
}

export class Protocol_S2C_NewWorldTransportResult extends ppclass(
  'S_2_C_NEWWORLD_TRANSPORT_RESULT',
) {
  ident = int();
  contribute = int();
  supplies = int();
  power = int();
  weapon_stone = int();
}

export class Protocol_C2S_NewWorldTransportPathDetail extends ppclass(
  'C_2_S_NEWWORLD_TRANSPORT_PATH_DETAIL',
) {}

export class NationalWarTransPort {
  ident = int();
  num = int();
  country_id = int();
  from_city_id = int();
  to_city_id = int();
  last_time = int();
}

/**
 * The start and end times stand once for the whole message, while last_time belongs to the single
 * transport in each record.
 */
export class Protocol_S2C_NewWorldTransportRouteInform extends ppclass(
  'S_2_C_NEWWORLD_TRANSPORT_ROUTE_INFORM',
) {
  result = int();
  transport_start_time = int();
  transport_end_time = int();
  count = count(short());
  transport_ary = objects(NationalWarTransPort);
}

export class Protocol_C2S_NewWorldPlayerTransportInfo extends ppclass(
  'C_2_S_NEWWORLD_PLAYER_TRANSPORT_INFO',
) {
  ident = int();
}

export class Protocol_S2C_NewWorldPersonalTransportInfo extends ppclass(
  'S_2_C_NEWWORLD_PERSONAL_TRANSPORT_INFO',
) {
  ident = int();
  quality = int();
}

export class Protocol_C2S_NewWorldQuitMap extends ppclass('C_2_S_NEWWORLD_QUIT_MAP') {}

export class Protocol_C2S_NewWorldSpy extends ppclass('C_2_S_NEWWORLD_SPY') {
  from_city_id = int();
  to_city_id = int();
}

/**
 * Only one city comes back, although the request names both a starting city and a target.
 */
export class Protocol_S2C_NewWorldSpyInfo extends ppclass('S_2_C_NEWWORLD_SPY_INFO') {
  city_id = int();
  result = int(); // 0: the spy is in
  spy_num = int(); // spies sent today
}

export class Protocol_C2S_NewWorldRequireCitySpyInfo extends ppclass(
  'C_2_S_NEWWORLD_REQUIRE_CITY_SPY_INFO',
) {
  city_id = int();
}

/**
 * One slot of a formation: a general with its skin and the position it holds.
 */
export class NationalWarFormation {
  general_id = int();
  skinId = int();
  pos = char();
}

export class NationalWarCitySpyInfo {
  /**
   * Protocol_C2S_NewWorldAttackSpy sends this number together with the city, so it has to be kept
   * with the entry and not replaced by a place in a sorted list.
   */
  index = int();
  name_len = count(short());
  name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  /**
   * The second person of the record, the finder; the name and server name above belong to someone
   * else.
   */
  finder_name_len = count(short());
  finder_name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN);
  finder_server_name_len = count(short());
  finder_server_name = text(limits.MAX_PEER_NAME_LEN);
  img_type = int();
  img_id = int();
  find_time = int();
  spy_time = int();
  power = int();
  is_attack = short();
  country_id = int();
  level = int();
  /**
   * The size is the fixed 5 given here and not a field of the message, so code that builds or
   * reads the record has to reckon with five slots.
   */
  formation_ary = objects(NationalWarFormation, 5);
}

/**
 * Neither this message, its records nor the End message names the city, so the sender has to
 * remember which city_id it asked about.
 */
export class Protocol_S2C_NewWorldCitySpyInfoBegin extends ppclass(
  'S_2_C_NEWWORLD_CITY_SPY_INFO_BEGIN',
) {
  count = count(short());
  spy_info_ary = objects(NationalWarCitySpyInfo);
}

export class Protocol_S2C_NewWorldCitySpyInfoEnd extends ppclass(
  'S_2_C_NEWWORLD_CITY_SPY_INFO_END',
) {
  search = int(); // searches left today
  find_spy_time = int(); // end of the pause between two searches, server seconds
}

export class Protocol_C2S_NewWorldInvestigateSpy extends ppclass('C_2_S_NEWWORLD_INVESTIGATE_SPY') {
  city_id = int();
}

export class Protocol_S2C_NewWorldSpyResult extends ppclass('S_2_C_NEWWORLD_SPY_RESULT') {
  /**
   * A number and not a yes or no: 0 means the search found nobody, 2 that two spies were found.
   */
  success = int(); // how many spies were found
  city_id = int();
}

export class Protocol_S2C_NewWorldSpySucBroadcast extends ppclass(
  'S_2_C_NEWWORLD_SPY_SUC_BROADCAST',
) {
  spy_country_id = int();
  city_country_id = int();
  power = int();
}

export class Protocol_C2S_NewWorldAttackSpy extends ppclass('C_2_S_NEWWORLD_ATTACK_SPY') {
  city_id = int();
  index = int();
}

/**
 * Repeats city_id and index, so the attacked spy can be found again in the list for that city.
 */
export class Protocol_S2C_NewWorldAttackSpyResult extends ppclass(
  'S_2_C_NEWWORLD_ATTACK_SPY_RESULT',
) {
  result = int(); // 0: the spy is caught
  city_id = int();
  index = int();
  report_id = report();
  add_ress_len = count(short());
  add_ress = text(limits.MAX_REPORT_ADDRESS_LEN);
}

export class Protocol_C2S_NewWorldGetPlayerSpyInfo extends ppclass(
  'C_2_S_NEWWORLD_GET_PLAYER_SPY_INFO',
) {}

export class NationalWarSpyCityInfo {
  city_id = int();
  end_time = int(); // end of the spying, server seconds
}

export class Protocol_S2C_NewWorldPlayerSpyInfo extends ppclass('S_2_C_NEWWORLD_PLAYER_SPY_INFO') {
  /**
   * Used and allowed numbers stand side by side: spy_num 3 with spy_limit_num 5 leaves two spies
   * to send.
   */
  spy_num = int();
  spy_limit_num = int();
  search_spy_num = int();
  search_spy_limit = int();
  spy_attack_num = int();
  count = count(short());
  city_info_ary = objects(NationalWarSpyCityInfo);
}

export class Protocol_C2S_NewWorldRequestPlayerInfo extends ppclass(
  'C_2_S_NEWWORLD_REQUEST_PLAYER_INFO',
) {
  acc_id = longlong();
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
}

/**
 * Holds names but neither acc_id nor server_id, so the answer can be tied to a player only through
 * the request that was made.
 */
export class Protocol_S2C_NewWorldPlayerInfo extends ppclass('S_2_C_NEWWORLD_PLAYER_INFO') {
  name_len = count(short());
  name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
  leave_msg_len = count(short());
  leave_msg = text(limits.MAX_LEGION_LEAVE_MSG_LEN);
  level = int();
  country_id = int();
  img_type = int();
  img_id = int();
}

// Marches, city states and formations

export class Protocol_S2C_NewWorldPlayerMoveStatus extends ppclass(
  'S_2_C_NEWWORLD_PLAYER_MOVE_STATUS',
) {
  status = int(); // the player's move state (NewWorldMoveStateEnum)
  from_city_id = int();
  to_city_id = int();
  /**
   * With move_end_time 500 and the server clock at 440, the march has 60 seconds to go.
   */
  move_end_time = int(); // server time in seconds at which the march reaches to_city_id
  prepare_cd = int();
  battle_cd = int();
  win_num = int();
  life = int(); // the player's remaining lives in the country war, out of 20
  cur_integral = int();
}

export class NationalWarBattlePlayer {
  name_len = count(short());
  name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
  level = int();
  country_id = int(); // the player's country, 1 to 3
  power = int();
  life = int();
  index = int();
}

export class Protocol_S2C_NewWorldBattlePlayerListBegin extends ppclass(
  'S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_BEGIN',
) {
  count = count(short());
  battle_player_ary = objects(NationalWarBattlePlayer);
}

export class Protocol_S2C_NewWorldBattlePlayerListEnd extends ppclass(
  'S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_END',
) {
  /**
   * The city is named only here, after the list, so players received in the Begin message cannot
   * be assigned to a city before this arrives.
   */
  city_id = int();
}

/**
 * Only the target is sent; the starting city has to be known to the receiver already.
 */
export class Protocol_C2S_NewWorldMoveToCity extends ppclass('C_2_S_NEWWORLD_MOVE_TO_CITY') {
  to_city_id = int();
}

/**
 * City ids are short and the country is a char here, though both are int in the other records of
 * the map, so this layout cannot be swapped for one of those.
 */
export class NationalWarPlayerMoveInfo {
  from_city_id = short();
  to_city_id = short();
  /**
   * A 0 is therefore an order to remove the march between these two cities, not a march to be
   * drawn empty.
   */
  member_num = int(); // players in the march; 0 takes it off the map before its time
  end_time = int(); // server time in seconds at which the march arrives
  country_id = char(); // the marching country, 1 to 3
}

export class Protocol_S2C_NewWorldPlayerMoveRoute extends ppclass(
  'S_2_C_NEWWORLD_PLAYER_MOVE_ROUTE',
) {
  count = count(short());
  move_info_ary = objects(NationalWarPlayerMoveInfo);
}

export class Protocol_C2S_NewWorldRetireFromCity extends ppclass(
  'C_2_S_NEWWORLD_RETIRE_FROM_CITY',
) {}

export class Protocol_C2S_NewWorldRequestPlayerMoveStatus extends ppclass(
  'C_2_S_NEWWORLD_REQUEST_PLAYER_MOVE_STATUS',
) {}

/**
 * Carries no city or march number, so it can refer only to the sender's own march.
 */
export class Protocol_C2S_NewWorldCancelMove extends ppclass('C_2_S_NEWWORLD_CANCEL_MOVE') {}

export class Protocol_C2S_NewWorldEnterCity extends ppclass('C_2_S_NEWWORLD_ENTER_CITY') {
  city_id = int();
}

export class NationalWarCityDef {
  city_id = int();
  def_val = int();
}

export class Protocol_S2C_NewWorldCityDefenceRefresh extends ppclass(
  'S_2_C_NEWWORLD_CITY_DEFENCE_REFRESH',
) {
  /**
   * Number of entries in city_def_ary. The list states its own length and so need not cover every
   * city.
   */
  num = count(short());
  city_def_ary = objects(NationalWarCityDef); // one entry per city: city_id (the city) and def_val
}

export class Protocol_C2S_NewWorldRequestCityStatus extends ppclass(
  'C_2_S_NEWWORLD_REQUEST_CITY_STATUS',
) {}

export class NationalWarCityBattleStatus {
  city_id = int();
  atk_num = int();
  def_num = int();
  country_id = int();
  shu_integral = int();
  wei_integral = int();
  wu_integral = int();
}

export class Protocol_S2C_NewWorldCityStatusRefresh extends ppclass(
  'S_2_C_NEWWORLD_CITY_STATUS_REFRESH',
) {
  num = count(short());
  city_status_ary = objects(NationalWarCityBattleStatus);
}

export class Protocol_C2S_NewWorldSaveBattleFormation extends ppclass(
  'C_2_S_NEWWORLD_SAVE_BATTLE_FORMATION',
) {}

export class Protocol_S2C_NewWorldSaveBattleFormation extends ppclass(
  'S_2_C_NEWWORLD_SAVE_BATTLE_FORMATION',
) {
  /**
   * The reverse of the spy answers above, where 0 is the good case.
   */
  result = int(); // 1 saved; any other value failed
}
