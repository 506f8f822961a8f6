/*
 * Lays out the messages for main, day, new, new day and chapter tasks. A packet class hands its
 * command name to ppclass, C_2_S for requests and S_2_C for answers and notices, and holds nothing
 * but field declarations. Field initializers run from top to bottom, so declaration order is the
 * order in which the field helpers are called. A list is a count(...) field directly followed by
 * objects(...), whose element type is one of the plain record classes. Both ends must agree on
 * names, types and order, so none of these can change on one side alone.
 */
import { char, count, int, objects, ppclass, short, uchar, uint, ushort } from './ProtocolBase';

// Tasks.

export class Protocol_C2S_LoadMainTask extends ppclass('C_2_S_LOAD_MAIN_TASK') {}

export class TaskInfo {
  task_id = ushort();
  is_complete = char(); // 1 when the goal is reached
  state = char(); // 1 not accepted, 2 accepted
}

export class Protocol_S2C_LoadMainTask extends ppclass('S_2_C_LOAD_MAIN_TASK') {
  /**
   * Goes with the array below, which is given no size of its own. The 8-bit width keeps one
   * message to a short list.
   */
  task_count = count(char());
  task_info_ary = objects(TaskInfo);
}

export class Protocol_C_2_S_AcceptMainTask extends ppclass('C_2_S_ACCEPT_MAIN_TASK') {
  task_id = ushort();
}

export class Protocol_C2S_CancelMainTask extends ppclass('C_2_S_CANCEL_MAIN_TASK') {
  task_id = ushort();
}

export class Protocol_C2S_DrawMainTaskReward extends ppclass('C_2_S_DRAW_MAIN_TASK_REWARD') {
  task_id = ushort();
}

export class Protocol_S2C_DrawMainTaskReward extends ppclass('S_2_C_DRAW_MAIN_TASK_REWARD') {
  task_id = ushort();
  /**
   * A claim's answer can bring further tasks in the same TaskInfo shape as the full main-task
   * list.
   */
  next_task_count = count(char());
  task_info_ary = objects(TaskInfo);
}

export class Protocol_C2S_LoadDayTask extends ppclass('C_2_S_LOAD_DAY_TASK') {}

export class Protocol_S2C_LoadDayTask extends ppclass('S_2_C_LOAD_DAY_TASK') {
  max_task_level_week = uchar();
  task_id = ushort();
  task_level = char();
  cur_progress = char();
  remain_task_num = char();
  remain_free_refesh_num = char();
}

/**
 * Carries no id because the load answer describes a single day task, so there is nothing to choose
 * between.
 */
export class Protocol_C2S_DrawDayTaskReward extends ppclass('C_2_S_DRAW_DAY_TASK_REWARD') {}

export class Protocol_S2C_DrawDayTaskReward extends ppclass('S_2_C_DRAW_DAY_TASK_REWARD') {
  reward_cost_type = char();
  reward_value = uint();
  reward_etched_cost_type = char();
  etched_level = uint();
  /**
   * Together with task_level this describes the day task that follows the claimed one, the same
   * pair a refresh returns.
   */
  new_task_id = ushort();
  task_level = char();
  max_task_level_week = char();
}

export class Protocol_C2S_CompleteTaskImmediately extends ppclass(
  'C_2_S_COMPLETE_TASK_IMMEDIATELY',
) {}

export class Protocol_S2C_CompleteTaskImmediately extends ppclass(
  'S_2_C_COMPLETE_TASK_IMMEDIATELY',
) {
  result = char();
  max_task_level_week = char();
}

export class Protocol_C2S_RefreshDayTask extends ppclass('C_2_S_REFRESH_DAY_TASK') {}

export class Protocol_S_2_C_RefreshDayTask extends ppclass('S_2_C_REFRESH_DAY_TASK') {
  task_id = ushort();
  task_level = char();
}

export class NewTaskInfo {
  task_id = int();
  is_complete = char(); // 0 not complete, 1 complete
}

export class Protocol_S2C_LoadNewTask extends ppclass('S_2_C_LOAD_NEW_TASK') {
  task_count = count(char());
  new_task_info_ary = objects(NewTaskInfo);
}

export class Protocol_C2S_DrawNewTaskReward extends ppclass('C_2_S_DRAW_NEW_TASK_REWARD') {
  /**
   * The list declares this id as int, the claim as ushort, so an id must lie within 0 to 65535 to
   * fit both.
   */
  task_id = ushort();
}

export class Protocol_S2C_DrawNewTaskReward extends ppclass('S_2_C_DRAW_NEW_TASK_REWARD') {
  task_id = ushort();
}

export class Protocol_C2S_LoadNewDayTask extends ppclass('C_2_S_LOAD_NEW_DAY_TASK') {}

export class NewDayTask {
  task_id = int();
  is_complete = char(); // 0 not complete, 1 complete
}

export class Protocol_S2C_LoadNewDayTask extends ppclass('S_2_C_LOAD_NEW_DAY_TASK') {
  select_double = char();
  /**
   * Wrapped in count(...), so it gives the number of records in new_day_task_ary, whatever their
   * is_complete values.
   */
  un_finish_task_num = count(ushort());
  new_day_task_ary = objects(NewDayTask);
}

export class Protocol_C2S_DrawNewDayTaskReward extends ppclass('C_2_S_DRAW_NEW_DAY_TASK_REWARD') {
  /**
   * Claims go by task_type, not by the task_id of the list; the answer and the notice use the same
   * key.
   */
  task_type = int();
}

export class Protocol_S2C_DrawNewDayTaskReward extends ppclass('S_2_C_DRAW_NEW_DAY_TASK_REWARD') {
  task_type = int();
  result = char();
}

export class Protocol_S2C_NewDayTaskNotice extends ppclass('S_2_C_NEW_DAY_TASK_NOTICE') {
  task_type = int();
  num = short();
}

export class Protocol_C2S_ChapterTaskLoadInfo extends ppclass('C_2_S_CHAPTER_TASK_LOAD_INFO') {}

export class NewTaskProgressInfo {
  task_id = int();
  progress = int();
  reward_status = int(); // 0 unfinished, 1 reward ready, 2 drawn
}

export class Protocol_S2C_ChapterTaskLoadInfo extends ppclass('S_2_C_CHAPTER_TASK_LOAD_INFO') {
  chapter_id = int();
  chapter_status = int();
  finish_num = int();
  /**
   * Inside the initializer, count is still the imported helper: a class field is reached only
   * through an instance.
   */
  count = count(int());
  task_ary = objects(NewTaskProgressInfo);
}

export class Protocol_C2S_ChapterTaskDrawReward extends ppclass('C_2_S_CHAPTER_TASK_DRAW_REWARD') {
  chapter_id = int();
  /**
   * Must stay a signed type, since -1 is a meaningful value.
   */
  task_id = int(); // the task; -1 for the chapter's own reward
}

export class NewTaskRewardInfo {
  cost_type = int(); // REWARD_GOODS_TYPE
  num = int();
  value = int();
}

export class Protocol_S2C_ChapterTaskDrawReward extends ppclass('S_2_C_CHAPTER_TASK_DRAW_REWARD') {
  chapter_id = int();
  task_id = int();
  count = count(int());
  reward_ary = objects(NewTaskRewardInfo);
}
