import { type KeyedRows, rowOf, type TextContent } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';
import { StaticDataInfo } from './StaticDataInfo';
import type { TaskGoal } from './TaskGoal';

export interface TaskRow extends TaskGoal {
  ident: number;
  Title: TextContent[];
  /** Text ids; the first entry is the description's in `TaskText`. */
  Content: { ident: string }[];
  /** The difficulty, shown in stars. */
  level: number;
  /** Names the way from a target task to where it is done. */
  taskType: number;
  /** The player's level from which it is offered. */
  openLevel: number;
  /** The main task that comes before it. */
  after?: number;
  /** 1 for a target task: all others are main tasks. */
  isTarget?: number;
  Reward: RewardRow[];
}

/** The main and the target tasks. */
export class Task extends StaticDataInfo<{ Task: KeyedRows<TaskRow> }> {
  static readonly FILE_NAME = 'Task';

  getTaskById(taskId: number): TaskRow | null {
    return rowOf(this._data.Task, taskId);
  }

  getTaskNameById(taskId: number): string | undefined {
    return this.getTaskById(taskId)?.Title[0].content;
  }
}
