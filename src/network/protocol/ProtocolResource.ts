import { limits } from '@/config/settings';
import { char, count, int, objects, ppclass, short, text, uint, ushort } from './ProtocolBase';

export class Protocol_C2S_AreaResInfo extends ppclass('C_2_S_REQUEST_AREA_RES_INDO') {
  area_id = uint();
  page_id = uint();
}

export class Protocol_C2S_Occupy_Res extends ppclass('C_2_S_REQUEST_OOCCUPY_RES') {
  area_id = uint();
  page_id = uint();
  seq_no = char();
}

export class AreaResInfo {
  id = uint();
  owner_name_len = count(short());
  owner_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  flag_len = count(short());
  flag = text(limits.MAX_FLAG_NAME_LEN);
  plunderFlag = char();
  plunderCDTime = uint();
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
  keep_time = uint();
  add_time_num = uint();
  lvl = ushort();
  owner_name_len = count(ushort());
  owner_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  countryId = int();
  plunderCdTime = int();
  plunderFlag = char();
}

export class Protocol_C2S_Abandon_Res extends ppclass('C_2_S_REQUEST_ABANDON_RES') {
  area_id = uint();
  page_id = uint();
  seq_no = char();
}

export class Protocol_C2S_Double_Res extends ppclass('C_2_S_DOUBLE_RES_PRODUCT') {
  area_id = uint();
  page_id = uint();
  seq_no = char();
}

export class Protocol_S2C_Double_Res extends ppclass('S_2_C_DOUBLE_RES_PRODUCT') {
  ret = char();
}

export class Protocol_C2S_Patrol_Res extends ppclass('C_2_S_PATROL_RES') {
  area_id = uint();
  page_id = uint();
  seq_no = char();
}

export class Protocol_S2C_Patrol_Res extends ppclass('S_2_C_PATROL_RES') {
  ret = char();
}

export class Protocol_C2S_Plunder_Res extends ppclass('C_2_S_PLUNDER_RES') {
  area_id = uint();
  page_id = uint();
  seq_no = char();
}

export class Protocol_S2C_Plunder_Res extends ppclass('S_2_C_PLUNDER_RES') {
  ret = char();
  resType = char();
  cdTime = uint();
  plunderNums = uint();
  resBenifit = uint();
}

export class Protocol_C2S_Res_Time_Add extends ppclass('C_2_S_PLUNDER_RES_TIME_ADD') {
  area_id = uint();
  page_id = uint();
  seq_no = char();
}

export class Protocol_S2C_Res_Time_Add extends ppclass('S_2_C_PLUNDER_RES_TIME_ADD') {
  area_id = uint();
  page_id = uint();
  seq_no = char();
  keep_time = int();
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
  cdTime = uint();
}
