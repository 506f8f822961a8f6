import { TAKEN } from '@/rules/emperorEdict';
import type { PassTaskRow } from '@/static_data/PassPortDataJson';
import type { Deeds } from '../Deeds';

/** Something that the emperor asks for today or this week. */
export class EdictTask {
  /** A secret order has done it. */
  isOrdered = false;
  isTaken = false;

  constructor(
    /** A refreshed one asks for something else. */
    public row: PassTaskRow,
    private readonly _deeds: Deeds,
    /** For how many days it has been counted, today among them. */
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

  /** There is still something to do. */
  get isOpen(): boolean {
    return !this.isTaken && !this.isReady;
  }
}
