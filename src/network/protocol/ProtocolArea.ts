/*
 * Declares the messages for browsing a world area page by page and for acting on the cities in it.
 * A page request leads to a counted list of AreaInfo, where each city is known by its slot, and a
 * separate delete message clears one slot by area, page and slot. The city-info, conquer and kick
 * requests name the player as well as the place. The same quantity can have different types in
 * different messages: area_id is an int in the page request but a char in its answer.
 */
import { limits } from '@/config/settings';
import {
  char,
  count,
  int,
  object,
  objects,
  ppclass,
  short,
  text,
  uint,
  ushort,
} from './ProtocolBase';

// One area of the world with the cities of its players.

export class Protocol_C2S_AreaGetMaxSeqNo extends ppclass('C_2_S_AREA_GETMAXSEQNO') {
  area_id = int();
}

export class Protocol_S2C_AreaGetMaxSeqNo extends ppclass('S_2_C_AREA_MAXSEQNO') {
  area_id = char();
  /**
   * A uint for the area as a whole, not to be confused with the char seq_no of AreaInfo, which is
   * a slot on one page.
   */
  city_seq_no = uint();
}

export class Protocol_C2S_AreaPartLoad extends ppclass('C_2_S_AREA_PARTLOAD') {
  area_id = int();
  part_id = int(); // page, from 1
}

export class AreaInfo {
  /**
   * Place a city by this value and not by its index in areaInfos. Once slot 1 is empty, a page may
   * hold only slots 0 and 2, and the second entry then belongs in slot 2.
   */
  seq_no = char(); // slot of the city on its page, from 0
  playerNameLen = count(ushort());
  playerName = text(limits.MAX_ACCOUNT_NAME_LEN);
  flagNameLen = count(ushort());
  flagName = text(limits.MAX_FLAG_NAME_LEN);
  isRefuseFight = char();
  appeance_type = char();
  country_type = char(); // the owner's country, 0 for none
  attackVal = int();
  /**
   * A duration, so it is exact only on arrival: 90 received 30 seconds ago means 60 seconds are
   * left.
   */
  protectTime = uint(); // remaining protection of the city in seconds
  officer = char();
  city_skin = int();
  owner_lvl = int();
}

export class Protocol_S2C_AreaPartLoad extends ppclass('S_2_C_AREA_REQUEST_PARTLOAD') {
  area_id = char();
  part_id = uint(); // the page, from 1
  city_count = count(char());
  areaInfos = objects(AreaInfo);
}

/**
 * All three fields are needed to find the city, since slot numbers start again from 0 on each
 * page.
 */
export class Protocol_S2C_Area_Player_Del extends ppclass('S_2_C_AREA_PLAYER_DEL') {
  area_id = char();
  page_id = uint();
  seq_no = char(); // slot that became empty
}

export class Protocol_C2S_AreaCityInfo extends ppclass('C_2_S_AREA_CITYINFO') {
  world_area_id = uint();
  area_zone_index = uint();
  zone_index = char();
  name_len = count(ushort());
  player_name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

export class MasterNameInfo {
  feudatory_name_len = count(ushort());
  feudatory_name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

export class AreaZoneMasterInfo {
  /**
   * Static, so it is set when the class is defined, before any instance initialiser below reads
   * it.
   */
  static readonly MASTER_NAME_INFO_NUM = 5;
  majesty_name_len = count(short());
  majesty_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  /**
   * The size is fixed at five by the constant, which is why no count field stands before this list
   * as it does before areaInfos.
   */
  master_name_infos = objects(MasterNameInfo, AreaZoneMasterInfo.MASTER_NAME_INFO_NUM);
}

export class Protocol_S2C_AreaCityInfo extends ppclass('S_2_C_AREA_ZONE_INFO') {
  leaveMsgLen = count(ushort());
  leaveMsg = text(limits.MAX_LEAVE_MSG_LEN);
  world_area_id = uint();
  area_zone_id = uint();
  zone_index = char();
  charac_lvl = ushort();
  master_info = object(AreaZoneMasterInfo);
  cropsId = uint();
  img_type = char();
  img_id = int();
}

export class Protocol_C2S_AreaMoveCity extends ppclass('C_2_S_AREA_MOVECITY') {
  area_id_R = uint();
  area_id_D = uint();
}

export class Protocol_S2C_AreaMoveCity extends ppclass('S_2_C_MOVEIN_RES') {
  res = char(); // 0 = moved
  area_id = uint();
  area_page = uint();
  area_page_index = char();
  /**
   * A length of time, unlike cd_time in the arena messages, which is a moment on the server clock.
   */
  cd_time = uint(); // cooldown in seconds
}

export class Protocol_C2S_Conquer_Charac extends ppclass('C_2_S_CONQUER_CHARAC') {
  area_id = uint();
  page_id = uint();
  seq_no = char();
  name_len = count(ushort());
  player_name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

export class Protocol_S2C_Conquer_Charac extends ppclass('S_2_C_CONQUER_RES') {
  ret = char();
}

export class Protocol_C2S_Kick_Player extends ppclass('C_2_S_KICK_PLAYER') {
  area_id = uint();
  name_len = count(ushort());
  player_name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

export class Protocol_S2C_Kick_Player extends ppclass('S_2_C_KICK_PLAYER') {
  ret = char();
}

export class Protocol_C2S_FollowerInfo extends ppclass('C_2_S_FOLLOWER_INFO') {
  name_len = count(short());
  player_name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

export class Protocol_S2C_FollowerInfo extends ppclass('S_2_C_FOLLOWER_INFO') {
  name_len = count(short());
  player_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  lvl = short();
  honor = int();
  corp_id = int();
  world_area_id = int();
  area_zone_index = int();
  img_type = char();
  img_id = int();
  corpsNameLen = count(short());
  corpsName = text(limits.MAX_CROPS_NAME_LEN);
}
