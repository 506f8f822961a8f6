import type { InsightStyleEnum } from '@/core/enum/GeneralEnum';
import type { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { INSIGHT_FOODS, type InsightFoodName } from '@/rules/insight';
import type { GeneralRow } from './GeneralJson';
import { StaticData } from './StaticData';

/** A food that a step of insight needs. */
export interface InsightFood {
  readonly style: InsightStyleEnum;
  readonly name: InsightFoodName;
  readonly cost: number;
  readonly cost_type: REWARD_GOODS_TYPE;
  /** Picture path below "images/". */
  readonly icon: string;
  /** What it lies on while it can be fed, below "ui/". */
  readonly big_icon: string;
  /** What it lies on once the general has had enough of it, below "ui/". */
  readonly bg: string;
  readonly lang: string;
}

export class InsightConfig {
  /** What a general eats on his way to the next quality. */
  static getInsightConfig(row: GeneralRow): InsightFood[] {
    const { types } = StaticData.instance;
    return INSIGHT_FOODS.flatMap(({ name, style, kind }) => {
      const cost = row[name] ?? 0;
      const food = {
        style,
        name,
        cost,
        cost_type: kind,
        icon: types.getCostTypeIconPath(kind),
        big_icon: 'scenes/insight/offer',
        bg: 'general/c496_1',
        lang: types.getCostTypeAttrById(kind, 'name'),
      };
      return cost > 0 ? [food] : [];
    });
  }
}
