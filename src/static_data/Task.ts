import { type KeyedRows, rowOf, type TextContent } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';
import { StaticDataInfo } from './StaticDataInfo';

export interface TaskRow {
  ident: number;
  Title: TextContent[];
  /** Its first entry names the description in `TaskText`. */
  Content: { ident: string }[];
  /** The difficulty, shown in stars. */
  level: number;
  taskType: number;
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
