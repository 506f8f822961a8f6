/*
 * Declares the layouts for elite forces and for the tasks generals are dispatched on. The small
 * classes at the top are elements nested in the list messages: a soldier holds its skills, and a
 * task holds its general slots. The list messages bring the whole state, and the later replies
 * report one change each, keyed by soldier_id, general_id or task id, to be applied to what the
 * lists brought. Lists follow a count() field unless they are given a fixed size. Times differ in
 * meaning from field to field, so check each before computing with it.
 */
import { char, count, double, int, objects, ppclass, short } from './ProtocolBase';

// Elite forces and their dispatch.

export class eliteForceSkill {
  skill_id = int();
  /**
   * Matches the three entries of skill_list; the level-up messages name a skill by this slot and
   * not by skill_id.
   */
  pos = int(); // the skill slot, 0 to 2
  level = int(); // the skill's level; the slots' top levels are 5, 4 and 4
}

export class eliteForceSoldier {
  soldier_id = int();
  general_id = int(); // the general who commands it; 0 for none
  nerve = int();
  will = int();
  endurance = int();
  combat = int();
  obey = int();
  assign = int();
  train_state = int(); // -1 being unlocked, 0 idle, 1 training a level
  /**
   * Time spent, not time left: if the step takes 600 seconds and this is 150, then 450 remain. The
   * full duration is not in this message, and train_state tells which step is running.
   */
  add_up_time = int(); // seconds already spent in the running unlock or level training
  leader_atk = double();
  leader_atk_def = double();
  attack_atk = double();
  attack_atk_def = double();
  policy_atk = double();
  policy_atk_def = double();
  skill_reset_cd = int();
  level = int();
  free_reset_count = int();
  needPush = char();
  /**
   * Three skills are laid out for each soldier, so no count precedes them; adding a fourth slot
   * would shift everything after this soldier in the list.
   */
  skill_list = objects(eliteForceSkill, 3);
}

export class Protocol_S2C_ExtraEliteForceSoldierList extends ppclass(
  'S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST',
) {
  canUnclokPos = int();
  allUnclokPos = int();
  enmeyCountryNum = int();
  neutralCountryNum = int();
  military_reset_cd = int();
  soldierNum = count(short());
  soldierList = objects(eliteForceSoldier);
}

export class eliteForcePos {
  pos = int();
  soldier_id = int();
  state = int();
  cd_time = int();
}

export class Protocol_S2C_ExtraEliteForcePosList extends ppclass(
  'S_2_C_GENERAL_EXTRA_ELITE_FORCE_POS_LIST',
) {
  posNum = count(short());
  posList = objects(eliteForcePos);
}

export class GeneralTaskData {
  soldier_type = int();
  general_id = int(); // the general sent in that slot; 0 for none
  /**
   * Says something only when general_id is not 0, since an empty slot has no general to fit.
   */
  isFitGeneral = char(); // non-zero when that general fits the slot
}

export class SingleDispatchTask {
  id = int();
  ident = int(); // the task's grade, 1 to 4, a row of the dispatch table
  name_id = int();
  state = int(); // DISPATCH_STATUS_TYPE
  fitNum = int();
  /**
   * A point in time, not a duration: with 1000 here and a server clock of 940, 60 seconds remain.
   * Compare it with server time, as the local clock may differ.
   */
  cd_time = int(); // the server time, in seconds, at which the dispatch ends
  /**
   * Four slots are present in each task, even when fewer generals are sent; unused ones have
   * general_id 0, so skip those when counting.
   */
  generals = objects(GeneralTaskData, 4);
}

export class Protocol_S2C_ExtraMilitaryMasionDispatchList extends ppclass(
  'S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST',
) {
  reward_choose1 = int();
  reward_choose2 = int();
  taskNum = count(short());
  task = objects(SingleDispatchTask);
}

export class SingleDispatchGeneral {
  generalId = int();
}

export class Protocol_S2C_ExtraMilitaryMasionDispatchGeneralList extends ppclass(
  'S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_GENERAL_LIST',
) {
  generalNum = count(short());
  generals = objects(SingleDispatchGeneral);
}

export class Protocol_C2S_ExtraEliteForceSoldierList extends ppclass(
  'C_2_S_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST',
) {}

export class Protocol_C2S_ExtraEliteForcePosList extends ppclass(
  'C_2_S_GENERAL_EXTRA_ELITE_FORCE_POS_LIST',
) {}

export class Protocol_C2S_ExtraMilitaryMansionGeneral extends ppclass(
  'C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL',
) {
  soldier_id = int();
  general_id = int();
}

export class Protocol_S2C_ExtraMilitaryMansionGeneral extends ppclass(
  'S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL',
) {
  soldier_id = int();
  general_id = int();
}

/**
 * Names only the general, so the force concerned is the one whose general_id holds this value; the
 * reply is keyed the same way.
 */
export class Protocol_C2S_ExtraMilitaryMansionGeneralDown extends ppclass(
  'C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN',
) {
  general_id = int();
}

export class Protocol_S2C_ExtraMilitaryMansionGeneralDown extends ppclass(
  'S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN',
) {
  general_id = int();
}

export class Protocol_C2S_ExtraUnlockEnemyCountry extends ppclass(
  'C_2_S_GENERAL_EXTRA_UNLOCK_ENEMY_COUNTRY',
) {
  soldier_id = int();
}

export class Protocol_S2C_ExtraUnlockEnemyCountry extends ppclass(
  'S_2_C_GENERAL_EXTRA_UNLOCK_ENEMY_COUNTRY',
) {
  soldier_id = int();
  cd_time = int();
}

export class Protocol_C2S_ExtraTrainMilitaryMasion extends ppclass(
  'C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION',
) {
  soldier_id = int();
}

export class Protocol_S2C_ExtraTrainMilitaryMasion extends ppclass(
  'S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION',
) {
  soldier_id = int();
  cd_time = int();
}

export class Protocol_C2S_ExtraTrainMilitaryMasionCd extends ppclass(
  'C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION_CD',
) {
  soldier_id = int();
  num = int();
}

/**
 * Answers with the level and no cd_time, unlike the reply that starts a training.
 */
export class Protocol_S2C_ExtraTrainMilitaryMasionCd extends ppclass(
  'S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION_CD',
) {
  soldier_id = int();
  level = int();
}

/**
 * The request says REWARD_UNLOCK_CD in its message name and the reply below says TRAIN with
 * UNLOCK_CD; the class names are what show that the two belong together.
 */
export class Protocol_C2S_ExtraTrainMilitaryMasionUnlockCd extends ppclass(
  'C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_UNLOCK_CD',
) {
  soldier_id = int();
  num = int();
}

export class Protocol_S2C_ExtraTrainMilitaryMasionUnlockCd extends ppclass(
  'S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION_UNLOCK_CD',
) {
  soldier_id = int();
}

export class Protocol_C2S_ExtraMilitaryMasionSkillLevelUp extends ppclass(
  'C_2_S_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP',
) {
  soldier_id = int();
  pos = int(); // the skill slot, 0 to 2
}

export class Protocol_S2C_ExtraMilitaryMasionSkillLevelUp extends ppclass(
  'S_2_C_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP',
) {
  soldier_id = int();
  pos = int(); // the skill slot, 0 to 2
  /**
   * The level itself and not the gain, to be stored in the skill at pos; the top levels by slot
   * are 5, 4 and 4.
   */
  skill_level = int();
}

export class Protocol_C2S_ExtraMilitaryMasionGeneralReset extends ppclass(
  'C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_RESET',
) {
  soldier_id = int();
}

/**
 * Despite its name, this pair of id and amount also serves the material list and the items listed
 * in a reset, so a change to it reaches all of those messages.
 */
export class DispatchRewardItem {
  id = int();
  num = int();
}

/**
 * The message name speaks of MATERIAL_RESET where the request says GENERAL_RESET; the items come
 * with the soldier that was reset.
 */
export class Protocol_S2C_ExtraMilitaryMasionGeneralReset extends ppclass(
  'S_2_C_GENERAL_EXTRA_MILITARY_MASION_MATERIAL_RESET',
) {
  soldier_id = int();
  itemNum = count(short());
  items = objects(DispatchRewardItem);
}

export class Protocol_S2C_ExtraMilitaryMasionLevelUp extends ppclass(
  'S_2_C_GENERAL_EXTRA_MILITARY_MASION_RESET_LEVEL_UP',
) {
  soldier_id = int();
  cd_time = int();
}

export class Protocol_S2C_ExtraMilitaryMasionMaterialList extends ppclass(
  'S_2_C_GENERAL_EXTRA_MILITARY_MASION_MATERIAL_LIST',
) {
  itemNum = count(short());
  items = objects(DispatchRewardItem);
}

export class Protocol_C2S_ExtraMilitaryMasionDispatchList extends ppclass(
  'C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST',
) {}

/**
 * Has no fields: its arrival is the whole signal. Together with the End message below it brackets
 * the sending of the dispatch list.
 */
export class Protocol_S2C_ExtraMilitaryMasionDispatchListBegin extends ppclass(
  'S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_BEGIN',
) {}

export class Protocol_S2C_ExtraMilitaryMasionDispatchListEnd extends ppclass(
  'S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_END',
) {}

export class Protocol_C2S_ExtraMilitaryMasionDispatch extends ppclass(
  'C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH',
) {
  id = int();
  /**
   * Four separate fields instead of a list, matching the four slots of SingleDispatchTask. A slot
   * left empty must still be sent as 0, because the layout has no count to shorten it.
   */
  general_id1 = int(); // the first general chosen; 0 for none
  general_id2 = int(); // the second general chosen; 0 for none
  general_id3 = int(); // the third general chosen; 0 for none
  general_id4 = int(); // the fourth general chosen; 0 for none
}

export class Protocol_S2C_ExtraMilitaryMasionDispatch extends ppclass(
  'S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH',
) {
  id = int();
  /**
   * Same meaning as cd_time in SingleDispatchTask, so it can replace that value directly, without
   * adding the current time.
   */
  cd_time = int(); // end of the task, server seconds
}

export class Protocol_C2S_ExtraMilitaryMasionCallbackDispatch extends ppclass(
  'C_2_S_GENERAL_EXTRA_MILITARY_MASION_CALLBACK_DISPATCH',
) {
  id = int();
}

export class Protocol_S2C_ExtraMilitaryMasionCallbackDispatch extends ppclass(
  'S_2_C_GENERAL_EXTRA_MILITARY_MASION_CALLBACK_DISPATCH',
) {
  id = int();
}

export class Protocol_C2S_ExtraMilitaryMasionRewardDispatch extends ppclass(
  'C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH',
) {
  id = int();
  rate = int();
}

export class Protocol_S2C_ExtraMilitaryMasionRewardDispatch extends ppclass(
  'S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH',
) {
  id = int();
  rate = int();
  itemNum = count(short());
  items = objects(DispatchRewardItem);
}

/**
 * Takes no task id, only a rate, so it is not tied to one task. Its message name ends in
 * DISPATCH_REWARD, while the request for a single task ends in REWARD_DISPATCH; the two are easily
 * swapped.
 */
export class Protocol_C2S_ExtraMilitaryMasionRewardDispatchOneKey extends ppclass(
  'C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_REWARD',
) {
  rate = int();
}

/**
 * The items come as one list without task ids, so they cannot be split by task from this message.
 */
export class Protocol_S2C_DispatchListReward extends ppclass(
  'S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH_LIST',
) {
  rate = int();
  itemNum = count(short());
  items = objects(DispatchRewardItem);
}

export class Protocol_C2S_ExtraTrainMilitaryMasionWish extends ppclass(
  'C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH',
) {
  wishType = int(); // MATERIAL_TYPE
  /**
   * Withdrawing a wish uses this same message: wishType still says which wish is meant, and 0 here
   * clears it.
   */
  itemId = int(); // the wished material; 0 when the wish is withdrawn
}

export class Protocol_S2C_ExtraTrainMilitaryMasionWish extends ppclass(
  'S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH',
) {
  wishType = int(); // MATERIAL_TYPE
  itemId = int(); // the wished material; 0 when the wish is withdrawn
}

export class Protocol_C2S_ExtraMilitaryMasionFlushTask extends ppclass(
  'C_2_S_GENERAL_EXTRA_MILITARY_MASION_FLUSH_TASK',
) {}
