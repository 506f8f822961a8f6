/*
 * Declares the messages for the supremacy stages: their list, the players who finished one first,
 * and the drawing of rewards. The list gives the state of the stages, and the other requests then
 * pick one by stateId. Draw requests also name a reward type, and the reply repeats both values
 * ahead of the rewards.
 */
import { limits } from '@/config/settings';
import { char, count, int, objects, ppclass, short, text, uint, ushort } from './ProtocolBase';

// The stages of supremacy, which open functions.

export class Protocol_S2C_SupremacySkillStat extends ppclass('S_2_C_SUPREMACY_SKILL_STAT') {
  isOpen = int();
}

export class SupremacyFirstFinishPlayer {
  nameLen = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

export class Protocol_S2C_Supermacy_First_Info extends ppclass('S_2_C_SUPREMACY_FIRST_INFO') {
  stateId = int();
  count = count(int());
  players = objects(SupremacyFirstFinishPlayer);
}

export class SupremacyReward {
  costType = int();
  num = int();
  value = int();
}

export class Protocol_S2C_Supermacy_Draw_Reward extends ppclass('S_2_C_SUPREMACY_DRAW_REWARD') {
  stateId = int();
  rewardType = int(); // SupremacyRewardType
  count = count(int());
  rewards = objects(SupremacyReward);
}

export class SupremacyState {
  stateId = char(); // stage id, 1 upward; the key of the stage map
  /**
   * Test for 0 before working out the time left: 0 minus the server clock is negative and would
   * look like a stage long over.
   */
  endTime = uint(); // end of the stage in server seconds; 0 = no end time
  progress = ushort();
  globalReward = char();
  firstReward = char();
}

export class Protocol_S2C_Supermacy_List_Info extends ppclass('S_2_C_SUPREMACY_LIST_INFO') {
  curStateId = char();
  lastCurStateId = char();
  /**
   * A char, so this list can hold far fewer records than the int counts of the other messages
   * allow.
   */
  count = count(char());
  stateInfos = objects(SupremacyState);
}

export class Packet_S2C_SupremacyReqClientNotifyCharacterPower extends ppclass(
  'S_2_C_SUPREMACY_REQ_CLIENT_NOTIFY_CHARCTER_POWER',
) {
  powerBound = int();
}

export class Protocol_C2S_Supermacy_List_Info extends ppclass('C_2_S_SUPREMACY_LIST_INFO') {}

export class Protocol_C2S_Supermacy_First_Info extends ppclass('C_2_S_SUPREMACY_FIRST_INFO') {
  stateId = int();
}

export class Protocol_C2S_Supermacy_Draw_Reward extends ppclass('C_2_S_SUPREMACY_DRAW_REWARD') {
  stateId = int();
  rewardType = int(); // SupremacyRewardType
}

/**
 * Carries no power value, only the notice itself.
 */
export class Protocol_C2S_Supermacy_UpdateCharcterPower extends ppclass(
  'C_2_S_SUPREMACY_UPDATE_CHARACTER_POWER',
) {}

export class Packet_S2C_PurpleGeneralFunction extends ppclass('S_2_C_PURPLE_GENERAL_FUNCTION') {
  /**
   * The sense is inverted: 0 means open, so a plain truth test reads as closed.
   */
  status = int(); // non-zero: the purple-general functions are closed
}
