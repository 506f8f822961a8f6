import { KeepAlive } from '@/cache/connection/KeepAlive';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { DRAW_SEVEN } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { SevenDayMilestoneRow, SevenDayTaskRow } from '@/static_data/SevenRegisterJson';
import { StaticData } from '@/static_data/StaticData';

/** The progress of a task whose reward the player has. */
const DRAWN = -1;

/** Progress in the tasks of the player's first seven days. */
export class SevenTasks extends Model {
  /** When it is all over, in seconds of the server. */
  endTime = 0;
  /** Today, from 1 on. */
  day = 0;
  private _progress: ReadonlyMap<number, number> = new Map();
  /** The chests that the player has, by the number of tasks they ask for. */
  private _drawnBoxes: readonly number[] = [];

  constructor() {
    super('SevenTasks');
    this.hear(Protocol.S_2_C_SEVEN_TASK_INFO, this._onSevenTaskInfo);
    this.hear(Protocol.S_2_C_DRAW_SEVEN_TASK_NUM_INFO, this._onDrawSevenTaskNumInfo);
  }

  get isOn(): boolean {
    return this.endTime > KeepAlive.instance.serverUTCTime;
  }

  tasksOf(day: number): SevenDayTaskRow[] {
    return Object.values(StaticData.instance.sevenRegisterJson.getTasksByDay(day) ?? {});
  }

  get boxes(): SevenDayMilestoneRow[] {
    return Object.values(StaticData.instance.sevenRegisterJson.getRewards());
  }

  /** Numbers of all and of finished tasks on all days. */
  get total(): number {
    return this._all.length;
  }
  get done(): number {
    return this._all.filter((task) => this.isFinished(task)).length;
  }

  progressOf({ ident }: SevenDayTaskRow): number {
    return this._progress.get(ident) ?? 0;
  }

  isDrawn(task: SevenDayTaskRow): boolean {
    return this.progressOf(task) === DRAWN;
  }

  isFinished(task: SevenDayTaskRow): boolean {
    return this.isDrawn(task) || this.progressOf(task) >= task.taskData;
  }

  isDrawable(task: SevenDayTaskRow): boolean {
    return this.isFinished(task) && !this.isDrawn(task);
  }

  isBoxDrawn({ taskNum }: SevenDayMilestoneRow): boolean {
    return this._drawnBoxes.includes(taskNum);
  }

  isBoxDrawable(box: SevenDayMilestoneRow): boolean {
    return this.done >= box.taskNum && !this.isBoxDrawn(box);
  }

  /** Whether something waits for the player on that day. */
  hasReward(day: number): boolean {
    return day <= this.day && this.tasksOf(day).some((task) => this.isDrawable(task));
  }

  hasAnyReward(): boolean {
    return (
      DAYS.some((day) => this.hasReward(day)) || this.boxes.some((box) => this.isBoxDrawable(box))
    );
  }

  private get _all(): SevenDayTaskRow[] {
    return DAYS.flatMap((day) => this.tasksOf(day));
  }

  private _onSevenTaskInfo({ endTime, day, SevenTask }: Answers['S_2_C_SEVEN_TASK_INFO']): void {
    this.endTime = endTime;
    this.day = day;
    // If a task has two records, the first one counts.
    this._progress = new Map(SevenTask.toReversed().map(({ id, value }) => [id, value]));
  }

  /** The server sends it behind the tasks: from now on both are known. */
  private _onDrawSevenTaskNumInfo(info: Answers['S_2_C_DRAW_SEVEN_TASK_NUM_INFO']): void {
    this._drawnBoxes = info.drawTaskNum;
    EventCenter.instance.emit(EventEnum.SEVEN_DAY_UPDATE);
  }
}

/** The days of the event. */
export const DAYS: readonly number[] = Array.from(
  { length: DRAW_SEVEN.MAX_DAY },
  (_, index) => index + 1,
);
