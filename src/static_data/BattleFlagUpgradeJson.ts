import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface BattleFlagLevelRow {
  ident: number;
  /** Per cent of the flag's base value that a flag of this level gives. */
  upgradeEffect: number;
  /** Chances of the step to this level. */
  successRate: number;
  injureRate: number;
  costCloth: number;
}

/** The levels of battle flags. */
export class BattleFlagUpgrade extends BaseStaticDataJson<BattleFlagLevelRow> {
  static readonly FILE_NAME = 'BattleFlagUpgrade';
  protected readonly topKey = 'Level';
}
