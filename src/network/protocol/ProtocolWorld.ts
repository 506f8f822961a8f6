import { limits } from '@/config/settings';
import {
  char,
  count,
  double,
  int,
  list,
  longlong,
  object,
  objects,
  ppclass,
  short,
  text,
  uchar,
  uint,
  ulonglong,
  ushort,
} from './ProtocolBase';

// The world map and the battles of corps over its areas.

export class Protocol_C2S_WorldData extends ppclass('C_2_S_WORLD_DATA') {}

export class WorldData {
  world_area_id = uint(); // the area: ident of a row of the world map table
  countroy = char(); // the country that now holds the area; COUNTRY_TYPE.NEUTRAL for none
  flag_len = count(ushort());
  flag = text(limits.MAX_FLAG_NAME_LEN);
  can_move_in = char(); // non-zero: the player may move the city into this area
}

export class Protocol_S2C_WorldData extends ppclass('S_2_C_WORLD_AREA_OPENED') {
  count = count(char());
  world_data = objects(WorldData);
}

export class Protocol_C2S_WorldAreaInfo extends ppclass('C_2_S_WORLD_AREA_INFO') {
  world_area_id = int();
}

export class Protocol_S2C_WorldAreaInfo extends ppclass('S_2_C_WORLD_AREA_INFO') {
  world_area_id = char(); // the area (8-bit here, 32-bit in the request)
  is_open = char(); // city gate: 1 open, 0 closed
  keep_time = uint();
  legion_id = uint();
  legion_lvl = uint();
  prosperity = double();
  week_prosperity = double();
  legion_name_len = count(ushort());
  legion_name = text(limits.MAX_CROPS_NAME_LEN);
  dev_val = list(double, 3); // by direction of development
}

export class Protocol_C2S_World_Invest extends ppclass('C_2_S_WORLD_INVEST') {
  world_area_id = uint();
  dev_type = char(); // development direction 0, 1 or 2 (index into dev_val)
  invest_type = char(); // investment kind: index into the city-develop types of the Types table
}

export class Protocol_C2S_LoadResBenefitInfo extends ppclass('C_2_S_LOAD_RES_BENEFIT_INFO') {
  world_area_id = int();
}

export class Protocol_S2C_LoadResBenefitInfo extends ppclass('S_2_C_LOAD_RES_BENEFIT_INFO') {
  world_area_id = int();
  gain_benefit = uint();
  cur_gain_nums = char();
}

export class Protocol_C2S_GainResBenefitInfo extends ppclass('C_2_S_GAIN_WORLD_RES_BENEFIT') {
  world_area_id = int();
}

export class Protocol_S2C_GainResBenefitInfo extends ppclass('S_2_C_GAIN_WORLD_RES_BENEFIT') {
  ret = char(); // 0 success
  area_type = char(); // WorldObjectType of the point: FARMLAND or SILVER
  gain_benefit = uint();
}

export class Protocol_C2S_GiveupWorldRes extends ppclass('C_2_S_GIVEUP_WORLD_RES') {
  world_area_id = int();
}

export class Protocol_S2C_GiveupWorldRes extends ppclass('S_2_C_GIVEUP_WORLD_RES') {
  ret = char(); // 0 success
}

export class Protocol_C2S_CityDoor extends ppclass('C_2_S_CITY_DOOR') {
  world_area_id = int();
  opType = char();
}

export class Protocol_S2C_CityDoor extends ppclass('S_2_C_CITY_DOOR') {
  ret = char(); // 0 success
}

export class Protocol_S2C_World_Invest extends ppclass('S_2_C_INVEST_RES') {
  world_area_id = uint();
  cool_time = uint(); // investment cool-down in seconds
  cur_invest_val = list(double, 3);
  prosperity = double();
  prestige = int();
  soul = int();
  credit = int();
  insignia = int();
  masterExp = int();
  bun = int();
  meat = int();
  wine = int();
  pearl = int();
  jade = int();
  censer = int();
  amber = int();
  sapphire = int();
  langyaJade = int();
}

// Battles of corps

export class Protocol_C2S_Muti_Battle_PVP extends ppclass('C_2_S_REQUEST_MUTI_BATTLE_PVP') {
  world_area_id = uint();
}

export class Protocol_S2C_Muti_Battle_PVP extends ppclass('S_2_C_MUTI_BATTLE_APPLY_RES') {
  failed_type = char();
}

export class ProtocolCorpBattle {
  battle_id = uint(); // the battle; 0 while the server has assigned none
  year = uint();
  season = char();
  hour = char();
  minute = char(); // start minute
  attack_corp_id = uint();
  defence_corp_id = uint(); // defending corps; 0 = the area's own (non-player) defenders
  attack_corp_len = count(ushort());
  attack_corp_name = text(limits.MAX_CROPS_NAME_LEN);
  defence_corp_len = count(ushort());
  defence_corp_name = text(limits.MAX_CROPS_NAME_LEN);
}

export class Protocol_S2C_MutiBattleMsg extends ppclass('S_2_C_MUTIL_BATTLE_MSG') {
  world_area_id = uint();
  battle_count = count(ushort());
  corp_battles = objects(ProtocolCorpBattle);
}

export class Protocol_S2C_MutiBattleOccupySuccess extends ppclass(
  'S_2_C_MUTI_BATTLE_CROPS_OCCUPY',
) {
  world_area_id = uint();
  atk_corp_name = text(limits.MAX_CROPS_NAME_LEN);
  def_corp_name = text(limits.MAX_CROPS_NAME_LEN);
}

export class Protocol_C2S_LoadAllMemberInfoFromMutilBattle extends ppclass(
  'C_2_S_LOAD_ALL_MEMBER_INFO_FROM_MUTI_BATTLE',
) {
  corp_id = uint();
  world_area_id = uint();
  hour = char();
  minute = char(); // start minute of the time slot
}

export class ProtocolCorpBattlePlayerInfo {
  acc_id = ulonglong();
  position_id = char(); // the member's corps post (CropsPositionEnum, LEADER 0 to PU_TONG 7)
  name_len = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  level = uchar();
}

export class Protocol_S2C_LoadMemberInfoFromMutilBattle extends ppclass(
  'S_2_C_LOAD_MEMBER_INFO_FROM_MUTI_BATTLE',
) {
  packet_num = short();
  world_area_id = uint();
  hour = char();
  minute = char(); // start minute of the time slot
  count = count(ushort());
  player_info = objects(ProtocolCorpBattlePlayerInfo);
}

export class Protocol_C2S_LoadSingleMemberFromMutilBattle extends ppclass(
  'C_2_S_LOAD_SINGLE_MEMBER_FROM_MUTI_BATTLE',
) {
  acc_id = ulonglong();
  corp_id = uint();
  world_area_id = uint();
  hour = char();
  minute = char(); // start minute of the time slot
}

export class ProtocolCorpBattleMemberInfo {
  acc_id = ulonglong();
  name_len = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  position_id = char();
  grade = uint();
  contribute = longlong();
  rank = uint();
  province_id = uint();
  area_zone_index = uint();
  last_logoff_time = uint(); // time of the last log-off in seconds since 1970
}

export class Protocol_S2C_LoadSingleMemberFromMutiBattle extends ppclass(
  'S_2_C_LOAD_SINGLE_MEMBER_FROM_MUTI_BATTLE',
) {
  current_server_second = uint(); // the server clock in seconds
  member = object(ProtocolCorpBattleMemberInfo);
}

export class Protocol_C2S_RequestJoinOrQuitMutilBattle extends ppclass(
  'C_2_S_REQUEST_JOIN_OR_QUIT_MUTI_BATTLE',
) {
  op_type = char(); // OPERATION_TYPE
  corp_id = uint();
  world_area_id = uint();
  hour = char();
  minute = char(); // start minute of the time slot
}

export class Protocol_S2C_HandleJoinOrQuitRes extends ppclass('S_2_C_HANDLE_JOIN_OR_QUIT_RES') {
  op_type = char(); // OPERATION_TYPE
  ret = char(); // OPERATION_RET_TYPE
}

export class Protocol_C2S_RemoveMemberFromMutilBattle extends ppclass(
  'C_2_S_REMOVE_MEMBER_FROM_MUTI_BATTLE',
) {
  acc_id = ulonglong();
  corp_id = uint();
  world_area_id = uint();
  hour = char();
  minute = char(); // start minute of the time slot
}

export class Protocol_S2C_MutilBattleRemovePlayer extends ppclass(
  'S_2_C_MUTIL_BATTLE_REMOVE_PLAYER_REP',
) {
  battle_id = uint();
  pos = char();
}

export class Protocol_S2C_AddMemberMutilBattle extends ppclass('S_2_C_ADD_MEMBER_MUTI_BATTLE') {
  world_area_id = uint();
  position_id = uchar();
  hour = char();
  minute = char(); // start minute of the time slot
  acc_id = ulonglong();
  name_len = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

export class Protocol_S2C_DelMemberMutiBattle extends ppclass('S_2_C_DEL_MEMBER_MUTI_BATTLE') {
  acc_id = ulonglong();
  world_area_id = uint();
  hour = char();
  minute = char(); // start minute of the time slot
}

export class Protocol_C2S_HasJoinedMutiBattle extends ppclass('C_2_S_HAS_JOINED_MUTI_BATTLE') {
  corp_id = uint();
  world_area_id = uint();
  hour = char();
  minute = char(); // start minute of the time slot
}

export class Protocol_S2C_HasApplyedMutiBattle extends ppclass('S_2_C_HAS_APPLYED_MUTI_BATTLE') {
  world_area_id = uint(); // a value above 0 means signed in
}

export class Protocol_C2S_SetMutilBattleLimit extends ppclass('C_2_S_SET_MUTI_BATTLE_LIMIT') {
  corp_id = uint();
  level = uint();
  position_id = uchar();
}

export class Protocol_C2S_GetMutiBattleLimit extends ppclass('C_2_S_GET_MUTI_BATTLE_LIMIT') {
  corp_id = uint();
}

export class Protocol_S2C_GetMutiBattleLimit extends ppclass('S_2_C_GET_MUTI_BATTLE_LIMIT') {
  level = uint();
  position_id = uchar();
}

export class Protocol_S2C_GetCdTime extends ppclass('S_2_C_GET_CD_TIME') {
  world_area_id = uint();
  cd_time = uint(); // the seconds during which joining a slot is refused
}

export class Protocol_C2S_IsApplyedMutiBattle extends ppclass('C_2_S_IS_APPLYED_MUTI_BATTLE') {
  battle_id = uint();
  corp_id = uint();
}

export class Protocol_S2C_IsApplyedMutiBattle extends ppclass('S_2_C_IS_APPLYED_MUTI_BATTLE') {
  old_world_area_id = uint();
  battle_id = uint();
}

export class Protocol_C2S_ChangePosition extends ppclass('C_2_S_CHANGE_POSITION') {
  battle_id = uint();
  corp_id = uint();
}

export class Protocol_C2S_RequestMutiBattleAdd extends ppclass('C_2_S_REQUEST_MUTI_BATTLE_ADD') {
  battle_id = uint();
}

export class Protocol_S2C_MutiBattlerPVPAddRep extends ppclass('S_2_C_MUTIL_BATTLER_PVP_ADD_REP') {
  ret = char();
  battle_id = uint();
  buff_type = list(char, 4);
  attack_lvl = char();
  def_lvl = char();
  cool_time = uint();
  delta_time = uint(); // seconds until the battle ends
}

export class ProtocolCorpBattleAttackerData {
  attack_name_len = count(ushort());
  attack_name = text(limits.MAX_ACCOUNT_NAME_LEN); // tells the participants apart
  attack_level = char();
  defence_level = char();
}

export class Protocol_S2C_MutiBattlerPVPAttackerData extends ppclass(
  'S_2_C_MUTIL_BATTLER_PVP_ATTACKER_DATA',
) {
  battle_type = char(); // CorpBattleTypeEnum
  attacker = char(); // BattleAttackerEnum
  counts = count(char());
  attacker_data = objects(ProtocolCorpBattleAttackerData);
}

export class Protocol_S2C_MutiBattleChage extends ppclass('S_2_C_MUTIL_BATTLER_PLAYER_CHANGE') {
  battle_type = char(); // CorpBattleTypeEnum
  op = char(); // CORP_PLAYER_CHANGE_NUM
  attacker = char(); // 1 for the attacking side, any other value for the defending side
  attacker_data = object(ProtocolCorpBattleAttackerData);
}

export class Protocol_C2S_RequestMutiBattleInspire extends ppclass(
  'C_2_S_REQUEST_MUTIL_BATTLE_INSPIRE',
) {
  battle_id = uint();
  inspire_type = char(); // INSPIRE_TYPE
}

export class Protocol_S2C_MutiBattleInspire extends ppclass('S_2_C_MUTIL_BATTLE_INSPIRE_REP') {
  ret = char(); // 0 success
  buff_type = char();
  cool_time = uint(); // seconds until the next inspire
}

export class Protocol_C2S_RequestMutiBattleExit extends ppclass('C_2_S_REQUEST_MUTI_BATTLE_EXIT') {
  battle_id = uint();
}

export class Protocol_C2S_TakeUpFightGeneral extends ppclass('C_2_S_TAKEUP_FIGHT_GENERAL') {
  battle_id = uint();
}

export class Protocol_S2C_TakeUpFightGeneral extends ppclass('S_2_C_TAKEUP_FIGHT_GENERAL') {
  ret = char();
}

export class Protocol_S2C_LoadGeneralFightInfo extends ppclass('S_2_C_LOAD_GENERAL_FIGHT_INFO') {
  fight_round = char(); // duel round; 0 = no duel open
  remain_time = uint(); // seconds left of the duel round
  atk_name_len = count(ushort());
  atk_name = text(limits.MAX_ACCOUNT_NAME_LEN); // the attacking side's duellist; empty = none yet
  atk_cool_time = uint(); // the attacking side's cool-down in seconds
  def_name_len = count(ushort());
  def_name = text(limits.MAX_ACCOUNT_NAME_LEN); // the defending side's duellist; empty = none yet
  def_cool_time = uint();
}

export class Protocol_S2C_BattleReport extends ppclass('S_2_C_BATTLE_REPORT') {
  len = ushort();
}

export class Protocol_C2S_RequestMutiBattlePVEList extends ppclass(
  'C_2_S_REQUEST_MUTIL_BATTLE_PVE_LIST',
) {
  npc_id = uint();
}

export class Protocol_S2C_MutiBattlerPVEListBegin extends ppclass(
  'S_2_C_MUTIL_BATTLER_PVE_LIST_BEGIN',
) {}

export class Protocol_S2C_MutiBattlerPVEList extends ppclass('S_2_C_MUTIL_BATTLER_PVE_LIST') {
  len = ushort();
}

export class Protocol_S2C_MutiBattlerPVEListEnd extends ppclass(
  'S_2_C_MUTIL_BATTLER_PVE_LIST_END',
) {}
