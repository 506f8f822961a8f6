import type { Group, KeyedRows } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';
import { type JsonFile, StaticDataInfo } from './StaticDataInfo';

interface HolyBattleGoalRow {
  ident: number;
  name: string;
  desc: string;
  /** The count that completes it, and how long it is counted. */
  count: number;
  every: 'day' | 'week' | 'ever';
  /** Whether guards are to be beaten or replaced. */
  goal: 'guard' | 'refresh';
  /** The only kind of guards that counts. */
  of?: number;
  Reward: RewardRow[];
}

export interface HolyBattleGoal extends HolyBattleGoalRow {
  /** 1 for a task, 0 for an achievement. */
  isTask: number;
}

interface HolyBattleGoals {
  Achievements: Group<'Achievement', KeyedRows<HolyBattleGoalRow>>;
  Tasks: Group<'Task', KeyedRows<HolyBattleGoalRow>>;
}

/** The tasks and achievements of the holy battle. */
export class HolyBattleTaskJson extends StaticDataInfo<HolyBattleGoals> {
  static readonly FILE_NAME = 'HolyBattleTask';

  readonly arrAchievements: readonly HolyBattleGoal[];
  readonly arrTasks: readonly HolyBattleGoal[];

  constructor(file: JsonFile) {
    super(file);
    const { Achievements, Tasks } = this._data;
    this.arrAchievements = Object.values(Achievements[0].Achievement).map((row) =>
      Object.assign(row, { isTask: 0 }),
    );
    this.arrTasks = Object.values(Tasks[0].Task).map((row) => Object.assign(row, { isTask: 1 }));
  }
}
