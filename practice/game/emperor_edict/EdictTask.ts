import { TAKEN } from '@/rules/emperorEdict';
import type { PassTaskRow } from '@/static_data/PassPortDataJson';
import type { Deeds } from '../Deeds';

/** Task of the day or week. */
export class EdictTask {
  /** Whether a secret order has completed the task. */
  isOrdered = false;
  isTaken = false;

  constructor(
    /** Table row, replaced by a refresh. */
    public row: PassTaskRow,
    private readonly _deeds: Deeds,
    /** Number of days that the task has counted, including today. */
    private readonly _days: () => number,
  ) {}

  get progress(): number {
    const { goal, taskData } = this.row;
    if (this.isTaken) return TAKEN;
    return this.isOrdered ? taskData : Math.min(taskData, this._deeds.lately(goal, this._days()));
  }

  get isReady(): boolean {
    return this.progress === this.row.taskData;
  }

  /** Whether the task is still incomplete. */
  get isOpen(): boolean {
    return !this.isTaken && !this.isReady;
  }
}
