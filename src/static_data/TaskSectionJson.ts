/*
 * Looks up chapters and their tasks by id. Tasks are keyed inside their chapter, so the task
 * methods need the row that getSelectionById returns, after a check for null.
 */
import { type KeyedRows, rowOf } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';
import { StaticDataInfo } from './StaticDataInfo';
import type { TaskGoal } from './TaskGoal';
import { toInt } from './toInt';

export interface SectionTaskRow extends TaskGoal {
  ident: number;
  name: string;
  Reward: RewardRow[];
}

export interface SectionRow {
  ident: number;
  name: string;
  /** Words of the adviser. */
  talk: string;
  Reward: RewardRow[];
  Task: KeyedRows<SectionTaskRow>;
}

/** The chapters of tasks. */
export class TaskSection extends StaticDataInfo<{ Section: KeyedRows<SectionRow> }> {
  static readonly FILE_NAME = 'TaskSection';

  private _maxChapter = 0;

  get maxChapter(): number {
    // The highest chapter key, kept after the first read. The leading 0 makes an empty table give
    // 0 instead of -Infinity.
    this._maxChapter ||= Math.max(0, ...Object.keys(this._data.Section).map(toInt));
    return this._maxChapter;
  }

  getSelectionById(chapterId: number): SectionRow | null {
    return rowOf(this._data.Section, chapterId);
  }

  getTaskInfo(section: SectionRow, taskId: number): SectionTaskRow | null {
    return rowOf(section.Task, taskId);
  }

  getTaskCountBySection(section: SectionRow): number {
    // Keys whose value is null do not count as tasks.
    return Object.values(section.Task).filter(Boolean).length;
  }
}
