import { type Group, type KeyedRows, rowOf } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';
import { StaticDataInfo } from './StaticDataInfo';

export interface PassTaskRow {
  ident: number;
  detail: string;
  /** The count to reach. */
  taskData: number;
  /** Where the go button leads. */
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

  getLevelInfoByLvl(level: number): PassLevelRow | null {
    return rowOf(this._data.Levels[0].Level, level);
  }
}
