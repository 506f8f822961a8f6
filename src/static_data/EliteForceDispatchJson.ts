import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';

export interface DispatchRow {
  /** The grade of the task. */
  ident: number;
  /** The sure reward, and one that comes at a rate given as a fraction. */
  Reward: (RewardRow & { rate?: number })[];
}

/** Prizes of dispatched generals. */
export class EliteForceDispatchJson extends BaseStaticDataJson<DispatchRow> {
  static readonly FILE_NAME = 'EliteForceDispatch';
  protected readonly topKey = 'Dispatch';
}
