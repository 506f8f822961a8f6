import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';
import { toInt } from './toInt';

/** A level as the file has it: `Effect` names what this level alone adds. */
interface SeniorLevelRow {
  level: number;
  /** The lord's level from which it can be reached. */
  levelLimit: number;
  Cost: RewardRow[];
  Effect: { effectType: number; value: number }[];
}

/** A level with all that it and the levels before it add, by effect type. */
export type SeniorArmiesLevel = Omit<SeniorLevelRow, 'Effect'> & { Effect: Map<number, number> };

/** The army levels beyond the reach of ordinary feasts. */
export class SeniorArmiesLevelJson extends BaseStaticDataJson<SeniorLevelRow> {
  static readonly FILE_NAME = 'SeniorArmiesLevel';
  protected readonly topKey = 'Level';

  readonly itemsJson: ReadonlyMap<number, SeniorArmiesLevel> = this._sumEffects();

  private _sumEffects(): Map<number, SeniorArmiesLevel> {
    const totals = new Map<number, number>();
    const levels = new Map<number, SeniorArmiesLevel>();
    for (const row of Object.values(this.json)) {
      for (const { effectType, value } of row.Effect) {
        totals.set(effectType, (totals.get(effectType) ?? 0) + toInt(value));
      }
      levels.set(row.level, { ...row, Effect: new Map(totals) });
    }
    return levels;
  }
}
