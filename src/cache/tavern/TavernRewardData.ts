import type { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfo } from '@/static_data/costInfo';

/** Goods that a talk in the tavern gives. */
export class TavernRewardData {
  constructor(
    public costType: REWARD_GOODS_TYPE,
    /** The amount, or the id of an item. */
    public value: number,
    private readonly _count = 1,
    /** The amount grows with the player's level, which may be known later than the guests. */
    public isLvEff = false,
  ) {}

  get colorHex(): string {
    return this._info.originColor;
  }

  get text(): string {
    return this._info.desc;
  }

  private get _info(): CostInfoData {
    return getCostInfo(this.costType, this.value, this._count, 1, this.isLvEff);
  }
}
