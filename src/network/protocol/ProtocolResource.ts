import { limits } from '@/config/settings';
import { char, count, int, objects, ppclass, short, text, uint, ushort } from './ProtocolBase';

// Resource points: farmland and silver mines.

export class Protocol_C2S_AreaResInfo extends ppclass('C_2_S_REQUEST_AREA_RES_INDO') {
  area_id = uint();
  page_id = uint();
}

export class Protocol_C2S_Occupy_Res extends ppclass('C_2_S_REQUEST_OOCCUPY_RES') {
  area_id = uint();
  page_id = uint();
  seq_no = char(); // the point's slot on the page, 0 to 19
}

export class AreaResInfo {
  id = uint();
  owner_name_len = count(short());
  owner_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  flag_len = count(short());
  flag = text(limits.MAX_FLAG_NAME_LEN);
  plunderFlag = char(); // not 0 while the point's production is doubled
  plunderCDTime = uint(); // seconds of plunder protection left
}

export class Protocol_S2C_AreaResInfo extends ppclass('S_2_C_AREA_RES_INFO') {
  area_id = uint();
  page_id = uint();
  res_counts = count(char());
  res_infos = objects(AreaResInfo);
}

export class Protocol_C2S_ResOwnerInfo extends ppclass('C_2_S_REQUEST_RES_OWNER_INFO') {
  area_id = uint();
  page_id = uint();
  seq_no = char();
}

export class Protocol_S2C_ResOwnerInfo extends ppclass('S_2_C_RES_OWNER_INFO') {
  area_id = uint();
  page_id = uint();
  seq_no = char();
  addtion_yield = uint();
  keep_time = uint(); // seconds left of the current occupation
  add_time_num = uint();
  lvl = ushort();
  owner_name_len = count(ushort());
  owner_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  countryId = int();
  plunderCdTime = int(); // seconds of plunder protection left
  plunderFlag = char(); // not 0 while production is doubled
}

export class Protocol_C2S_Abandon_Res extends ppclass('C_2_S_REQUEST_ABANDON_RES') {
  area_id = uint();
  page_id = uint();
  seq_no = char(); // the point's slot on the page, 0 to 19
}

export class Protocol_C2S_Double_Res extends ppclass('C_2_S_DOUBLE_RES_PRODUCT') {
  area_id = uint();
  page_id = uint();
  seq_no = char(); // the point's slot on the page, 0 to 19
}

export class Protocol_S2C_Double_Res extends ppclass('S_2_C_DOUBLE_RES_PRODUCT') {
  ret = char(); // 1 refused, any other value done
}

export class Protocol_C2S_Patrol_Res extends ppclass('C_2_S_PATROL_RES') {
  area_id = uint();
  page_id = uint();
  seq_no = char(); // the point's slot on the page, 0 to 19
}

export class Protocol_S2C_Patrol_Res extends ppclass('S_2_C_PATROL_RES') {
  ret = char();
}

export class Protocol_C2S_Plunder_Res extends ppclass('C_2_S_PLUNDER_RES') {
  area_id = uint();
  page_id = uint();
  seq_no = char(); // the point's slot on the page, 0 to 19
}

export class Protocol_S2C_Plunder_Res extends ppclass('S_2_C_PLUNDER_RES') {
  ret = char();
  resType = char(); // 2 food from a farmland, 3 coin from a silver mine
  cdTime = uint();
  plunderNums = uint(); // the player's plunders counted so far
  resBenifit = uint();
}

export class Protocol_C2S_Res_Time_Add extends ppclass('C_2_S_PLUNDER_RES_TIME_ADD') {
  area_id = uint();
  page_id = uint();
  seq_no = char(); // the point's slot on the page, 0 to 19
}

export class Protocol_S2C_Res_Time_Add extends ppclass('S_2_C_PLUNDER_RES_TIME_ADD') {
  area_id = uint();
  page_id = uint();
  seq_no = char();
  keep_time = int(); // seconds of occupation left after the extension
  use_num = int();
}

export class Packet_S2C_Update_Res_Nums extends ppclass('S_2_C_UPDATE_RES_NUMS') {
  fram_nums = char();
  silver_nums = char();
}

export class Protocol_C2S_Res_Occupancy_Info extends ppclass('C_2_S_RES_OCCUPANCY_INFO') {}

export class Protocol_S2C_Res_Occupancy_Info extends ppclass('S_2_C_RES_OCCUPANCY_INFO') {
  farmResOccupyNum = int();
  silverResOccupyNum = int();
  cdTime = uint(); // seconds left before the player may occupy again; 0 when free
}
