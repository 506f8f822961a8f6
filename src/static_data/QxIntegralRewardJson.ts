import { BaseStaticDataJson } from './BaseStaticDataJson';
import { QxRewardItem } from './QxRewardItem';
import type { RewardRow } from './RewardRow';
import type { JsonFile } from './StaticDataInfo';
import { toInt } from './toInt';

export interface QxGradeRow {
  ident: number;
  name: string;
  integralMin: number;
  /** The grade's upper end; it also names the draw of the grade's reward. */
  integralLimit: number;
  /** Limit of the credits, which grows with the grade. */
  toplimit: number;
  Reward: RewardRow[];
}

/** The grades of the tournament's ladder. */
export class QxIntegralRewardJson extends BaseStaticDataJson<QxGradeRow> {
  static readonly FILE_NAME = 'QxIntegralReward';
  protected readonly topKey = 'Rewards';

  private readonly _grades: ReadonlyMap<number, QxGradeRow>;

  constructor(file: JsonFile) {
    super(file);
    this._grades = new Map(Object.values(this.json).map((row) => [toInt(row.ident), row]));
  }

  /** The highest grade that the integral reaches. */
  getGradeByIntegral(integral: number): QxGradeRow | undefined {
    return [...this._grades.values()].findLast((row) => toInt(row.integralMin) <= integral);
  }

  getGradeName(integral: number): string {
    return this.getGradeByIntegral(integral)?.name ?? '';
  }

  getGradeNextName(integral: number): string {
    const grade = this.getGradeByIntegral(integral);
    return (grade && this._grades.get(toInt(grade.ident) + 1)?.name) ?? '';
  }

  getReward(integral: number): QxRewardItem[] {
    const rewards = this.getGradeByIntegral(integral)?.Reward ?? [];
    return rewards.map((row) => new QxRewardItem(row));
  }
}
