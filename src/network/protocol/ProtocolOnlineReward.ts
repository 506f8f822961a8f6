/*
 * Declares the message layouts for online-time rewards, login awards, VIP gifts and the seven-day
 * tasks. Classes whose message name starts with C_2_S are requests from the client, and those with
 * S_2_C carry data from the server. They hold fields and no logic. A list is declared as a count
 * field followed directly by the array it belongs to.
 */
import { count, int, list, objects, ppclass } from './ProtocolBase';

// Rewards for being online, logging in, first payments and VIP levels.

export class Protocol_C2S_OnlineReward extends ppclass('C_2_S_ONLINE_REWARD') {
  rewardType = int(); // REWARD_DIALOG_TYPE
}

export class Protocol_C2S_DrawOnlineReward extends ppclass('C_2_S_DRAW_ONLINE_REWARD') {}

export class Protocol_C2S_ActivityLoginAward extends ppclass('C_2_S_ACTIVITY_DAILY_REWARD_DRAW') {
  rate = int();
}

export class Protocol_S2C_ActivityLoginAward extends ppclass('S_2_C_ACTIVITY_DAILY_REWARD_DRAW') {
  rate = int();
}

export class Protocol_C2S_BuyVipRewaesGift extends ppclass('C_2_S_BUY_VIP_REWAES_GIFT') {
  vipLevel = int();
}

export class Protocol_S2C_OnlineRewardIndex extends ppclass('S_2_C_ONLINE_REWARD_INDEX') {
  rewardType = int(); // REWARD_DIALOG_TYPE
  ident = int();
  /**
   * The meaning depends on rewardType, so read that field first.
   */
  leaveTime = int(); // for ONLINE the seconds until the reward can be drawn
}

export class Protocol_S2C_OnlineRewardOk extends ppclass('S_2_C_ONLINE_REWARD_OK') {
  rewardType = int(); // REWARD_DIALOG_TYPE
  ident = int();
}

export class Protocol_S2C_BuyVipRewardGift extends ppclass('S_2_C_BUY_VIP_REWARD_GIFT') {
  /**
   * For example, 10 is binary 1010: bits 1 and 3 are set, so the gifts of VIP levels 1 and 3 are
   * bought.
   */
  rewardInfo = int(); // bit n set: the gift of VIP level n is bought
}

export class Protocol_C2S_SevenTaskInfo extends ppclass('C_2_S_SEVEN_TASK_INFO') {}

export class Protocol_C2S_DrawSevenTaskNumReward extends ppclass(
  'C_2_S_DRAW_SEVEN_TASK_NUM_REWARD',
) {
  taskNum = int();
}

export class Protocol_C2S_DrawSevenReward extends ppclass('C_2_S_DRAW_SEVEN_REWARD') {
  day = int();
  taskId = int();
}

export class SevenTask {
  id = int();
  /**
   * Test for -1 before comparing with a target, since a drawn task would otherwise look like one
   * with no progress.
   */
  value = int(); // progress, -1 = reward drawn
}

export class Protocol_S2C_SevenTaskInfo extends ppclass('S_2_C_SEVEN_TASK_INFO') {
  endTime = int(); // the end of the seven-day task event in server seconds
  day = int(); // the event's current day, from 1
  /**
   * The bare name calls the imported count helper; the field itself is reached only as this.count.
   */
  count = count(int());
  SevenTask = objects(SevenTask);
}

export class Protocol_S2C_DrawSevenTaskNumReward extends ppclass(
  'S_2_C_DRAW_SEVEN_TASK_NUM_REWARD',
) {
  taskNum = int();
}

export class Protocol_S2C_DrawSevenTaskNumInfo extends ppclass('S_2_C_DRAW_SEVEN_TASK_NUM_INFO') {
  count = count(int());
  /**
   * Takes the int function itself, uncalled, as the element type, whereas a single field calls
   * int().
   */
  drawTaskNum = list(int);
}

export class Protocol_S2C_DrawSevenReward extends ppclass('S_2_C_DRAW_SEVEN_REWARD') {
  day = int();
  taskId = int();
}

export class Protocol_C2S_OnlineRewardIndex extends ppclass('C_2_S_ONLINE_REWARD_INDEX') {}

export class Protocol_C2S_OnlineRewardBetaIndex extends ppclass('C_2_S_ONLINE_REWARD_BETA_INDEX') {}

export class Protocol_S2C_DrawOnlineReward extends ppclass('S_2_C_DRAW_ONLINE_REWARD') {
  minute = int();
}

export class Protocol_S2C_OnlineRewardStatus extends ppclass('S_2_C_ONLINE_REWARD_STATUS') {
  minute = int();
  online_second = int();
  leaveTimeStamp = int();
}

export class Protocol_S2C_DrawVipReward extends ppclass('S_2_C_DRAW_VIP_REWARD') {
  vip_lv = int();
}

export class Protocol_C2S_OnlineRewardFirstPay extends ppclass('C_2_S_ONLINE_REWARD_FIRST_PAY') {}

export class Protocol_C2S_DrawVipReward extends ppclass('C_2_S_DRAW_VIP_REWARD') {}
