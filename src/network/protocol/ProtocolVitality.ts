import { char, count, int, objects, ppclass } from './ProtocolBase';

// Vitality, earned by daily tasks.

export class VitalityItem {
  id = char();
  num = char();
}

export class Protocol_S2C_VitalityInfo extends ppclass('S_2_C_VITALITY_INFO') {
  selectDouble = char(); // 1: the player has chosen the double reward for task claims
  needCheckin = char(); // 1: today's check-in is still due; 0: done
  resetTime = int();
  inNationalWar = int(); // 1: the national-war variant of the chests and tasks applies
  checkinDays = int();
  checkinRewardTaken = int();
  credit = int();
  rewardTaken = int(); // bit i: chest i was opened
  itemNumber = count(char());
  VitalityItem = objects(VitalityItem);
}

export class Protocol_S2C_VitalityRrwardRemide extends ppclass('S_2_C_VITALITY_REWARD_REMIND') {
  state = char();
}

export class Protocol_S2C_VitalityTaskReward extends ppclass('S_2_C_VITALITY_TASK_REWARD') {
  ident = int();
}

export class Protocol_S2C_Task_SELECT_DOUBLE_REWARD extends ppclass(
  'S_2_C_TASK_SELECT_DOUBLE_REWARD',
) {
  select_double = char();
}

export class Protocol_C2S_VitalityLoad extends ppclass('C_2_S_VITALITY_LOAD') {}

export class Protocol_C2S_VitalityTakeReward extends ppclass('C_2_S_VITALITY_TAKE_REWARD') {
  credit = int();
}

export class Protocol_C2S_VitalityCheckin extends ppclass('C_2_S_VITALITY_CHECKIN') {}

export class Protocol_C2S_VitalityTakeCheckinReward extends ppclass(
  'C_2_S_VITALITY_TAKE_CHECKIN_REWARD',
) {
  days = int();
}

export class Protocol_C2S_VitalityTaskReward extends ppclass('C_2_S_VITALITY_TASK_REWARD') {
  ident = int();
}

export class Protocol_C2S_TaskSelectDoubleReward extends ppclass(
  'C_2_S_TASK_SELECT_DOUBLE_REWARD',
) {
  ident = int(); // 1 on, 0 off
}
