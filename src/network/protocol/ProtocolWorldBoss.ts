/*
 * Declares the messages that client and server exchange about the cross-server world boss. Each
 * message class hands its message name to `ppclass` and lists its fields with the helpers of
 * `ProtocolBase`. The C2S classes are bare requests except the one for achievement rewards, while
 * the S2C classes carry the state of boss, player and ranking. A list or text has its count in the
 * field before it.
 */
import { limits } from '@/config/settings';
import { count, int, list, objects, ppclass, report, short, text } from './ProtocolBase';

// The world boss.

export class Protocol_C2S_CrossWorldBossLoad extends ppclass(
  'C_2_S_CROSS_SERVER_WORLD_BOSS_LOAD',
) {}

export class Protocol_S2C_CrossWorldBossBattle extends ppclass(
  'S_2_C_CROSS_SERVER_WORLD_BOSS_BATTLE',
) {
  hit_times = int();
  battle_report_id = report();
}

export class Protocol_S2C_CrossWorldBossBossInfo extends ppclass(
  'S_2_C_CROSS_SERVER_WORLD_BOSS_INFO',
) {
  id = int();
  level = int();
}

export class Protocol_S2C_CrossWorldBossPlayerInfo extends ppclass(
  'S_2_C_CROSS_SERVER_WORLD_BOSS_PLAYER_INFO',
) {
  hurt = int();
  max_hurt = int();
  hit_times = int();
  buy_times = int();
  auto_attack = int();
  /**
   * The call still means the imported helper, as a class field is reached only through `this`.
   */
  count = count(short());
  reward_ident = list(int);
}

export class Protocol_C2S_CrossWorldBossBattle extends ppclass(
  'C_2_S_CROSS_SERVER_WORLD_BOSS_ATTACK',
) {}

/**
 * Bound to the LEAVE message; the S2C class with the same ending is bound to INFO.
 */
export class Protocol_C2S_CrossWorldBossBossInfo extends ppclass(
  'C_2_S_CROSS_SERVER_WORLD_BOSS_LEAVE',
) {}

export class Protocol_C2S_CrossWorldBossBossBuyTimes extends ppclass(
  'C_2_S_CROSS_SERVER_WORLD_BOSS_BUY_TIMES',
) {}

/**
 * Both fields also occur in the player info, with the same types.
 */
export class Protocol_S2C_CrossWorldBossBossBuyTimes extends ppclass(
  'S_2_C_CROSS_SERVER_WORLD_BOSS_BUY_TIMES',
) {
  hit_times = int();
  buy_times = int();
}

export class Protocol_C2S_CrossWorldBossBossAutoAttack extends ppclass(
  'C_2_S_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK',
) {}

export class Protocol_S2C_CrossWorldBossBossAutoAttack extends ppclass(
  'S_2_C_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK',
) {
  hurt = int();
  auto_attack = int();
}

export class Protocol_C2S_CrossWorldBossBossSave extends ppclass(
  'C_2_S_CROSS_SERVER_WORLD_BOSS_SAVE',
) {}

/**
 * The one S2C message here without fields: its arrival is all it tells.
 */
export class Protocol_S2C_CrossWorldBossBossSave extends ppclass(
  'S_2_C_CROSS_SERVER_WORLD_BOSS_SAVE',
) {}

export class Protocol_C2S_CrossWorldBossBossAchieveReward extends ppclass(
  'C_2_S_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD',
) {
  ident = int();
  is_double = int(); // doubled-reward flag: whether the doubled reward is asked for
}

export class Protocol_S2C_CrossWorldBossBossAchieveReward extends ppclass(
  'S_2_C_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD',
) {
  ident = int();
  is_double = int();
}

/**
 * Has no message name, as it is only an element of `rank_info`.
 */
export class CrossRankInfo {
  rank = int(); // the entry's rank, 1 for the first
  value = int();
  report_id = report();
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  report_address_len = count(short());
  report_address = text(limits.MAX_REPORT_ADDRESS_LEN);
}

export class Protocol_S2C_CrossServerWorldBossRankInfo extends ppclass(
  'S_2_C_CROSS_SERVER_WORLD_BOSS_RANK_INFO',
) {
  self_rank = int();
  self_hit_num = int();
  /**
   * An `int` here, whereas the other counts are `short`.
   */
  count = count(int());
  rank_info = objects(CrossRankInfo);
}
