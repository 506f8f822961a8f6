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
  /** Background while the food can be given, below "ui/". */
  readonly big_icon: string;
  /** Background after the general has eaten enough, below "ui/". */
  readonly bg: string;
  readonly lang: string;
}

export class InsightConfig {
  /** Foods of a general for the next quality. */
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
