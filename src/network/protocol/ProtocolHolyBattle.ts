import { count, int, objects, ppclass, report, short } from './ProtocolBase';

// The holy battle.

export class Protocol_C2S_HolyBattleInfo extends ppclass('C_2_S_HOLY_BATTLE_INFO') {}

export class HolyBattleSecretGuard {
  guardType = int();
  alive = int(); // 1 = standing, can be attacked
  level = int();
  imgType = int();
  imgId = int();
  index = int(); // the guard's slot within its set, from 0
}

export class Protocol_S2C_HolyBattleInfo extends ppclass('S_2_C_HOLY_BATTLE_INFO') {
  refreshNum = int();
  num = count(short());
  secretGuard = objects(HolyBattleSecretGuard);
}

export class Protocol_C2S_HolyBattleAttackGuard extends ppclass('C_2_S_HOLY_BATTLE_ATTACK_GUARD') {
  guardType = int();
  index = int();
  multiple = int(); // 0 for an attack without a bought multiple
}

export class SecretReward {
  costType = int(); // the reward's kind: a cost type of the shared types table
  id = int();
  num = int();
}

export class Protocol_S2C_HolyBattleAttackGuard extends ppclass('S_2_C_HOLY_BATTLE_ATTACK_GUARD') {
  guardType = int();
  index = int();
  multiple = int();
  isWin = int(); // 1 = the player won and the guard is beaten
  battleReportId = report();
  num = count(int());
  reward = objects(SecretReward);
}

export class Protocol_C2S_HolyBattleRefreshGuard extends ppclass(
  'C_2_S_HOLY_BATTLE_REFRESH_GUARD',
) {
  guardType = int();
  index = int();
}

export class Protocol_S2C_HolyBattleRefreshGuard extends ppclass(
  'S_2_C_HOLY_BATTLE_REFRESH_GUARD',
) {
  guardType = int();
  level = int();
  imgType = int();
  imgId = int();
  index = int();
  freeNum = int();
  costGold = int();
}

export class Protocol_C2S_HolyBattleGetReward extends ppclass('C_2_S_HOLY_BATTLE_GET_REWARD') {
  isTask = int(); // 1 = a task
  ident = int();
}

export class Protocol_S2C_HolyBattleGetReward extends ppclass('S_2_C_HOLY_BATTLE_GET_REWARD') {
  isTask = int();
  ident = int();
  num = count(int());
  reward = objects(SecretReward);
}

export class HolyBattlePair {
  value1 = int(); // in the task and achievement pushes: the task's or achievement's ident
  value2 = int();
}

export class Protocol_S2C_HolyBattleTaskInfo extends ppclass('S_2_C_HOLY_BATTLE_TASK_INFO') {
  update = int();
  num = count(short());
  taskId = objects(HolyBattlePair);
}

export class Protocol_S2C_HolyBattleAchievementInfo extends ppclass(
  'S_2_C_HOLY_BATTLE_ACHIEVEMENT_INFO',
) {
  update = int();
  num = count(short());
  taskId = objects(HolyBattlePair);
}

export class Protocol_S2C_HolyBattleFightEffectInfo extends ppclass(
  'S_2_C_HOLY_BATTLE_FIGHT_EFFECT_INFO',
) {
  num = count(short());
  effect = objects(HolyBattlePair); // value1 the kind, value2 the bonus in percent
}
