import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';

export interface PointGeneralLvUpRow {
  ident: number;
  /** What all generals gain, in percent. */
  effectAttack: number;
  effectDefense: number;
  /** What the stage asks for: the lord's level and a number of purple generals. */
  cityLv: number;
  purpleNum: number;
  /** What raising the stage to this level costs. */
  Reward: RewardRow[];
}

/** The levels of the appointment stage. */
export class PointGeneralLvUpJson extends BaseStaticDataJson<PointGeneralLvUpRow> {
  static readonly FILE_NAME = 'PointGeneralLvUp';
  protected readonly topKey = 'Requirement';
}
