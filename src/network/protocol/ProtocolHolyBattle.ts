import { count, int, objects, ppclass, report, short } from './ProtocolBase';

export class Protocol_C2S_HolyBattleInfo extends ppclass('C_2_S_HOLY_BATTLE_INFO') {}

export class HolyBattleSecretGuard {
  guardType = int();
  alive = int();
  level = int();
  imgType = int();
  imgId = int();
  index = int();
}

export class Protocol_S2C_HolyBattleInfo extends ppclass('S_2_C_HOLY_BATTLE_INFO') {
  refreshNum = int();
  num = count(short());
  secretGuard = objects(HolyBattleSecretGuard);
}

export class Protocol_C2S_HolyBattleAttackGuard extends ppclass('C_2_S_HOLY_BATTLE_ATTACK_GUARD') {
  guardType = int();
  index = int();
  multiple = int();
}

export class SecretReward {
  costType = int();
  id = int();
  num = int();
}

export class Protocol_S2C_HolyBattleAttackGuard extends ppclass('S_2_C_HOLY_BATTLE_ATTACK_GUARD') {
  guardType = int();
  index = int();
  multiple = int();
  isWin = int();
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
  isTask = int();
  ident = int();
}

export class Protocol_S2C_HolyBattleGetReward extends ppclass('S_2_C_HOLY_BATTLE_GET_REWARD') {
  isTask = int();
  ident = int();
  num = count(int());
  reward = objects(SecretReward);
}

export class HolyBattlePair {
  value1 = int();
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
  effect = objects(HolyBattlePair);
}
