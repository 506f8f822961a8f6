/*
 * Declares the messages for ranking lists, a player's own place, and the totals behind the power
 * ranking. A list is asked for by type and page, and comes back as a count followed by RankInfo
 * records.
 */
import { limits } from '@/config/settings';
import { char, count, int, objects, ppclass, text, uint, ushort } from './ProtocolBase';

// Ranks of players and their fight power.

export class Protocol_C2S_LoadRankInfo extends ppclass('C_2_S_LOAD_RANK_INFO') {
  rank_type = char(); // RankTypeEnum
  page_id = char(); // server page, from 1
}

/**
 * Has no message name because it is a record inside the list reply, not a message of its own.
 */
export class RankInfo {
  player_name_len = count(ushort());
  player_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  country_id = uint();
  attack_value = int();
}

export class Protocol_S2C_LoadRankInfo extends ppclass('S_2_C_LOAD_RANK_INFO') {
  /**
   * The type is repeated but the page is not, so the reply alone does not tell which page it
   * holds.
   */
  rank_type = char();
  player_total_num = uint();
  rank_count = count(ushort());
  rank_info_ary = objects(RankInfo);
}

export class Protocol_S2C_RankSelfInfo extends ppclass('S_2_C_RANK_SELF_INFO') {
  value = int();
  rank = int();
}

export class Protocol_C2S_RankPowerSelfInfo extends ppclass('C_2_S_RANK_POWER_SELF_INFO') {}

/**
 * Same two fields as RankSelfInfo; only the message name tells the two apart.
 */
export class Protocol_S2C_RankPowerSelfInfo extends ppclass('S_2_C_RANK_POWER_SELF_INFO') {
  value = int();
  rank = int();
}

export class Protocol_C2S_RankPowerProgress extends ppclass('C_2_S_RANK_POWER_PROGRESS') {}

export class Protocol_S2C_RankPowerProgress extends ppclass('S_2_C_RANK_POWER_PROGRESS') {
  general_num_total = int();
  general_level_total = int();
  general_navy_level_total = int();
  general_eq_attr_ex_total = int();
  trans_soldier_total = int();
  general_soul_total = int();
  equip_level_total = int();
  medal_level_total = int();
  control_soldier_total = int();
  tech_level_total = int();
  bosom_friend_level_total = int();
  bosom_friend_rate_total = int();
  horse_power_total = int();
  skill_level_total = int();
  book_level_total = int();
}
