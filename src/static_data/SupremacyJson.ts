import type { SUPREMACY_FUNTION_TYPE } from '@/core/enum/SupremacyEnum';
import { BaseStaticDataJson, type Group, type KeyedRows, rowOf } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';

/** When a function of the game opens. */
export interface SupremacyFunctionRow {
  /** A `SUPREMACY_FUNTION_TYPE`. */
  type: number;
  limitLevel: number;
  /** `allways_pass`: open from that level on, whatever stages are done. */
  obj?: { allways_pass: number };
}

type RewardList = Group<'Reward', RewardRow[]>;

/** A stage of the whole server's progress, and the functions that open with it. */
export interface SupremacyTaskRow {
  ident: number;
  name: string;
  Functions?: Group<'Function', { type: number }[]>;
  /** For those who finish the stage first. */
  FirstRewards?: RewardList;
  /** For everybody, under a condition when its type is not 0. */
  GlobalRewards: [RewardList[0] & { conditionType: number; conditionDesc?: string }];
}

interface SupremacyFile {
  Task: KeyedRows<SupremacyTaskRow>;
  Function: KeyedRows<SupremacyFunctionRow>;
}

/** The stages of supremacy and the function gates that they open. */
export class SupremacyJson extends BaseStaticDataJson<SupremacyTaskRow, SupremacyFile> {
  static readonly FILE_NAME = 'Supremacy';
  protected readonly topKey = 'Task';

  getAllTasks(): SupremacyTaskRow[] {
    return Object.values(this.json);
  }

  getFunctionInfoByType(type: SUPREMACY_FUNTION_TYPE): SupremacyFunctionRow | null {
    return rowOf(this._data.Function, type);
  }

  /** The stage that opens a function. */
  getTaskByFuntion({ type }: SupremacyFunctionRow): SupremacyTaskRow | undefined {
    return this.getAllTasks().find((task) =>
      task.Functions?.[0].Function.some((entry) => entry.type === type),
    );
  }
}
