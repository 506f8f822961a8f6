import { BaseStaticDataJson } from './BaseStaticDataJson';

/** Number of skill cards for each skill level. */
export class SkillUpgradeCostJson extends BaseStaticDataJson<{ level: number; cost: number }> {
  static readonly FILE_NAME = 'SkillUpgradeCost';
  protected readonly topKey = 'Cost';

  private readonly _cost = new Map<number, number>();

  init(): void {
    for (const row of Object.values(this.json)) {
      this._cost.set(row.level, Number(row.cost));
    }
  }

  /** The cards for reaching a level; 0 when there is no such level. */
  getCostByLevel(level: number): number {
    return this._cost.get(level) || 0;
  }
}
