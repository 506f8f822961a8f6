import { char, count, int, objects, ppclass, short, uint, ushort } from './ProtocolBase';

export class Protocol_S2C_FormationRemoveGenaral extends ppclass(
  'S_2_C_FORMATION_GENARAL_CHANGE_RES',
) {
  formation_id = uint();
  change_res = char();
  genaral_id = uint();
  formation_pos = char();
  effect_genaral_id = uint();
  effect_formation_pos = char();
}

export class FormationInfo {
  index = char();
  general_id = uint();
}

export class Formations {
  formation_id = int();
  open_loc_info = ushort();
  lvl = char();
  general_nums = count(char());
  formationInfos = objects(FormationInfo);
}

export class Protocol_S2C_AllFormationInfo extends ppclass('S_2_C_ALL_FORMATION_INFOS') {
  default_id = uint();
  counts = count(char());
  formations = objects(Formations);
}

export class BattleInfo {
  index = char();
  id = int();
}

export class BosomFriendBattleInfo {
  formation_id = int();
  open_loc_info = short();
  lvl = char();
  num = count(char());
  battle = objects(BattleInfo);
}

export class Protocol_S2C_LoadAllBosomFriendBattle extends ppclass(
  'S_2_C_LOAD_ALL_BOSOM_FRIEND_BATTLE',
) {
  count = count(char());
  battle_info = objects(BosomFriendBattleInfo);
}

export class Protocol_S2C_BosomFriendBattle extends ppclass('S_2_C_BOSOM_FRIEND_BATTLE') {
  is_auto = char();
  formation_id = int();
  num = count(char());
  battle = objects(BattleInfo);
}

export class Protocol_C2S_AllFormationInfo extends ppclass('C_2_S_FORMATION_INFO') {}

export class Protocol_C2S_LoadAllBosomFriendBattle extends ppclass(
  'C_2_S_LOAD_ALL_BOSOM_FRIEND_BATTLE',
) {}

export class Protocol_C2S_FormationGenaralBattle extends ppclass('C_2_S_FORMATION_GENARAL_BATTLE') {
  formation_id = uint();
  genaral_battle_id = uint();
  formation_pos = char();
}

export class Protocol_C2S_FormationRemoveGenaral extends ppclass('C_2_S_FORMATION_REMOVEGENARAL') {
  formation_id = uint();
  genaral_battle_id = uint();
  replace_genaral_id = uint();
}

export class Protocol_C2S_SetDafaultFormation extends ppclass('C_2_S_SET_DEFAULTFORMATION') {
  formation_id = uint();
}

export class Protocol_S2C_SetDafaultFormation extends ppclass('S_2_C_SET_DEFAULTFORMATION_RES') {
  res = char();
  formation_id = uint();
}

export class BosomFriendBattle {
  pos = char();
  id = int();
}

export class Protocol_C2S_BosomFriendBattle extends ppclass('C_2_S_BOSOM_FRIEND_BATTLE') {
  formation_id = int();
  num = char();
  battle = objects(BosomFriendBattle, 5);
}

export class Protocol_C2S_AutoBosomFriendBattle extends ppclass('C_2_S_AUTO_BOSOM_FRIEND_BATTLE') {
  formation_id = int();
}

export class Protocol_C2S_BosomFriendBind extends ppclass('C_2_S_CONFIDANT_BIND_GENERAL') {
  generalId = int();
  bosomFriendI = int();
  pos = int();
}

export class Protocol_C2S_BosomFriendBindGeneral extends ppclass(
  'C_2_S_CONFIDANT_BIND_GENERAL_NUM_INFO',
) {}

export class Protocol_C2S_BosomFriendBindGeneralNum extends ppclass(
  'C_2_S_CONFIDANT_BIND_GENERAL_NUM_ADD',
) {}

export class BosomFriendBind {
  generalId = int();
  bosomFriendId = int();
}

export class Protocol_S2C_BosomFriendBindGeneral extends ppclass('S_2_C_CONFIDANT_BIND_GENERAL') {
  count = count(int());
  bosomFriendBind = objects(BosomFriendBind);
}

export class Protocol_S2C_BosomFriendBindGeneralNum extends ppclass(
  'S_2_C_CONFIDANT_BIND_GENERAL_NUM',
) {
  bindGeneralNum = int();
}

export class Protocol_C2S_ATTACK_MUTI_NPC_REWARD extends ppclass('C_2_S_ATTACK_MUTI_NPC_REWARD') {}

export class Protocol_C2S_GeneralBattleDemo extends ppclass('C_2_S_GENERAL_BATTLE_DEMO') {
  generalId = int();
  level = int();
}
