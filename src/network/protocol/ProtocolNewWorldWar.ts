import { limits } from '@/config/settings';
import {
  count,
  double,
  int,
  list,
  longlong,
  objects,
  ppclass,
  report,
  short,
  text,
} from './ProtocolBase';

// The wars between the countries of the new world.

// Fights and assembly

export class Protocol_S2C_NewWorldPlayerStatus extends ppclass('S_2_C_NEWWORLD_PLAYER_STATUS') {
  cross_index = int(); // the player's status: 0 old world, 131 in the new world
  cd_time = int(); // end of the cool-down for entering, server seconds
}

export class Protocol_C2S_NewWorldRefreshTeam extends ppclass('C_2_S_NEWWORLD_REFRESH_TEAM') {}

export class Protocol_C2S_NewWorldAttackEnemyTeam extends ppclass(
  'C_2_S_NEWWORLD_ATTACK_ENEMY_TEAM',
) {
  battle_index = int();
}

export class NationalWarBattleHistory {
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  report_add_ress_len = count(short());
  report_add_ress = text(limits.MAX_REPORT_ADDRESS_LEN);
  report_id = report();
  is_win = int(); // non-zero when the player of this history won
  is_atk = int(); // non-zero when the player of this history was the attacker
  win_num = int();
  city_id = int();
  battle_time = int();
}

export class Protocol_S2C_NewWorldAttackEnemyTeam extends ppclass(
  'S_2_C_NEWWORLD_ATTACK_ENEMY_TEAM',
) {
  result = int(); // 0: the fight took place; any other value: refused
  battle_index = int();
  win_num = int();
  life = int();
  cur_integral = int();
  status = int();
  opp_life = int();
  opp_status = int();
  history = objects(NationalWarBattleHistory, 1);
}

export class Protocol_S2C_NewWorldNoticeEnemyTeam extends ppclass(
  'S_2_C_NEWWORLD_NOTICE_ENEMY_TEAM',
) {
  win_num = int();
  life = int();
  cur_integral = int();
  status = int();
  history = objects(NationalWarBattleHistory, 1);
}

export class Protocol_C2S_NewWorldAttackWall extends ppclass('C_2_S_NEWWORLD_ATTACK_WALL') {}

export class Protocol_S2C_NewWorldAttackWall extends ppclass('S_2_C_NEWWORLD_ATTACK_WALL') {
  result = int(); // a value above 0: refused; otherwise the attack took place
  status = int();
  city_id = int();
  life = int();
  cur_integral = int();
}

export class Protocol_C2S_NewWorldHistoryAttackRecord extends ppclass(
  'C_2_S_NEWWORLD_HISTORY_ATTACK_RECORD',
) {}

export class Protocol_S2C_NewWorldHistoryAttackRecordBegin extends ppclass(
  'S_2_C_NEWWORLD_HISTORY_ATTACK_RECORD_BEGIN',
) {
  count = count(short());
  history_ary = objects(NationalWarBattleHistory);
}

export class Protocol_S2C_NewWorldHistoryAttackRecordEnd extends ppclass(
  'S_2_C_NEWWORLD_HISTORY_ATTACK_RECORD_END',
) {}

export class NationalWarBattlePlayerInfo {
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  country_id = int();
}

export class Protocol_S2C_NewWorldCityPlayerInfoRefresh extends ppclass(
  'S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH',
) {
  city_id = int();
  shu_num = int(); // players of country 1 in the city
  wei_num = int(); // players of country 3 in the city
  wu_num = int(); // players of country 2 in the city
  country_id = int();
  count = count(short());
  player_info_ary = objects(NationalWarBattlePlayerInfo);
}

export class Protocol_C2S_NewWorldCityLeave extends ppclass('C_2_S_NEWWORLD_CITY_LEAVE') {}

export class Protocol_C2S_NewWorldSetupAssemblyCity extends ppclass(
  'C_2_S_NEWWORLD_SETUP_ASSEMBLY_CITY',
) {
  city_id = int();
}

export class Protocol_S2C_NewWorldSetupAssemblyCity extends ppclass(
  'S_2_C_NEWWORLD_SETUP_ASSEMBLY_CITY',
) {
  city_id = int();
  cd_time = int();
}

export class Protocol_C2S_NewWorldSetupAssemblyPlayerCount extends ppclass(
  'C_2_S_NEWWORLD_SETUP_ASSEMBLY_PLAYER_COUNT',
) {}

export class Protocol_S2C_NewWorldSetupAssemblyPlayerCount extends ppclass(
  'S_2_C_NEWWORLD_SETUP_ASSEMBLY_PLAYER_COUNT',
) {
  city_id = int();
  player_count = int();
}

export class Protocol_S2C_NewWorldCountryWarStatus extends ppclass(
  'S_2_C_NEWWORLD_COUNTRY_WAR_STATUS',
) {
  war_status = int(); // the country-war state, CountryWarStateEnum
}

// Reports and ranks

export class NationalWarCityLegion {
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
  integral = int(); // the legion's integral (in a city: its share of the city)
}

export class NationalWarReport {
  win_num = int();
  failed_num = int();
  atk_wall_num = int();
  battle_integral = int();
  city_integral = int();
  occupy_city_num = int();
  occupied_city_num = int();
  rank = int(); // the country's place among the three countries, 1 to 3
  country_id = int(); // the country (1, 2 or 3, as Role.countryId)
  top_legion_ary = objects(NationalWarCityLegion, 3);
}

export class Protocol_S2C_NewWorldWarCountryReportInfo extends ppclass(
  'S_2_C_NEWWORLD_WAR_COUNTRY_REPORT_INFO',
) {
  rank = int(); // the player's personal place in the war; 0 = not ranked
  has_reward = int(); // state of the player's war reward: 0 nothing to claim, 1 claimable
  integral = int();
  player_rank_max = int();
  war_end_time = int(); // end of the war, server clock in seconds
  battle_report_ary = objects(NationalWarReport, 3);
}

export class Protocol_C2S_NewWorldPersonalIntegralRank extends ppclass(
  'C_2_S_NEWWORLD_PERSONAL_INTEGRAL_RANK',
) {}

export class NationalWarPlayerRank {
  acc_id = longlong();
  rank = int(); // place, 1 = best
  country_id = int(); // the player's country; 0 or less = none
  integral = int();
  legion_id = int(); // the player's legion; 0 or less = none
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN); // the legion's name; empty = none
}

export class Protocol_S2C_NewWorldPersonalIntegralRank extends ppclass(
  'S_2_C_NEWWORLD_PERSONAL_INTEGRAL_RANK_BEGIN',
) {
  count = count(short());
  player_rank_ary = objects(NationalWarPlayerRank);
}

export class Protocol_S2C_NewWorldPersonalIntegralRankEnd extends ppclass(
  'S_2_C_NEWWORLD_PERSONAL_INTEGRAL_RANK_END',
) {
  rank = int(); // the player's own place; 0 = not ranked
  integral = int();
  rank_max = int();
  legion_id = int();
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
  draw_num = count(short());
  integral_ary = list(int); // draw_num values: the score thresholds of the claimed score rewards
}

export class Protocol_C2S_NewWorldLegionIntegralRank extends ppclass(
  'C_2_S_NEWWORLD_LEGION_INTEGRAL_RANK',
) {}

export class NationalWarLegionRank {
  rank = int(); // place, 1 = best
  country_id = int();
  integral = int();
  legion_id = int();
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
}

export class Protocol_S2C_NewWorldLegionIntegralRankBegin extends ppclass(
  'S_2_C_NEWWORLD_LEGION_INTEGRAL_RANK_BEGIN',
) {
  count = count(short());
  legion_rank_ary = objects(NationalWarLegionRank);
}

export class Protocol_S2C_NewWorldLegionIntegralRankEnd extends ppclass(
  'S_2_C_NEWWORLD_LEGION_INTEGRAL_RANK_END',
) {
  rank = int();
  integral = int();
  legion_id = int();
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
}

// Occupied cities and rewards

export class Protocol_C2S_NewWorldGetCityReward extends ppclass('C_2_S_NEWWORLD_GET_CITY_REWARD') {}

export class Protocol_S2C_NewWorldGetCityReward extends ppclass('S_2_C_NEWWORLD_GET_CITY_REWARD') {
  is_draw = int();
  gold = int(); // gold granted; 0 or less means that nothing was granted
}

export class Protocol_C2S_NewWorldRequestLegionOccupancy extends ppclass(
  'C_2_S_NEWWORLD_REQUEST_LEGION_OCCUPANCY',
) {}

export class NationalWarLegionOccupyInfo {
  city_id = int();
  city_integral = int();
  occupy_val = double(); // the legion's occupancy of the city as a fraction
}

export class Protocol_S2C_NewWorldLegionOccupancy extends ppclass(
  'S_2_C_NEWWORLD_LEGION_OCCUPANCY',
) {
  legion_id = int();
  count = count(short());
  occupy_info_ary = objects(NationalWarLegionOccupyInfo);
}

export class Protocol_C2S_NewWorldRequestCityLegionOccupyInfo extends ppclass(
  'C_2_S_NEWWORLD_REQUEST_CITY_LEGION_OCCUPY_INFO',
) {
  city_id = int();
}

export class Protocol_S2C_NewWorldCityLegionOccupancy extends ppclass(
  'S_2_C_NEWWORLD_CITY_LEGION_OCCUPANCY',
) {
  city_id = int();
  country_id = int(); // the country that holds the city (COUNTRY_TYPE)
  legion_num = int();
  shu_num = int();
  wei_num = int();
  wu_num = int();
  count = count(short());
  city_legion_ary = objects(NationalWarCityLegion);
}

export class Protocol_S2C_NewWorldCityBattleResult extends ppclass(
  'S_2_C_NEWWORLD_CITY_BATTLE_RESULT',
) {
  shu_integral = int();
  wei_integral = int();
  wu_integral = int();
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
}

export class Protocol_C2S_NewWorldAttackPlayer extends ppclass('C_2_S_NEWWORLD_ATTACK_PLAYER') {
  acc_id = longlong();
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
}

export class Protocol_S2C_NewWorldAttackEnemy extends ppclass('S_2_C_NEWWORLD_ATTACK_ENEMY') {
  error = int(); // 0 success
  is_win = int();
  report_id = report();
  add_ress_len = count(short());
  add_ress = text(limits.MAX_REPORT_ADDRESS_LEN);
}

export class Protocol_C2S_NewWorldGetOccupancyReward extends ppclass(
  'C_2_S_NEWWORLD_GET_OCCUPANCY_REWARD',
) {}

export class Protocol_S2C_NewWorldOccupancyReward extends ppclass(
  'S_2_C_NEWWORLD_OCCUPANCY_REWARD',
) {
  occupy_val = double();
  reset_time = int();
}

export class Protocol_C2S_NewWorldGetCountryWarReward extends ppclass(
  'C_2_S_NEWWORLD_GET_COUNTRY_WAR_REWARD',
) {
  use_gold = int(); // 0: claim in the ordinary way
}

export class Protocol_S2C_NewWorldGetCountryWarReward extends ppclass(
  'S_2_C_NEWWORLD_GET_COUNTRY_WAR_REWARD',
) {
  result = int(); // 0 on success, any other value on failure
  use_gold = int();
}

export class Protocol_C2S_NewWorldRequestOccupancyCityInfo extends ppclass(
  'C_2_S_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO',
) {}

export class Protocol_S2C_NewWorldRequestOccupancyCityInfo extends ppclass(
  'S_2_C_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO',
) {
  is_draw = int(); // non-zero when the occupied-city reward has been claimed
  l_num = int();
  s_num = int();
  p_num = int();
  war_end_time = int(); // end of the last country war in server seconds
}

export class Protocol_C2S_NewWorldReturnOldWorld extends ppclass(
  'C_2_S_NEWWORLD_RETURN_OLD_WORLD',
) {}

export class Protocol_S2C_NewWorldReturnOldWorld extends ppclass(
  'S_2_C_NEWWORLD_RETURN_OLD_WORLD',
) {
  result = int();
  cd_time = int(); // end of the cool-down for entering, server seconds
}

// Results and scores

export class Protocol_C2S_NewWorldLegionReportInfo extends ppclass(
  'C_2_S_NEWWORLD_LEGION_REPORT_INFO',
) {}

export class Protocol_C2S_NewWorldGetIntegralRankReward extends ppclass(
  'C_2_S_NEWWORLD_GET_INTEGRAL_RANK_REWARD',
) {
  integral = int();
}

export class Protocol_S2C_NewWorldGetIntegralRankReward extends ppclass(
  'S_2_C_NEWWORLD_GET_INTEGRAL_RANK_REWARD',
) {
  result = int(); // 0 claimed; any other value refused
  integral = int();
}

export class NationalWarBattlePlayerSimple {
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  country_id = int(); // the player's country, 1 to 3
  formation_id = int();
  win_num = int();
}

export class NationalWarCityBattleResult {
  report_id = report();
  is_win = int(); // the battle's outcome, 1 a win
  add_ress_len = count(short());
  add_ress = text(limits.MAX_REPORT_ADDRESS_LEN);
  atk_player = objects(NationalWarBattlePlayerSimple, 1);
  def_player = objects(NationalWarBattlePlayerSimple, 1);
}

export class Protocol_S2C_NewWorldBattleResult extends ppclass('S_2_C_NEWWORLD_BATTLE_RESULT') {
  battle_num = count(short());
  battle_result_ary = objects(NationalWarCityBattleResult);
}

export class Protocol_C2S_NewWorldLegionRankInfo extends ppclass(
  'C_2_S_NEWWORLD_LEGION_RANK_INFO',
) {}

export class NationalWarLegionRankInfo {
  rank = int();
  country_id = int();
  value = int();
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
}

export class Protocol_S2C_NewWorldLegionRankInfo extends ppclass(
  'S_2_C_NEWWORLD_LEGION_RANK_INFO',
) {
  rank_num = count(short());
  rank_ary = objects(NationalWarLegionRankInfo);
}

export class Protocol_S2C_NewWorldLegionRankInfoEnd extends ppclass(
  'S_2_C_NEWWORLD_LEGION_RANK_INFO_END',
) {
  rank = int();
  value = int();
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
}

export class Protocol_C2S_NewWorldPlayerRankInfo extends ppclass(
  'C_2_S_NEWWORLD_PLAYER_RANK_INFO',
) {
  rank_type = int(); // which list: the rank window asks for 1, its contribution list
}

export class NationalWarPlayerRankInfo {
  acc_id = longlong();
  rank = int();
  country_id = int();
  value = int();
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
}

export class Protocol_S2C_NewWorldPlayerRankInfo extends ppclass(
  'S_2_C_NEWWORLD_PLAYER_RANK_INFO',
) {
  rank_num = count(short());
  rank_ary = objects(NationalWarPlayerRankInfo);
}

export class Protocol_S2C_NewWorldPlayerRankInfoEnd extends ppclass(
  'S_2_C_NEWWORLD_PLAYER_RANK_INFO_END',
) {
  rank_type = int();
  rank = int();
  value = int();
}

export class Protocol_C2S_NewWorldCountryScoreInfo extends ppclass(
  'C_2_S_NEWWORLD_COUNTRY_SCORE_INFO',
) {}

export class Protocol_S2C_NewWorldCountryScoreInfo extends ppclass(
  'S_2_C_NEWWORLD_COUNTRY_SCORE_INFO',
) {
  shuScore = int();
  weiScore = int();
  wuScore = int();
}
