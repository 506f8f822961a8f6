import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfoNew } from '@/static_data/costInfo';
import { StaticDataUtil } from '@/utils/StaticDataUtil';
import { StringUtil } from '@/utils/StringUtil';

/** Booty of the rebels, and whether the player has won it back. */
export class SuppressRewardItemData {
  readonly info: CostInfoData;

  constructor(
    readonly type: Kind,
    readonly id: number,
    /** A factor on the count. */
    readonly rate: number,
    readonly isWon: boolean,
    /** Values of an item of equipment; null for other goods. */
    readonly effectData: readonly number[] | null,
    readonly level: number,
    readonly count: number,
  ) {
    this.info = getCostInfoNew(type, id, count * rate);
  }

  get name(): string {
    return this.info.name;
  }

  get colorName(): string {
    return StringUtil.rich(this.name, this.info.color);
  }

  get num(): number {
    return this.info.num;
  }
}

/** Reads a reward, whose numbers mean something else for each kind. */
export function readReward(reward: readonly number[], isWon: boolean): SuppressRewardItemData {
  const [type, first, second, third] = reward;
  if (StaticDataUtil.getIsRes(type)) {
    return new SuppressRewardItemData(type, 0, 1, isWon, null, 1, first);
  }
  if (type === Kind.EQUIPMENT || type === Kind.WEAPON) {
    return new SuppressRewardItemData(type, first, reward[6], isWon, reward, second, 1);
  }
  return new SuppressRewardItemData(type, second, third, isWon, null, 1, first);
}
