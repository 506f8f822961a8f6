/*
 * Declares the messages of the battle protection screens, mostly in pairs of a client request and
 * a server message of the same name. The requests for info, rewards and show are empty, so what
 * they refer to is settled by the server; the recruit request alone carries a value. Prestige
 * updates and prestige info come from the server without a request declared here.
 */
import { limits } from '@/config/settings';
import { count, int, list, ppclass, short, text, ushort } from './ProtocolBase';

// Ranks of nobility and battle protection.

export class Protocol_S2C_BattleProtectPrestigeUpdate extends ppclass(
  'S_2_C_BATTLE_PROTECT_PRESTIGE_UPDATE',
) {
  exp = int();
}

export class Protocol_S2C_BattleProtectInfo extends ppclass('S_2_C_BATTLE_PROTECT_INFO') {
  level = int();
  exp = int();
  week_exp = int();
  week_reward = int(); // 0 while the week's reward can be taken, 1 once taken
  level_reward = int();
  num = count(short());
  times = list(int);
}

export class Protocol_C2S_BattleProtectInfo extends ppclass('C_2_S_BATTLE_PROTECT_INFO') {}

export class Protocol_C2S_BattleProtectLevelReward extends ppclass(
  'C_2_S_BATTLE_PROTECT_LEVEL_REWARD',
) {}

export class Protocol_S2C_BattleProtectLevelReward extends ppclass(
  'S_2_C_BATTLE_PROTECT_LEVEL_REWARD',
) {
  /**
   * The request names no level, so this reply has to tell which level was drawn beside the current
   * one.
   */
  draw_level = int();
  cur_level = int();
}

export class Protocol_C2S_BattleProtectWeekReward extends ppclass(
  'C_2_S_BATTLE_PROTECT_WEEK_REWARD',
) {}

export class Protocol_S2C_BattleProtectWeekReward extends ppclass(
  'S_2_C_BATTLE_PROTECT_WEEK_REWARD',
) {
  money = int();
  cost_jade = int();
  item_id = int();
  item_num = int();
}

export class Protocol_S2C_BattleProtectPrestigeInfo extends ppclass(
  'S_2_C_BATTLE_PROTECT_PRESTIGE_INFO',
) {
  exp = int();
  point = int();
  num = count(short());
  recruits = list(int);
}

export class Protocol_C2S_BattleProtectRecruitGeneral extends ppclass(
  'C_2_S_BATTLE_PROTECT_RECRUIT_GENERAL',
) {
  index = int();
}

export class Protocol_S2C_BattleProtectRecruitGeneral extends ppclass(
  'S_2_C_BATTLE_PROTECT_RECRUIT_GENERAL',
) {
  /**
   * Repeats the index of the request, so the reply can be tied to its place among the recruits.
   */
  index = int();
  general_id = int();
}

export class Protocol_C2S_BattleProtectShow extends ppclass('C_2_S_BATTLE_PROTECT_SHOW') {}

export class Protocol_S2C_BattleProtectShow extends ppclass('S_2_C_BATTLE_PROTECT_SHOW') {
  name_len = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  level = int();
}
