import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';

export interface PointGeneralLvUpRow {
  ident: number;
  /** Bonuses of all generals, in percent. */
  effectAttack: number;
  effectDefense: number;
  /** Conditions of the stage: the lord's level and a number of purple generals. */
  cityLv: number;
  purpleNum: number;
  /** Price of this level. */
  Reward: RewardRow[];
}

/** The levels of the appointment stage. */
export class PointGeneralLvUpJson extends BaseStaticDataJson<PointGeneralLvUpRow> {
  static readonly FILE_NAME = 'PointGeneralLvUp';
  protected readonly topKey = 'Requirement';
}
