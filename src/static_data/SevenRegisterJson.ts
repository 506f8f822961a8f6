import type { SEVEN_DAY_TASK_TYPE } from '@/core/enum/SevenDayTaskEnum';
import { type Group, type KeyedRows, rowOf } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';
import { StaticDataInfo } from './StaticDataInfo';

export interface SevenDayTaskRow {
  ident: number;
  /** Kind of the task, which leads to its title and description. */
  taskId: SEVEN_DAY_TASK_TYPE;
  /** The count to reach. */
  taskData: number;
  /** Target of the go button. */
  forwardId: number;
  level: number;
  Reward: RewardRow[];
}

export interface SevenDayMilestoneRow {
  ident: number;
  /** The finished tasks that unlock the reward. */
  taskNum: number;
  Reward: RewardRow[];
}

interface SevenRegister {
  TaskRewards: Group<'TaskReward', KeyedRows<SevenDayMilestoneRow>>;
  DayTasks: Group<'Day', KeyedRows<{ ident: number; Task: KeyedRows<SevenDayTaskRow> }>>;
}

/** The tasks of the first seven days. */
export class SevenRegisterJson extends StaticDataInfo<SevenRegister> {
  static readonly FILE_NAME = 'SevenRegister';

  getRewards(): KeyedRows<SevenDayMilestoneRow> {
    return this._data.TaskRewards[0].TaskReward;
  }

  getTasks() {
    return this._data.DayTasks[0].Day;
  }

  getTasksByDay(day: number): KeyedRows<SevenDayTaskRow> | undefined {
    return rowOf(this.getTasks(), day)?.Task;
  }
}
