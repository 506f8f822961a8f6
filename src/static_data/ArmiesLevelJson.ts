import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface ArmiesLevelRow {
  level: number;
  /** The soldiers that a general gains at this level. */
  troop: number;
  /** The feast experience that leads to the next level. */
  exp: number;
}

/** The army levels that feasts raise. */
export class ArmiesLevelJson extends BaseStaticDataJson<ArmiesLevelRow> {
  static readonly FILE_NAME = 'ArmiesLevel';
  protected readonly topKey = 'Effect';

  private readonly _levelMap = new Map<number, ArmiesLevelRow>();

  init(): void {
    for (const row of Object.values(this.json)) {
      this._levelMap.set(row.level, row);
    }
  }

  getArmCostByLevel(level: number): ArmiesLevelRow | undefined {
    return this._levelMap.get(level);
  }
}
