import { limits } from '@/config/settings';
import {
  char,
  count,
  int,
  list,
  longlong,
  objects,
  ppclass,
  short,
  text,
  uint,
  ushort,
} from './ProtocolBase';

// The character: its data at login, countdowns, settings and progress of the guide.

export class Protocol_S2C_CharLoadEnd extends ppclass('S_2_C_CHAR_LOAD_END') {}

export class Protocol_S2C_CharLoadResult extends ppclass('S_2_C_LOAD_CHAR_INFO') {
  accid = longlong();
  country_id = char(); // COUNTRY_TYPE
  point_level = short();
  gf_item_id = list(uint, 3); // db ids worn in the solo-weapon slots; 0 empty
  comp_item_id = list(uint, 2); // db ids in the composition slots; 0 empty
  corps_id = uint(); // the player's corps; 0 none
  corps_stat = char(); // membership, CropsStateEnum
  corps_contribute = int();
  money = longlong();
  vip_level = char();
  golden_coins = uint();
  city_defense_battle_credit = int();
  has_free_change_name = char(); // non-zero: the next change of name is free
  military_order = uint();
  world_area_id = int();
  area_id = int();
  prestige = uint();
  soul = longlong();
  food = longlong();
  farmland_harvest_num = char();
  geste = uint();
  train_nums = char();
  insignia_num = uint();
  extreme_vip_time = int(); // extreme-VIP time; 0 none
  init_general_id = int();
  general_nums_max = short();
  income_find_state = int(); // bit 0: recovery offered; bit n: kind n used
  soldier_num = uint();
  silver_cross = int();
  buy_military_times = short();
  tavern_talk_nums = short();
  navy_level = short();
  vip_reward_level = char();
  plunder_nums = char();
  current_sea_instance_id = int(); // current sea instance; 0 none
  warehouse_num = short();
  vip_buy_gift_info = int(); // bit n set: the gift of VIP level n is bought
  counts = count(short());
  counterpart_loc = list(int);
}

export class Protocol_S_2_C_CHAR_TIMELIST_INFO extends ppclass('S_2_C_CHAR_TIMELIST_INFO') {
  fight_time = uint(); // seconds left of MILITARY
  collect_time = uint(); // seconds left of COLLECTION
  tech_time = uint(); // seconds left of TECHNOLOGY
  sudden_flight_time = uint(); // seconds left of BOOMING
  intersify_cd_time = uint(); // seconds left of STRENGTHEN
  appoint_cd_time = uint(); // seconds left of DELEGATE
  spin_cd_time = uint(); // seconds left of PRODUCTION
  move_house_cd_time = uint(); // seconds left of MOVE_CITY
  join_crops_cd_time = uint(); // seconds left of JOIN_CORPS
  draft_cd_time = uint(); // seconds left of DRAFT
  battle_protect_cd_time = uint(); // seconds left of PROTECTED
  geste_to_prestige_cd_time = uint(); // seconds left of GESTE_TO_PRESTIGE
  city_farm_cd_time = uint(); // seconds left of CITY_FIELD
  invest_cd_time = uint(); // seconds left of DEVELOP
  world_res_gains_cd = uint(); // seconds left of world_res_gains_cd
  plunder_cd_time = uint(); // seconds left of plunder_cd_time
  dare_chall_cd_time = uint(); // seconds left of dare_chall_cd_time
  plunder_war_cd_time = uint(); // seconds left of plunder_war_cd_time
  join_super_member_cd_time = uint(); // seconds left of join_super_member_cd_time
  rob_cd_time = uint(); // seconds left of rob_cd_time
  be_robbed_cd_time = uint(); // seconds left of be_robbed_cd_time
  accelerate_cd_time = uint(); // seconds left of accelerate_cd_time
  pirate_aggress_cd_time = uint(); // seconds left of pirate_aggress_cd_time
  pirate_aggress_fix_cd_time = uint(); // seconds left of pirate_aggress_fix_cd_time
  bosom_friend_cd_time = uint(); // seconds left of LOOKING_SOMEONE
  auto_join_muti_battle_cd_time = uint(); // seconds left of AUTO_JOIN_MUTI_BATTLE_CD_TIME
  travel_cd_time = uint(); // seconds left of TRAVEL
}

export class Protocol_C2S_DeleteCDTime extends ppclass('C_2_S_DELETE_CD_TIME') {
  cd_type = char(); // the cooldown, CDTimeEnum
  index = char();
}

export class Protocol_S2C_DeleteCDTime extends ppclass('S_2_C_DELETE_CD_TIME') {
  result = char(); // 0 when the cooldown was cleared
  cd_type = char();
  index = char();
}

export class ProtocolMaterial {
  material_type = short();
  material_count = int();
}

export class Protocol_S2C_SkillCardInfo extends ppclass('S_2_C_SKILL_CARD_INFO') {
  count = count(short());
  items = objects(ProtocolMaterial);
}

export class Protocol_S_2_C_UpdateBenefit extends ppclass('S_2_C_UPDATE_BENEFIT') {
  money = longlong();
  goldenCoins = uint();
  geste = uint();
  prestige = uint();
  militoryOrder = uint();
  food = longlong();
  soldier_num = uint();
  tower_order = int();
  soul_num = longlong();
  insignia_num = uint();
  silver_cross = int();
  athletics_integral = int();
}

export class Packet_S2C_GameConfig extends ppclass('S_2_C_GAME_CONFIG') {
  config_len = count(short());
  config_info = text(limits.NETWORK_HALF_PACKET_BYTES); // a JSON object as text; may be empty
}

export class Packet_C2S_GameConfig extends ppclass('C_2_S_GAME_CONFIG') {
  config_len = count(short());
  config_info = text(limits.NETWORK_MAX_PACKET_BYTES >> 1); // the JSON object as text
}

export class Packet_C2S_InComeFind extends ppclass('C_2_S_INCOME_FIND') {
  incomeStatus = int();
  type = int();
}

export class Packet_S2C_InComeFind extends ppclass('S_2_C_INCOME_FIND') {
  incomeStatus = int();
  costType = int();
}

export class Packet_S2C_PromptPointUpdate extends ppclass('S_2_C_PROMPT_POINT_UPDATE') {
  promptType = int();
  value = int();
}

export class Packet_C2S_H5TutorInfo extends ppclass('C_2_S_H5_TUTOR_INFO') {
  len = count(ushort());
  key = text(limits.NETWORK_MAX_PACKET_BYTES >> 1); // empty asks for the stored progress
}

export class Packet_S2C_H5TutorInfo extends ppclass('S_2_C_H5_TUTOR_INFO') {
  len = count(ushort());
  key = text();
}
