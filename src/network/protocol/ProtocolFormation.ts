/*
 * Defines the messages that load and change formations: which generals and confidants stand where,
 * which formation is the default, and which confidant is bound to which general. The full loads
 * are nested, with a counted list of formations whose entries hold counted lists of positions.
 * Binding works on slots of its own and names no formation.
 */
import { char, count, int, objects, ppclass, short, uint, ushort } from './ProtocolBase';

// Formations of generals and confidants.

export class Protocol_S2C_FormationRemoveGenaral extends ppclass(
  'S_2_C_FORMATION_GENARAL_CHANGE_RES',
) {
  /**
   * One packet has room for two moves. A swap of positions 1 and 2 fits as formation_pos 2 for the
   * first general and effect_formation_pos 1 for the second.
   */
  formation_id = uint();
  change_res = char(); // FORMATE_RES
  genaral_id = uint();
  formation_pos = char(); // its new position; -1 when it left the formation
  effect_genaral_id = uint(); // a second general affected by the change
  effect_formation_pos = char(); // the position of that second general after the change
}

export class FormationInfo {
  index = char();
  general_id = uint(); // the general; 0 for none
}

export class Formations {
  formation_id = int();
  /**
   * Unsigned here but a signed short in BosomFriendBattleInfo: the bits 0x8000 read as 32768 here
   * and as -32768 there.
   */
  open_loc_info = ushort();
  lvl = char();
  general_nums = count(char());
  formationInfos = objects(FormationInfo);
}

export class Protocol_S2C_AllFormationInfo extends ppclass('S_2_C_ALL_FORMATION_INFOS') {
  default_id = uint();
  /**
   * Counts exist on two levels. Two formations with five positions give counts 2 and a
   * general_nums of 5 in both, ten FormationInfo entries altogether.
   */
  counts = count(char());
  formations = objects(Formations);
}

export class BattleInfo {
  index = char();
  id = int(); // confidant id, 0 for none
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
  replace_genaral_id = uint(); // a general to take its place; 0 from every sender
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
  id = int(); // confidant id, 0 for an empty position
}

export class Protocol_C2S_BosomFriendBattle extends ppclass('C_2_S_BOSOM_FRIEND_BATTLE') {
  formation_id = int();
  /**
   * A plain char, not a count: the size of battle comes from the fixed 5 in the layout, and empty
   * positions are filled with id 0.
   */
  num = char();
  battle = objects(BosomFriendBattle, 5);
}

export class Protocol_C2S_AutoBosomFriendBattle extends ppclass('C_2_S_AUTO_BOSOM_FRIEND_BATTLE') {
  formation_id = int();
}

/**
 * The two ids are independent: generalId 7 with bosomFriendI 0 keeps a general in the slot and
 * clears its confidant.
 */
export class Protocol_C2S_BosomFriendBind extends ppclass('C_2_S_CONFIDANT_BIND_GENERAL') {
  generalId = int(); // the general; 0 empties the slot's general
  bosomFriendI = int(); // the confidant; 0 empties the slot's confidant
  pos = int();
}

export class Protocol_C2S_BosomFriendBindGeneral extends ppclass(
  'C_2_S_CONFIDANT_BIND_GENERAL_NUM_INFO',
) {}

/**
 * No amount is sent, so the sender can't choose how many are added.
 */
export class Protocol_C2S_BosomFriendBindGeneralNum extends ppclass(
  'C_2_S_CONFIDANT_BIND_GENERAL_NUM_ADD',
) {}

export class BosomFriendBind {
  generalId = int();
  bosomFriendId = int();
}

export class Protocol_S2C_BosomFriendBindGeneral extends ppclass('S_2_C_CONFIDANT_BIND_GENERAL') {
  count = count(int());
  /**
   * Entries have no slot field, although the bind request sends pos. Keep the received order,
   * since an entry alone doesn't tell its slot.
   */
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
