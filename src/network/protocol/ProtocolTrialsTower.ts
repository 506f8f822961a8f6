/*
 * Lays out the messages of the trials tower: entering a floor, attacking its guards, leaving, and
 * the recruit, melt, inspire and exchange features around it. An attack is answered with the
 * outcome, a battle report and one reward record; a passed floor is reported by a message of its
 * own with a counted reward list. Several answers start with a ret code, which should be looked at
 * before the fields behind it are used.
 */
import { limits } from '@/config/settings';
import {
  char,
  count,
  int,
  longlong,
  object,
  objects,
  ppclass,
  report,
  short,
  text,
  uint,
  ushort,
} from './ProtocolBase';

// The trials tower.

export class Protocol_C2S_LoadTrialsTowerInfo extends ppclass('C_2_S_LOAD_TRIALS_TOWER_INFO') {}

export class Protocol_C2S_EnterTrialsTower extends ppclass('C_2_S_ENTER_TRIALS_TOWER') {
  isForce = char(); // 0 for the first floor, else from the next-floor event
  layerId = uint();
}

export class Protocol_C2S_AttackTrialsTowerNpc extends ppclass('C_2_S_ATTACK_TRIALS_TOWER_NPC') {
  layerId = uint();
  npcId = uint();
}

export class Protocol_C2S_LeaveTrialsTower extends ppclass('C_2_S_LEAVE_TRIALS_TOWER') {}

/**
 * Named Push here but RUSH in the command string, so a search for one spelling misses the other;
 * the answer class has the same split.
 */
export class Protocol_C2S_ContinuePushTower extends ppclass('C_2_S_CONTINUE_RUSH_TOWER') {}

export class Protocol_C2S_LoadTowerRecruitInfo extends ppclass('C_2_S_LOAD_TOWER_RECRUIT_INFO') {}

export class Protocol_C2S_RecruitTowerGeneral extends ppclass('C_2_S_RECRUIT_TOWER_GENERAL') {
  generalId = uint();
}

export class Protocol_C2S_LoadTowerMeltInfo extends ppclass('C_2_S_LOAD_TOWER_MELT_INFO') {}

export class Protocol_C2S_MeltSoul extends ppclass('C_2_S_MELT_SOUL') {
  meltType = char();
  meltCrystalNums = int();
}

export class Protocol_C2S_TowerInspire extends ppclass('C_2_S_TOWER_INSPIRE') {
  inspireType = char(); // 1 is the gold inspire
}

export class Protocol_C2S_AutorushTowerExchange extends ppclass('C_2_S_AUTORUSH_TOWER_EXCHANGE') {
  type = int(); // button: 0 once, 1 ten times, 2 twenty times
}

export class Protocol_C2S_TowerNpcGuide extends ppclass('C_2_S_TOWER_NPC_GUIDE') {
  layerId = uint();
  country_id = uint(); // 1, 2 or 3
}

export class TrialsTowerRank {
  curPassNo = int();
  nameLen = count(short());
  playerName = text(limits.MAX_ACCOUNT_NAME_LEN);
  countryId = char(); // 1, 2 or 3
}

export class Protocol_S2C_LoadTrialsTowerInfo extends ppclass('S_2_C_LOAD_TRIALS_TOWER_INFO') {
  curMaxLayerNo = uint();
  leftfreeRushNum = uint();
  /**
   * Sizes rankInfo. The elements vary in length because each holds a player name with its own
   * nameLen.
   */
  rankCount = count(ushort());
  rankInfo = objects(TrialsTowerRank);
}

export class Protocol_S2C_EnterTrialsTower extends ppclass('S_2_C_ENTER_TRIALS_TOWER') {
  ret = char(); // 0 success
  layerNo = uint();
}

export class TowerNpcReward {
  soul = uint();
  crystal = uint();
  geste = uint();
  itemId = uint();
}

export class Protocol_S2C_AttackTrialsTowerNpc extends ppclass('S_2_C_ATTACK_TRIALS_TOWER_NPC') {
  ret = char(); // 0: the guard is beaten; else the attack is lost
  npcId = uint();
  battleReport = report();
  /**
   * A single embedded record with no count, declared whatever ret says, so a lost attack has this
   * field too; test ret before using the values.
   */
  npcReward = object(TowerNpcReward);
}

export class PassLayerReward {
  costType = char();
  value = uint();
}

export class Protocol_S2C_PassTrialsTowerLayer extends ppclass('S_2_C_PASS_TRIALS_TOWER_LAYER') {
  curLayerId = int();
  rewardCount = count(short());
  /**
   * Shares its element type with the exchange answer, so a change to PassLayerReward alters both
   * messages.
   */
  layReward = objects(PassLayerReward);
}

export class Protocol_S2C_LeaveTrialsTower extends ppclass('S_2_C_LEAVE_TRIALS_TOWER') {
  ret = char(); // 0 success
}

export class Protocol_S2C_ContinuePushTower extends ppclass('S_2_C_CONTINUE_RUSH_TOWER') {
  ret = char();
}

export class Protocol_S2C_LoadTowerRecruitInfo extends ppclass('S_2_C_LOAD_TOWER_RECRUIT_INFO') {
  /**
   * A longlong, as in the melt messages, while the soul of a guard's reward is a uint: the stored
   * total can exceed 4294967295, a single reward cannot.
   */
  soul = longlong();
  passLayerId = uint();
  latestRecGeneralId = uint();
}

export class Protocol_S2C_RecruitTowerGeneral extends ppclass('S_2_C_RECRUIT_TOWER_GENERAL') {
  ret = char();
  costType = int();
  ident = int();
}

export class Protocol_S2C_LoadTowerMeltInfo extends ppclass('S_2_C_LOAD_TOWER_MELT_INFO') {
  soul = longlong();
  crystal = uint();
}

export class Protocol_S2C_MeltSoul extends ppclass('S_2_C_MELT_SOUL') {
  gainSoul = longlong();
}

export class Protocol_S2C_TowerInspire extends ppclass('S_2_C_TOWER_INSPIRE') {
  ret = char(); // 0: inspired; else refused
  /**
   * Like defVal, limited to 8 bits; meaningful only when ret is 0.
   */
  atkVal = char();
  defVal = char();
}

export class Protocol_S2C_AutorushTowerExchange extends ppclass('S_2_C_AUTORUSH_TOWER_EXCHANGE') {
  rewardCount = count(short());
  layReward = objects(PassLayerReward);
}

export class InstanceNpcGuide {
  attacker_name_len = count(short());
  attacker_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  lvl = short();
  battler_report_id = report();
}

export class Protocol_S2C_TowerNpcGuide extends ppclass('S_2_C_TOWER_NPC_GUIDE') {
  layer_id = int();
  counts = count(char());
  /**
   * The field has the same name as its element class. The bare name in the initializer still means
   * the class, because fields are not in scope there; the array itself is read through the
   * instance.
   */
  InstanceNpcGuide = objects(InstanceNpcGuide);
}
