import { type Group, type KeyedRows, rowOf } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';
import { StaticDataInfo } from './StaticDataInfo';
import type { Deed } from './TaskGoal';

export interface PassTaskRow {
  ident: number;
  detail: string;
  /** Counted action, and the required number. */
  goal: Deed;
  taskData: number;
  /** Lowest level of the player for the task. */
  level: number;
  /** Target of the go button. */
  forwardId: number;
  Reward: RewardRow[];
}

export interface PassLevelRow {
  ident: number;
  needExp: number;
}

interface PassPort {
  DayTasks: Group<'Task', KeyedRows<PassTaskRow>>;
  WeekTasks: Group<'Task', KeyedRows<PassTaskRow>>;
  Levels: Group<'Level', KeyedRows<PassLevelRow>>;
}

/** The tasks and levels of the emperor's edict. */
export class PassPortDataJson extends StaticDataInfo<PassPort> {
  static readonly FILE_NAME = 'PassPortData';

  getDayTaskInfoByIdent(ident: number): PassTaskRow | null {
    return rowOf(this._data.DayTasks[0].Task, ident);
  }

  getWeekTaskInfoByIdent(ident: number): PassTaskRow | null {
    return rowOf(this._data.WeekTasks[0].Task, ident);
  }

  get dayTasks(): PassTaskRow[] {
    return Object.values(this._data.DayTasks[0].Task);
  }

  get weekTasks(): PassTaskRow[] {
    return Object.values(this._data.WeekTasks[0].Task);
  }

  getLevelInfoByLvl(level: number): PassLevelRow | null {
    return rowOf(this._data.Levels[0].Level, level);
  }
}
