import type { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { getCostInfo } from '@/static_data/costInfo';

/** Goods that a talk in the tavern gives. */
export class TavernRewardData {
  readonly colorHex: string;
  readonly text: string;

  constructor(
    public costType: REWARD_GOODS_TYPE,
    /** The amount, or the id of an item. */
    public value: number,
    count = 1,
    /** The amount grows with the player's level. */
    public isLvEff = false,
  ) {
    const { originColor, desc } = getCostInfo(costType, value, count, 1, isLvEff);
    this.colorHex = originColor;
    this.text = desc;
  }
}
