import type { Group, KeyedRows } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';
import { StaticDataInfo } from './StaticDataInfo';
import type { Deed, TaskGoal } from './TaskGoal';

/** Vitality box. */
export interface LivenessBoxRow {
  ident: number;
  /** The vitality that opens the box. */
  credit: number;
  /** Ids of `RewardList`, joined by ",". */
  rewards: string;
}

export interface LivenessRewardRow {
  ident: number;
  Reward: (RewardRow & { levelLimit?: number })[];
}

/** Daily task for vitality. */
export interface LivenessTaskRow extends TaskGoal {
  goal: Deed;
  ident: number;
  /** 1: not during the national war, 2: only then. */
  type: number;
  credit: number;
  needlevel: number;
  /** Id in `RewardList`. */
  rewards: string;
  detail: string;
  icon: string;
}

interface Liveness {
  LivenessList: Group<'Liveness', KeyedRows<LivenessBoxRow>>;
  /** The boxes while the player's nation is in the national war. */
  RLLivenessList: Group<'Liveness', KeyedRows<LivenessBoxRow>>;
  RewardList: Group<'LivenessReward', KeyedRows<LivenessRewardRow>>;
  /** The rewards by the number of check-in days. */
  CheckinList: Group<'Checkin', KeyedRows<{ ident: number; rewards: string }>>;
  Task: KeyedRows<LivenessTaskRow>;
}

/** The daily vitality: its tasks, boxes and check-ins. */
export class LivenessJson extends StaticDataInfo<Liveness> {
  static readonly FILE_NAME = 'Liveness';

  getItemByKey<Section extends keyof Liveness>(section: Section): Liveness[Section] {
    return this._data[section];
  }
}
