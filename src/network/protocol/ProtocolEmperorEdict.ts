import { count, int, objects, ppclass, short, uchar } from './ProtocolBase';

export class Protocol_S2C_PassportAddexp extends ppclass('S_2_C_PASSPORT_ADDEXP') {
  addExp = int();
}

export class Protocol_S2C_PassportInfo extends ppclass('S_2_C_PASSPORT_INFO') {
  level = int();
  curExp = int();
  buyLevel = int();
  senior = int();
  drawLevel = int();
  taskPoint = int();
}

export class PassPortTaskInfo {
  ident = int();
  progress = int();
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
  bDayReward = uchar();
  ident = int();
}

export class Protocol_S2C_PassportUseSecretOrder extends ppclass('S_2_C_PASSPORT_USE_SECRETORDER') {
  taskId = int();
  bDayTask = int();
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
  bDayReward = uchar();
  ident = int();
}

export class Protocol_C2S_PassPortSeniorUnLock extends ppclass('C_2_S_PASS_PORT_SENIOR_UNLOCK') {
  ep_id = int();
}

export class Protocol_S2C_PassPortSeniorUnLock extends ppclass('S_2_C_PASS_PORT_SENIOR_UNLOCK') {
  ep_id = int();
}

export class Protocol_C2S_PassportUseSecretOrder extends ppclass('C_2_S_PASSPORT_USE_SECRETORDER') {
  taskId = int();
  bDayTask = int();
}

export class Protocol_C2S_PassportBuyLevel extends ppclass('C_2_S_PASSPORT_BUY_LEVEL') {
  level = int();
}

export class Protocol_C2S_PassportGetLevelReward extends ppclass(
  'C_2_S_PASSPORT_GET_LEVEL_REWARD',
) {}
