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

export class Protocol_S2C_CharLoadEnd extends ppclass('S_2_C_CHAR_LOAD_END') {}

export class Protocol_S2C_CharLoadResult extends ppclass('S_2_C_LOAD_CHAR_INFO') {
  accid = longlong();
  country_id = char();
  point_level = short();
  gf_item_id = list(uint, 3);
  comp_item_id = list(uint, 2);
  corps_id = uint();
  corps_stat = char();
  corps_contribute = int();
  money = longlong();
  vip_level = char();
  golden_coins = uint();
  city_defense_battle_credit = int();
  has_free_change_name = char();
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
  extreme_vip_time = int();
  init_general_id = int();
  general_nums_max = short();
  income_find_state = int();
  soldier_num = uint();
  silver_cross = int();
  buy_military_times = short();
  tavern_talk_nums = short();
  navy_level = short();
  vip_reward_level = char();
  plunder_nums = char();
  current_sea_instance_id = int();
  warehouse_num = short();
  vip_buy_gift_info = int();
  counts = count(short());
  counterpart_loc = list(int);
}

export class Protocol_S_2_C_CHAR_TIMELIST_INFO extends ppclass('S_2_C_CHAR_TIMELIST_INFO') {
  fight_time = uint();
  collect_time = uint();
  tech_time = uint();
  sudden_flight_time = uint();
  intersify_cd_time = uint();
  appoint_cd_time = uint();
  spin_cd_time = uint();
  move_house_cd_time = uint();
  join_crops_cd_time = uint();
  draft_cd_time = uint();
  battle_protect_cd_time = uint();
  geste_to_prestige_cd_time = uint();
  city_farm_cd_time = uint();
  invest_cd_time = uint();
  world_res_gains_cd = uint();
  plunder_cd_time = uint();
  dare_chall_cd_time = uint();
  plunder_war_cd_time = uint();
  join_super_member_cd_time = uint();
  rob_cd_time = uint();
  be_robbed_cd_time = uint();
  accelerate_cd_time = uint();
  pirate_aggress_cd_time = uint();
  pirate_aggress_fix_cd_time = uint();
  bosom_friend_cd_time = uint();
  auto_join_muti_battle_cd_time = uint();
  travel_cd_time = uint();
}

export class Protocol_C2S_DeleteCDTime extends ppclass('C_2_S_DELETE_CD_TIME') {
  cd_type = char();
  index = char();
}

export class Protocol_S2C_DeleteCDTime extends ppclass('S_2_C_DELETE_CD_TIME') {
  result = char();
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
  config_info = text(limits.NETWORK_HALF_PACKET_BYTES);
}

export class Packet_C2S_GameConfig extends ppclass('C_2_S_GAME_CONFIG') {
  config_len = count(short());
  config_info = text(limits.NETWORK_MAX_PACKET_BYTES >> 1);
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
  key = text(limits.NETWORK_MAX_PACKET_BYTES >> 1);
}

export class Packet_S2C_H5TutorInfo extends ppclass('S_2_C_H5_TUTOR_INFO') {
  len = count(ushort());
  key = text();
}
