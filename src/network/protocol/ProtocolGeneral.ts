/*
 * Defines the messages about generals, from the paged roster, recruiting and drilling to feasts,
 * insight, skins, soldier types, tokens and inheritance. GeneralInfo is the full record they
 * share: the roster carries a list of them, while the single query and the insight, rebuild and
 * inheritance results embed one. Smaller results carry ids and a few values, to be applied to a
 * record that was loaded earlier. Lists follow a count field, except for the attribute table,
 * whose size is fixed in the layout.
 */
import { limits } from '@/config/settings';
import {
  char,
  count,
  double,
  int,
  list,
  object,
  objects,
  ppclass,
  short,
  text,
  uint,
  ushort,
} from './ProtocolBase';

// Generals and the soldiers they lead.

export class Protocol_C2S_AllGeneralInfo extends ppclass('C_2_S_ALLGENERAL_INFO') {}

/**
 * Nested record without a message name of its own. Five messages embed it, so adding, removing or
 * moving a field here changes the layout of all five.
 */
export class GeneralInfo {
  id = uint();
  level = int();
  leader = int();
  attack = int();
  mental = int();
  current_soldiers = int();
  max_soldiers = int();
  soldier_id_1 = int();
  soldier_id_2 = int();
  /**
   * A non-zero id here means that a rebuild offer is still waiting for the decision sent with
   * Protocol_C2S_RebuildSoldierRes.
   */
  rebuild_soldier_id_1 = int(); // soldier type offered by a rebuild; 0 none
  rebuild_soldier_id_2 = int(); // soldier type offered by a rebuild; 0 none
  current_exp = int();
  /**
   * An idle check has to cover both values; a test for 0 alone would take GENERAL_MAX_VALUE_ID for
   * a running drill.
   */
  train_time = uint(); // 0 or GENERAL_MAX_VALUE_ID: not drilling
  reincarnation_times = int();
  next_reincarnation_level = int();
  battle_soldier_id = int();
  train_time_type = int();
  train_type = int(); // drill mode, GENERAL_DIRLL_TYPE
  navy_level = int();
  navy_exp = int();
  train_navy_time = uint();
  train_navy_time_type = int();
  train_navy_type = int();
  auto_reincarnation = int();
  skill_id = int();
  /**
   * Sizes the name that follows. Since names differ in length, wound_type and the fields after it
   * have no fixed offset in the record.
   */
  name_len = count(short());
  name = text();
  wound_type = int();
  tavern_add_soldier_num = int();
  tavern_add_mentality = int();
  tavern_add_leader = int();
  tavern_add_attack = int();
  leader_atk = int();
  leader_atk_def = int();
  policy_atk = int();
  policy_atk_def = int();
  attack_atk = int();
  attack_atk_def = int();
  crit_rate = int();
  beat_back_rate = int();
  dec_injury_rate = int();
  /**
   * Three souls are part of this record. The suzaku and roc values have no field here and come
   * with the separate soul messages.
   */
  dragon_soul = int();
  tiger_soul = int();
  basaitic_soul = int();
  transfer_soldier_times = int();
  skill_level = int();
  /**
   * Check for 0 before using the cap in a minimum: with max_soldiers 5000 and a cap of 0, Math.min
   * would give 0 although 5000 may go.
   */
  limit_soldier_num = int(); // the player's cap on soldiers taken into battle; 0 no cap
  countrol_level = int();
  super_level = int();
  /**
   * Holds a single id, so of the general's two soldier types at most one can be shown as locked.
   */
  lock_soldier_id = int(); // soldier type locked against rebuilds; 0 none
  mirror_id = int(); // non-zero: a mirrored general
  military_id = int(); // elite-force soldier that the general commands; 0 none
  quality_type = int(); // quality, 1 the lowest
  general_skin_id = int(); // hero skin worn; 0 the own look
}

/**
 * The roster may come in several pages. counts is a signed char, so a page holds at most 127
 * generals, and a roster of 150 needs two or more. Until is_over is -1 the generals received so
 * far are a partial roster and must not be taken as complete.
 */
export class Protocol_S2C_AllGeneralInfo extends ppclass('S_2_C_ALLGENERAL_INFO') {
  is_rebuild_soldier_free = char();
  rebuild_soldier_nums = uint();
  gold_sudden_nums = uint();
  main_general_id = uint();
  is_over = char(); // -1 on the last page of the roster
  counts = count(char());
  generals = objects(GeneralInfo);
}

/**
 * One changed field of one general. The number has to be stored according to type, because the
 * entry doesn't name the field in any other way.
 */
export class ProtocolUpdateGeneralInfo {
  general_id = uint();
  type = char(); // which field: a GeneralUpdateEnum
  /**
   * Unsigned, while GeneralInfo fields such as level are int; the bits of -1 would read as
   * 4294967295 here.
   */
  value = uint();
}

/**
 * A batch of single changes, in which a general can appear more than once: two changed fields on
 * three generals make six entries.
 */
export class Protocol_S2C_UpdateGeneralInfo extends ppclass('S_2_C_UPDATE_GENARALINFO') {
  counts = count(char());
  values = objects(ProtocolUpdateGeneralInfo);
}

export class GeneralPowerInfo {
  generalId = int();
  value = int();
}

export class Protocol_S2C_RankPowerAttriInfo extends ppclass('S_2_C_RANK_POWER_ATTRI_INFO') {
  allPowerVal = int();
  medalVal = int();
  confidantVal = int();
  generalSoulVal = int();
  horseLeaderAttr = int();
  horseAttackAttr = int();
  horseMentalityAttr = int();
  horseEqAttr = int();
  horseExAttr = int();
  techValue = int();
  bookVal = int();
  /**
   * From here on the rates are doubles and can hold fractions, unlike the int values above them.
   */
  medalRate = double();
  techRate = double();
  wifeRate = double();
  officialRate = double();
  horseRateAttr = double();
  houseRate = double();
  bookRate = double();
  count = count(short());
  generalPowerInfos = objects(GeneralPowerInfo);
}

export class Protocol_C2S_GeneralInfos extends ppclass('C_2_S_GENERAL_INFOS') {
  general_id = int();
}

export class Protocol_S2C_GeneralInfos extends ppclass('S_2_C_GENERALINFOS') {
  res = char(); // 0 success
  /**
   * The record is part of the layout whatever res says, so check res for 0 before storing it.
   */
  data = object(GeneralInfo);
}

export class Protocol_C2S_GeneralLimitSoldierNum extends ppclass(
  'C_2_S_GENERAL_LIMIT_SOLDIER_NUM',
) {
  generalId = int();
  soldierNum = int(); // the cap on soldiers taken into battle; 0 = no cap
}

/**
 * Repeats both general and cap, so the handler can update limit_soldier_num from the packet alone.
 * The rule that 0 means no cap applies here too.
 */
export class Protocol_S2C_GeneralLimitSoldierNum extends ppclass(
  'S_2_C_GENERAL_LIMIT_SOLDIER_NUM',
) {
  generalId = int();
  soldierNum = int();
}

export class Protocol_C2S_SetMainGeneral extends ppclass('C_2_S_SET_MAIN_GENERAL') {
  general_id = uint();
}

export class Protocol_S2C_SetMainGeneral extends ppclass('S_2_C_SET_MAIN_GENERAL') {
  ret = char(); // 0 success
  /**
   * Take this as the new main general only when ret is 0.
   */
  general_id = uint();
}

export class Protocol_C2S_AddGeneralNums extends ppclass('C_2_S_ADD_GENERAL_NUMS') {}

export class Protocol_S2C_AddGeneralNums extends ppclass('S_2_C_ADD_GENERAL_NUMS') {
  generalNums = int();
}

export class Protocol_C2S_ExtraAttrCompositions extends ppclass(
  'C_2_S_GENERAL_EXTRA_ATTR_COMPOSITIONS',
) {
  id = int();
}

export class AttrCompostions {
  /**
   * One row of eight doubles, which makes 64 bytes.
   */
  vals = list(double, 8);
}

export class Protocol_S2C_ExtraAttrCompositions extends ppclass(
  'S_2_C_GENERAL_EXTRA_ATTR_COMPOSITIONS',
) {
  /**
   * No count is sent: the number of rows is the setting itself. general_id therefore follows 64 ×
   * MAX_GENERAL_ATTRS bytes, and would be read from the wrong place if the sender used another
   * number.
   */
  attr = objects(AttrCompostions, limits.MAX_GENERAL_ATTRS);
  general_id = int();
}

export class Protocol_C2S_GetRecruitGeneralIds extends ppclass('C_2_S_GETRECRUIT_GENERAL_IDS') {}

export class Protocol_S2C_GetRecruitGeneralIds extends ppclass('S_2_C_CRUITEGENRALIDS') {
  /**
   * Sizes the ids that follow; 0 means that there is nobody to recruit.
   */
  counts = count(uint());
  ids = list(uint);
}

export class Protocol_C2S_RecruitGeneral extends ppclass('C_2_S_RECRUIT_GENRAL') {
  general_id = int();
}

export class Protocol_S2C_RecruitGeneral extends ppclass('S_2_C_CRUITEGENERAL_RES') {
  res = char(); // 0 success
  general_id = uint();
}

export class Protocol_C2S_DismissGeneralRes extends ppclass('C_2_S_DISMISSGENERAL') {
  general_id = int();
}

export class Protocol_S2C_DismissGeneralRes extends ppclass('S_2_C_DISMISSGENERAL_RES') {
  res = char(); // 0 success
  general_id = uint();
}

/**
 * Brings one more id for the list that Protocol_S2C_GetRecruitGeneralIds delivers whole, so add it
 * to that list rather than replacing the list.
 */
export class Protocol_S2C_AddCruited extends ppclass('S_2_C_ADD_GENARAL_CRUITED') {
  genaralId = uint(); // a general that has just become recruitable (level 1)
}

/**
 * These are the narrower counterparts of reincarnation_times and next_reincarnation_level in
 * GeneralInfo, which are ints: next_lvl ends at 65535.
 */
export class Protocol_S2C_ReincarnationRes extends ppclass('S_2_CREINCARNATION_RES') {
  general_id = uint();
  reincarnation_nums = char();
  next_lvl = ushort();
  style = char();
}

export class Protocol_C2S_AutoReincarnation extends ppclass('C_2_S_AUTO_REINCARNATION') {
  generalId = uint();
  autoReincarnation = char();
}

export class Protocol_S2C_AutoReincarnation extends ppclass('S_2_C_AUTO_REINCARNATION') {
  generalId = int();
  autoReincarnation = char();
}

export class MaterialTypeNum {
  id = int();
  num = int();
}

export class Protocol_S2C_MaterialsCount extends ppclass('S_2_C_MATERIALS_COUNT') {
  material_num = count(short());
  materail_ary = objects(MaterialTypeNum);
}

export class Protocol_C2S_GeneralSoulInfo extends ppclass('C_2_S_GENERAL_SOUL_INFO') {}

export class Protocol_S2C_GeneralSoulInfo extends ppclass('S_2_C_GENERAL_SOUL_INFO') {
  dragon = int();
  tiger = int();
  basaltic = int();
  suzaku = int();
  roc = int();
  /**
   * The lock is reported in this packet but not in the level-up and reset results, so keep the
   * last known state when those arrive.
   */
  astrology = int(); // the soul lock: -1 locked, 0 unlocked
}

export class Protocol_C2S_GeneralSoulLevelUp extends ppclass('C_2_S_GENERAL_SOUL_LEVELUP') {
  value = int();
}

export class Protocol_S2C_GeneralSoulLevelUp extends ppclass('S_2_C_GENERAL_SOUL_LEVEL_UP') {
  dragon = int();
  tiger = int();
  basaltic = int();
  suzaku = int();
  roc = int();
  extraExp = int();
}

export class Protocol_C2S_GeneralSoulReset extends ppclass('C_2_S_GENERAL_SOUL_RESET') {
  resetType = int();
}

/** Values of each soul after a reset. */
export class Protocol_S2C_GeneralSoulReset extends ppclass('S_2_C_GENERAL_SOUL_RESET') {
  dragon = int();
  tiger = int();
  basaltic = int();
  suzaku = int();
  roc = int();
}

/**
 * Carries no wanted state, so the request doesn't say whether it locks or unlocks. The state
 * itself is read from astrology in Protocol_S2C_GeneralSoulInfo.
 */
export class Protocol_C2S_GeneralSoulLock extends ppclass('C_2_S_GENERAL_SOUL_LOCK') {}

// Skills

export class Protocol_C2S_GeneralSkillLevelUp extends ppclass('C_2_S_GENERAL_SKILL_LEVEL_UP') {
  general_id = int();
  is_spec = char(); // 0 the skill's own card, 1 the common card
}

/**
 * Repeats is_spec, so the handler knows which kind of card was used without remembering the
 * request.
 */
export class Protocol_S2C_GeneralSkillLevelUp extends ppclass('S_2_C_GENERAL_SKILL_LEVEL_UP') {
  general_id = int();
  skill_level = int();
  is_spec = char(); // 0 the skill's own card, 1 the common card
}

// Sworn links

export class Protocol_C2S_SwornConditionInfo extends ppclass('C_2_S_SWORN_CONDITION_INFO') {
  general_id = int();
}

export class ProtocolSwornCondition {
  ident = int();
  progress = int();
}

/**
 * Gives the progress of the conditions by ident. The amount needed to fulfil a condition is not
 * part of the message.
 */
export class Protocol_S2C_SwornConditionInfo extends ppclass('S_2_C_SWORN_CONDITION_INFO') {
  general_id = int();
  count = count(int());
  items = objects(ProtocolSwornCondition);
}

// The drill field

export class Protocol_C2S_SchoolFieldInfo extends ppclass('C_2_S_SCHOOL_FIELD_INFO') {}

export class Protocol_S2C_SchoolFieldInfo extends ppclass('S_2_C_SCHOOL_FIELD_INFO') {
  amy_train_nums = char();
  navy_train_nums = char();
}

export class Protocol_C2S_AddTrainGeneral extends ppclass('C_2_S_ADD_TRAIN_GENERAL') {
  general_id = uint();
  style = char(); // always 0
}

export class Protocol_S2C_AddTrainGeneral extends ppclass('S_2_C_ADD_GENERAL_RES') {
  general_id = uint();
  style = char();
  /**
   * Comes after general_id and style here, whereas the recruiting and dismissal results put res
   * first.
   */
  res = char(); // 0 when the drill started
  training_num = char();
}

export class Protocol_C2S_OverGeneralTrain extends ppclass('C_2_S_OVER_TRAIN_GENERAL') {
  general_id = uint();
  style = char(); // always 0
}

export class Protocol_S2C_OverGeneralTrain extends ppclass('S_2_C_OVER_GENERAL_RES') {
  general_id = uint();
  style = char();
  res = char(); // 0 when the drill ended
}

export class Protocol_C2S_SuddenFlight extends ppclass('C_2_S_SUDDEN_FLIGHT') {
  general_id = uint();
  style = char(); // always 0
  sfType = char();
  level = int();
}

export class Protocol_S2C_SuddenFlight extends ppclass('S_2_C_SUDDLEN_RES') {
  /**
   * style stands ahead of general_id, the reverse of the request. Keep this order: both would be
   * misread if the fields were swapped.
   */
  style = char();
  general_id = uint();
  cool_down_time = uint();
  level = int();
}

export class Protocol_C2S_AddTrainSolt extends ppclass('C_2_S_ADD_TRAIN_SOLT') {
  nums = char(); // slots to buy, always 1
}

export class Protocol_S2C_AddTrainSolt extends ppclass('S_2_C_ADD_TRAINSOLT_RES') {
  res = char(); // 0 success
  /**
   * Count these slots only when res is 0.
   */
  nums = char();
}

// Feasts

export class Protocol_C2S_LoadRewardGeneralInfo extends ppclass('C_2_S_LOAD_REWARD_GENERAL_INFO') {
  general_id = uint();
}

export class Protocol_S2C_LoadRewardGeneralInfo extends ppclass('S_2_C_LOAD_REWARD_GENERAL_INFO') {
  general_id = uint();
  lvl = uint();
  current_exp = uint();
}

export class Protocol_C2S_RewardGeneral extends ppclass('C_2_S_REWARD_GENERAL') {
  general_id = uint();
  type = uint(); // the FEAST_COST_TYPE paid
}

export class Protocol_C2S_SeniorRewardGeneral extends ppclass('C_2_S_SENIOR_REWARD_GENERAL') {
  general_id = uint();
  upLevel = uint(); // levels to gain, always 1
}

/**
 * style corresponds to type in Protocol_C2S_RewardGeneral. The senior request has no such field;
 * it sends the levels to gain instead.
 */
export class Protocol_S2C_RewardGeneral extends ppclass('S_2_C_REWARD_GENERAL') {
  general_id = uint();
  lvl = uint();
  current_exp = uint();
  style = uint(); // the FEAST_COST_TYPE paid
  food_num = uint();
}

// Insight

export class Protocol_S2C_GeneralEpiphanyInfo extends ppclass('S_2_C_GENERAL_EPIPHANY_INFO') {
  general_id = int();
  /**
   * Twelve foods are listed twice, first with their _num fields and then with their _exp fields in
   * the same order. bun_num thus pairs with bun_exp twelve fields later, and a food belongs in
   * both runs at the same place.
   */
  bun_num = int();
  meat_num = int();
  wine_num = int();
  pearl_num = int();
  jade_num = int();
  censer_num = int();
  amber_num = int();
  sapphire_num = int();
  langyaJade_num = int();
  snowLotus_num = int();
  ganoderma_num = int();
  polygonumMultiflorum_num = int();
  bun_exp = int();
  meat_exp = int();
  wine_exp = int();
  pearl_exp = int();
  jade_exp = int();
  censer_exp = int();
  amber_exp = int();
  sapphire_exp = int();
  langyaJade_exp = int();
  snowLotus_exp = int();
  ganoderma_exp = int();
  polygonumMultiflorum_exp = int();
}

export class Protocol_C2S_GeneralEpiphanyInfo extends ppclass('C_2_S_GENERAL_EPIPHANY_INFO') {
  general_id = int();
}

/**
 * Feeds by kind: style selects the food, and no amount is sent.
 */
export class Protocol_C2S_GeneralEatFood extends ppclass('C_2_S_GENERAL_EAT_FOOD') {
  general_id = int();
  style = int();
}

export class Protocol_S2C_GeneralEatFood extends ppclass('S_2_C_GENERAL_EAT_FOOD') {
  general_id = int();
  style = int();
  food_num = int();
  food_exp = int();
}

export class Protocol_C2S_GeneralSpitOutFood extends ppclass('C_2_S_GENERAL_EXTRA_SPIT_OUT_FOOD') {
  general_id = int();
  style = int();
}

/**
 * There is no field for the fed amount, so the handler has to set it to 0 itself and use food_num
 * for the stock. Unlike the eating result, this one has no food_exp either.
 */
export class Protocol_S2C_GeneralSpitOutFood extends ppclass('S_2_C_GENERAL_EXTRA_SPIT_OUT_FOOD') {
  general_id = int();
  style = int();
  food_num = int(); // the food's new stock, the fed amount is now 0
}

export class Protocol_C2S_GeneralEpiphany extends ppclass('C_2_S_GENERAL_EPIPHANY') {
  general_id = int();
}

export class Protocol_S2C_GeneralEpiphany extends ppclass('S_2_C_GENERAL_EPIPHANY') {
  rm_general_id = int();
  main_general_id = int();
  /**
   * A complete record, so the stored general can be replaced whole instead of field by field.
   */
  info = object(GeneralInfo);
}

// Hero skins

export class Protocol_C2S_ExtraGeneralSkinActive extends ppclass(
  'C_2_S_GENERAL_EXTRA_SKIN_ACTIVITE',
) {
  skinId = int();
}

export class Protocol_S2C_ExtraGeneralSkinActive extends ppclass(
  'S_2_C_GENERAL_EXTRA_SKIN_ACTIVITE',
) {
  skin_id = int();
  /**
   * With 0 there is nothing to add to the collection, which keeps a skin from being listed twice.
   */
  is_skin = char(); // nonzero: the skin is newly collected
}

export class Protocol_C2S_ExtraGeneralSkinUse extends ppclass('C_2_S_GENERAL_EXTRA_SKIN_USE') {
  skinId = int(); // skin to wear; 0 = back to the base look
  generalId = int();
}

export class Protocol_S2C_GeneralExtraSkinUse extends ppclass('S_2_C_GENERAL_EXTRA_SKIN_USE') {
  skinId = int(); // skin now worn; 0 = base look
  generalId = int();
}

export class Protocol_C2S_ExtraGeneralSkinList extends ppclass('C_2_S_GENERAL_EXTRA_SKIN_LIST') {
  generalId = int();
}

export class SkinEffect {
  effectId = int();
  effectValue = double();
}

/**
 * Describes one skin with a list of effects, not a list of skins; the list of skin ids comes in
 * Protocol_S2C_GeneralExtraAllSkinList.
 */
export class Protocol_S2C_GeneralExtraSkinList extends ppclass('S_2_C_GENERAL_EXTRA_SKIN_LIST') {
  skinId = int();
  generalId = int();
  allEffectCount = count(int());
  allEffectList = objects(SkinEffect);
}

export class Protocol_S2C_GeneralExtraAllSkinList extends ppclass(
  'S_2_C_GENERAL_EXTRA_ALL_SKIN_LIST',
) {
  count = count(int());
  skinList = list(int);
}

export class Protocol_S2C_GeneralExtraSkinLink extends ppclass('S_2_C_GENERAL_EXTRA_SKIN_LINK') {
  count = count(int());
  skinLink = list(int);
}

// Soldiers

export class Protocol_C2S_SetGeneralBattleSoldier extends ppclass(
  'C_2_S_GENARAL_SET_BATTLE_SOLDIER',
) {
  general_id = uint();
  soldier_id = uint(); // the type to lead into battle: the general's soldier_id_1 or soldier_id_2
}

export class Protocol_C2S_GeneralSetSoldierLock extends ppclass(
  'C_2_S_GENERAL_EXTRA_SET_SOLDIER_LOCK',
) {
  general_id = int();
  soldier_id = int();
  /**
   * 0 is the locking value, so a plain truth test on state would swap the two meanings.
   */
  state = int(); // 0 lock this type, 1 unlock
}

/**
 * Maps to lock_soldier_id in GeneralInfo: soldier_id 12 with state 0 gives 12, and with state 1
 * gives 0, meaning no lock.
 */
export class Protocol_S2C_GeneralSetSoldierLock extends ppclass(
  'S_2_C_GENERAL_EXTRA_SET_SOLDIER_LOCK',
) {
  general_id = int();
  soldier_id = int();
  state = int(); // 0 the type is now locked
}

export class Protocol_C2S_RebuildSoldier extends ppclass('C_2_S_REBUILD_SOLDIER') {
  general_id = uint();
}

/**
 * Middle step of a rebuild: Protocol_C2S_RebuildSoldier asks, this packet offers two candidates,
 * and Protocol_C2S_RebuildSoldierRes decides. Until then the ids belong in rebuild_soldier_id_1
 * and rebuild_soldier_id_2, not in the general's own soldier types.
 */
export class Protocol_S2C_RebuildSoldierIds extends ppclass('S_2_C_REBUILD_SOLDIER_IDS') {
  general_id = uint();
  soldier_id_1 = ushort();
  soldier_id_2 = ushort();
}

export class Protocol_C2S_RebuildSoldierRes extends ppclass('C_2_S_REBUILD_SOLDIER_RES') {
  general_id = uint();
  op = char();
}

export class Protocol_S2C_RebuildSoldierRes extends ppclass('S_2_C_REBUILD_SOLDIER_RES') {
  general_id = uint();
  /**
   * Tells which decision was made and is not an error code. The two ids below are the types after
   * that decision, so they can be stored for either outcome.
   */
  op = char(); // 0: the candidates were taken
  soldier_id_1 = ushort();
  soldier_id_2 = ushort(); // the general's second type after the decision
}

export class Protocol_C2S_TransferSoldier extends ppclass('C_2_S_TRANSFER_SOLDIER') {
  general_id = uint();
}

export class Protocol_S2C_TransferRes extends ppclass('S_2_C_TRANSFER_SOLDIER_RES') {
  ret = char(); // 0 success, else refused
  /**
   * Matters when ret is not 0; after a success the new types are in the ids below.
   */
  failed_type = char();
  general_id = uint();
  soldier_id_1 = uint();
  soldier_id_2 = uint();
}

export class Protocol_C2S_ReinforcedSoldier extends ppclass('C_2_S_REINFORCED_SOLDIER') {
  general_id = int();
  soldier_id = int(); // the type to reinforce: the start
}

/**
 * Names the old and the new type but no slot, so the slot is found by the old id: with types 5 and
 * 9, origin 9 and current 14 leave the general with 5 and 14.
 */
export class Protocol_S2C_ReinforcedSoldier extends ppclass('S_2_C_REINFORCED_SOLDIER') {
  general_id = int();
  origin_soldier_id = int();
  current_soldier_id = int();
  skin_id = int();
}

export class Protocol_C2S_ReinforcedSoldierInfo extends ppclass('C_2_S_REINFORCED_SOLDIER_INFO') {
  general_id = int();
}

export class Protocol_S2C_ReinforcedSoldierInfo extends ppclass('S_2_C_REINFORCED_SOLDIER_INFO') {
  general_id = int();
  soldier_num = count(ushort());
  /**
   * The soldiers travel as text, so their structure is not visible in this layout. The limit is
   * half the packet size, and the shift drops a remainder: 4096 would give 2048, and 4097 as well.
   */
  reinforced_soldiers = text(limits.NETWORK_MAX_PACKET_BYTES >> 1);
}

export class Protocol_C2S_GeneralReinforcedSoldier extends ppclass(
  'C_2_S_GENERAL_REINFORCED_SOLDIER',
) {
  general_id = int();
}

export class Protocol_S2C_GeneralReinforcedSoldier extends ppclass(
  'S_2_C_GENERAL_REINFORCED_SOLDIER',
) {
  general_id = int();
  transfer_times = int();
  count = count(short());
  soldier_id = list(int);
}

export class Protocol_C2S_SoldierSkinsInfo extends ppclass(
  'C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_INFO',
) {
  general_id = int();
}

export class Protocol_S2C_SoldierSkinsInfo extends ppclass(
  'S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_INFO',
) {
  general_id = uint();
  count = count(short());
  skins = list(int);
}

/**
 * Has the same fields as Protocol_S2C_SoldierSkinsInfo. The message name alone separates the two
 * lists, so a handler must not store one as the other.
 */
export class Protocol_S2C_SoldierSkinsActivateInfo extends ppclass(
  'S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATE_INFO',
) {
  general_id = uint();
  count = count(short());
  skins = list(int);
}

export class Protocol_C2S_SoldierSkinsActivation extends ppclass(
  'C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATION',
) {
  general_id = int();
  skin_id = int();
}

export class Protocol_C2S_SoldierSkinsCancel extends ppclass(
  'C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_CANCEL',
) {
  general_id = int();
  skin_id = int();
}

/**
 * Serves both for putting a skin on and for taking one off, with b_action telling which. Compare
 * b_action with 1 and not with 0, since other values than 0 can also mean taken off.
 */
export class Protocol_S2C_SoldierSkinsUpdate extends ppclass(
  'S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE',
) {
  general_id = int();
  skin_id = int(); // worn: the skin now worn
  /**
   * Clear this skin as worn when the new one is put on, or the general would appear to wear two.
   */
  origin_skin_id = int(); // worn: the skin that stops being worn, if any
  battle_id = int();
  b_action = int(); // 1 worn, any other value taken off
}

// Tokens, inheritance and rebuilding

export class Protocol_C2S_RebuildGeneralByItem extends ppclass('C_2_S_REBUILD_GENERAL_BY_ITEM') {
  ep_db_id = int();
  general_id = int();
}

/**
 * Changes the roster in one go: one general leaves, a full record arrives and the main general is
 * named. Remove before adding, so that the new record survives if both should have the same id.
 * Set the main general along with them, so that it doesn't point to a general who has left.
 */
export class Protocol_S2C_RebuildGeneralByItem extends ppclass('S_2_C_REBUILD_GENERAL_BY_ITEM') {
  ep_db_id = int();
  remove_general_id = int();
  main_general_id = int();
  general = object(GeneralInfo);
}

export class Protocol_C2S_GeneralExchangeByToken extends ppclass(
  'C_2_S_GENERAL_EXTRA_EXCHANGE_BY_TOKEN',
) {
  ident = int();
}

export class Protocol_S2C_GeneralExchangeByToken extends ppclass(
  'S_2_C_GENERAL_EXTRA_EXCHANGE_BY_TOKEN',
) {
  ident = int();
  num = int();
}

export class Protocol_C2S_GeneralTokenSell extends ppclass('C_2_S_GENERAL_EXTRA_TOKEN_SELL') {
  ident = int();
  num = int();
}

/**
 * The class name shows no direction; the message name marks this as the packet that comes from the
 * server.
 */
export class Protocol_GeneralTokenSell extends ppclass('S_2_C_GENERAL_EXTRA_TOKEN_SELL') {
  ident = int();
  num = int();
}

export class Protocol_C2S_GeneralTokenExchangeInfo extends ppclass(
  'C_2_S_GENERAL_EXTRA_TOKEN_EXCHANGE_INFO',
) {}

export class Protocol_S2C_GeneralTokenExchangeInfo extends ppclass(
  'S_2_C_GENERAL_EXTRA_TOKEN_EXCHANGE_INFO',
) {
  count = count(short());
  tokens = list(int);
}

/**
 * The message name is in mixed case, unlike its neighbours. Strings compare by case, so an
 * upper-case spelling would be a different name.
 */
export class Protocol_C2S_Inherit extends ppclass('C_2_S_Inherit') {
  ep_db_id = int();
  demotion_general_id = int();
  inherit_general_id = int();
}

export class Protocol_S2C_Inherit extends ppclass('S_2_C_Inherit') {
  ep_db_id = int();
  demotion_general_id = int();
  inherit_general_id = int();
  /**
   * Two generals are named but one record is sent; general.id tells which of them it describes,
   * and the other needs its own update.
   */
  general = object(GeneralInfo);
}
