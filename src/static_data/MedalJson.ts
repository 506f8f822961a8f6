import { BaseStaticDataJson, type Group } from './BaseStaticDataJson';
import type { SimpleRow } from './SimpleJsonData';

/** Goal that wins a seal; the server counts it. */
export type SealGoal =
  'enemies' | 'generals' | 'heroes' | 'tower' | 'city' | 'lord' | 'forging' | 'confidants';

export interface MedalRow extends SimpleRow {
  /** The lord's level from which the seal can be bought. */
  level: number;
  /** Price in gold, before the reduction by the task. */
  cost: number;
  Condition: { desc: string; goal: SealGoal; count: number }[];
  Effects?: Group<'Effect', { effectType: number; value: number; techId: number }[]>;
}

/** The rows of the ordinary seals. */
export class MedalJson extends BaseStaticDataJson<MedalRow> {
  static readonly FILE_NAME = 'Medal';
  protected readonly topKey = 'Medal';
}
