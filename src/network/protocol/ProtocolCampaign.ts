/*
 * Defines the messages for entering campaign instances, looking up their NPCs and guides, mopping
 * up, and collecting achievement rewards. Requests name their target by ids, while several replies
 * carry lists whose size is read just before them. That size passes through a single variable
 * shared by all reads in ProtocolBase, so a count has to stay directly in front of its list. The
 * classes that don't extend ppclass are list items and never travel as messages of their own here.
 */
import { limits } from '@/config/settings';
import {
  char,
  count,
  int,
  list,
  objects,
  ppclass,
  report,
  short,
  text,
  uint,
  ushort,
} from './ProtocolBase';

// Campaign instances and their achievements.

export class Protocol_C2S_EnterInstance extends ppclass('C_2_S_ENTER_INSTANCE') {
  battle_type = char(); // the instance's CampaignTypeEnum
  instance_id = uint();
}

export class Protocol_S2C_InstanceInfo extends ppclass('S_2_C_INSTANCE_INFO') {
  instance_id = uint();
  counts = count(char());
  /**
   * `uint` is handed over uncalled so that list can run it once per item: with counts at 3 it
   * reads three ids.
   */
  npc_id_ary = list(uint);
}

export class Protocol_C2S_LoadInstancePassedNpc extends ppclass('C_2_S_LOAD_INSTANCE_PASSED_NPC') {
  instance_id = int();
}

export class Protocol_S2C_AddPassNpcId extends ppclass('S_2_C_ADD_PASS_NPCID') {
  instance_id = uint();
  npc_id = uint();
}

export class Protocol_S_2_C_ADD_NEW_INSTANCE extends ppclass('S_2_C_ADD_NEW_INSTANCE') {
  counts = count(char());
  instance_id_ary = list(uint);
}

export class Protocol_C2S_LookUpInstanceInfo extends ppclass('C_2_S_LOOKUP_INSTANCE_NPC_INFO') {
  instance_id = uint();
  npc_id = uint();
}

export class Protocol_S2C_InstanceNpcInfo extends ppclass('S_2_C_INSTANCE_NPCINFO') {
  instance_id = uint();
  npc_id = uint();
  /**
   * Read without count(), so unlike `counts` in the neighbouring records it announces no list.
   */
  counts = char();
  force_couts = short();
  is_can_atk = char(); // non-zero when the NPC can be attacked
  is_pass = char(); // non-zero when the NPC is passed
  evaluate = char();
}

export class Protocol_C2S_LookupInstanceNpcReset extends ppclass(
  'C_2_S_LOOKUP_INSTANCE_NPC_RESET',
) {
  instance_id = uint();
  npc_id = uint();
}

export class Protocol_C2S_LookUpInstanceNpcGuide extends ppclass(
  'C_2_S_LOOKUP_INSTANCE_NPC_GUIDE',
) {
  instance_id = uint();
  npc_id = uint();
  country_id = uint();
}

export class InstanceNpcGuide {
  attacker_name_len = count(ushort());
  attacker_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  level = ushort();
  report_id = report();
}

export class Protocol_S2C_InstanceNpcGuide extends ppclass('S_2_C_INSTANCE_NPC_GUIDE') {
  instance_id = uint();
  npc_id = uint();
  counts = count(char());
  npc_guide_ary = objects(InstanceNpcGuide);
}

export class Protocol_C2S_RemoteInstanceNpcGuide extends ppclass(
  'C_2_S_REMOTE_INSTANCE_NPC_GUIDE',
) {
  country_id = int();
  instance_id = int();
  npc_id = int();
}

export class RemotInstanceNpcGuide {
  img_type = int();
  img_id = int();
  power = int();
  report_id = report();
  /**
   * Reading ignores these lengths because the texts have fixed widths, but the layout links each
   * length to the next text. Two lengths in a row would leave the first one linked to nothing.
   */
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  report_address_len = count(short());
  report_address = text(limits.MAX_REPORT_ADDRESS_LEN);
}

export class Protocol_S2C_RemoteInstanceNpcGuide extends ppclass(
  'S_2_C_REMOTE_INSTANCE_NPC_GUIDE',
) {
  country_id = int();
  instance_id = int();
  npc_id = int();
  count = count(short());
  /**
   * The items' own name lengths overwrite the shared count while the list is being read. Its size
   * still holds, because `many` copies the count before the first item.
   */
  npc_guide_ary = objects(RemotInstanceNpcGuide);
}

export class Instance {
  instanceId = int();
  npcId = int();
}

export class Protocol_C2S_MoppingUpInstanceInfo extends ppclass('C_2_S_MOPPING_UP_INSTANCE_INFO') {
  count = count(int());
  instances = objects(Instance);
}

/**
 * Carries no instance or NPC id, so an entry can be told apart only by its place in the list.
 */
export class InstanceInfo {
  passNum = int();
  forceNum = int();
}

export class Protocol_S2C_MoppingUpInstanceInfo extends ppclass('S_2_C_MOPPING_UP_INSTANCE_INFO') {
  count = count(int());
  items = objects(InstanceInfo);
}

// Achievements

export class Protocol_C2S_LoadAchievement extends ppclass('C_2_S_LOAD_ACHIEVEMENT') {
  instance_id = int();
}

export class AchievementNpc {
  npc_id = int();
  rank = char(); // best appraisal grade, 0 none yet
  times = short();
}

export class Protocol_S2C_LoadAchievement extends ppclass('S_2_C_LOAD_ACHIEVEMENT') {
  instance_process = char(); // the chapter's progress in percent
  cur_score = int();
  /**
   * Each list must follow its own count. With reward_num 2 and npc_num 5, reward_list takes two
   * ints before npc_num is read; with both counts read first, both lists would ask for five items.
   */
  reward_num = count(short());
  reward_list = list(int);
  npc_num = count(short());
  npc_list = objects(AchievementNpc);
}

export class Protocol_C2S_DrawAchieveReward extends ppclass('C_2_S_DRAW_ACHIEVE_REWARD') {
  instance_id = int();
  start_score = int();
}

export class Protocol_S2C_DrawAchieveReward extends ppclass('S_2_C_DRAW_ACHIEVE_REWARD') {
  result = char(); // 0 success
}
