import { NewTaskRewardEnum } from '@/core/enum/TaskEnum';

/** The task to be done next, or a finished chapter, in a line. */
export class NewTaskTipsVo {
  chapter_id = -1;
  /** Stays so for a chapter. */
  taskId = -1;
  taskTitle = '';
  taskReward = '';
  taskStatus = NewTaskRewardEnum.NONE;
  /** Whether the tip is about a chapter. */
  chapter_finish = false;
}
