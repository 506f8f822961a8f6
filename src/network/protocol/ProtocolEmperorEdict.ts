import { count, int, objects, ppclass, short, uchar } from './ProtocolBase';

// The emperor edict, a pass with tasks and levels.

export class Protocol_S2C_PassportAddexp extends ppclass('S_2_C_PASSPORT_ADDEXP') {
  addExp = int();
}

export class Protocol_S2C_PassportInfo extends ppclass('S_2_C_PASSPORT_INFO') {
  level = int();
  curExp = int(); // experience gathered towards level + 1
  buyLevel = int();
  senior = int(); // 0 while the senior track is locked
  drawLevel = int(); // claim mark: 2 x the last level whose rewards were claimed
  taskPoint = int(); // secret orders held; each finishes one unfinished task at once
}

export class PassPortTaskInfo {
  ident = int();
  progress = int(); // count done, -1 = reward taken
}

export class Protocol_S2C_PassportDaylyTaskInfo extends ppclass('S_2_C_PASSPORT_DAYLY_TASK_INFO') {
  taskNum = count(short());
  PassPortTaskInfo = objects(PassPortTaskInfo);
}

export class Protocol_S2C_PassportWeekTaskInfo extends ppclass('S_2_C_PASSPORT_WEEK_TASK_INFO') {
  taskNum = count(short());
  PassPortTaskInfo = objects(PassPortTaskInfo);
}

export class Protocol_S2C_PassportGetTaskReward extends ppclass('S_2_C_PASSPORT_GET_TASK_REWARD') {
  bDayReward = uchar(); // 1 for a daily task, 0 for a weekly task
  ident = int();
}

export class Protocol_S2C_PassportUseSecretOrder extends ppclass('S_2_C_PASSPORT_USE_SECRETORDER') {
  taskId = int();
  bDayTask = int(); // 1 for a daily task, 0 for a weekly task
  task_point = int();
}

export class Protocol_S2C_PassportGetLevelReward extends ppclass(
  'S_2_C_PASSPORT_GET_LEVEL_REWARD',
) {
  drawLevel = int();
}

export class Protocol_S2C_PassportRecharge extends ppclass('S_2_C_PASSPORT_RECHARGE') {
  senior = int();
}

export class Protocol_C2S_PassportInfo extends ppclass('C_2_S_PASSPORT_INFO') {}

export class Protocol_C2S_PassportRefreshDayleTask extends ppclass(
  'C_2_S_PASSPORT_REFRESH_DAILY_TASK',
) {
  ident = int();
}

export class Protocol_C2S_PassportRefreshWeekTask extends ppclass(
  'C_2_S_PASSPORT_REFRESH_WEEK_TASK',
) {
  ident = int();
}

export class Protocol_C2S_PassportGetTaskReward extends ppclass('C_2_S_PASSPORT_GET_TASK_REWARD') {
  bDayReward = uchar(); // 1 for a daily task, 0 for a weekly task
  ident = int();
}

export class Protocol_C2S_PassPortSeniorUnLock extends ppclass('C_2_S_PASS_PORT_SENIOR_UNLOCK') {
  ep_id = int();
}

export class Protocol_S2C_PassPortSeniorUnLock extends ppclass('S_2_C_PASS_PORT_SENIOR_UNLOCK') {
  ep_id = int(); // greater than 0 on success
}

export class Protocol_C2S_PassportUseSecretOrder extends ppclass('C_2_S_PASSPORT_USE_SECRETORDER') {
  taskId = int();
  bDayTask = int(); // 1 for a daily task, 0 for a weekly task
}

export class Protocol_C2S_PassportBuyLevel extends ppclass('C_2_S_PASSPORT_BUY_LEVEL') {
  level = int(); // number of levels to buy (1, 5 or 10)
}

export class Protocol_C2S_PassportGetLevelReward extends ppclass(
  'C_2_S_PASSPORT_GET_LEVEL_REWARD',
) {}
