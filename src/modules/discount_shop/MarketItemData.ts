import type { DiscountGiftRow } from '@/cache/activity/ActivityInfos';
import { VexaPath } from '@/config/VexaPath';
import type { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { fieldsOf } from '@/modules/activity/com/rewardTexts';

/** The pictures of the gifts are numbered from here. */
const FIRST_PICTURE = 3;
const pictureOf = (bag: number): string => `${VexaPath.ACTIVITY_UI}LB00${FIRST_PICTURE + bag}`;
/** Stands in for a picture that there is not. */
export const PLAIN_GIFT = pictureOf(0);

interface MarketReward {
  readonly type: REWARD_GOODS_TYPE;
  readonly id: number;
  readonly num: number;
}

/** A gift of the discount shop: its terms, and how much of it is left. */
export class MarketItemData {
  readonly limitLvl: number;
  readonly viplevel: number;
  readonly discount: number;
  readonly price: number;
  /** Price without the discount; 0 for none. */
  readonly oldPrice: number;
  readonly icon: string;
  readonly rewards: readonly MarketReward[];
  /** Limit for all players together, and the rest of it; 0 for no limit. */
  readonly count: number;
  leftCount: number;
  /** Limit for this player, and the rest of it. */
  readonly limitNum: number;
  leftLimitNum: number;

  constructor(
    readonly ident: number,
    row: DiscountGiftRow,
  ) {
    const { price = 0, discount = 0, viplevel = 0, level = 0, count = 0, limitNum = 0 } = row;
    this.price = price;
    this.discount = discount;
    this.oldPrice = discount > 0 ? Math.trunc((price * 10) / discount) : 0;
    this.viplevel = viplevel;
    this.limitLvl = level;
    this.count = count;
    this.leftCount = count;
    this.limitNum = limitNum;
    this.leftLimitNum = limitNum;
    this.icon = pictureOf(row.bag ?? 0);
    this.rewards = (row.reward ?? []).map((text) => {
      const [type, id = 0, num = 0] = fieldsOf(text);
      return { type, id, num };
    });
  }

  get isSoldOut(): boolean {
    return (this.count > 0 && this.leftCount <= 0) || (this.limitNum > 0 && this.leftLimitNum <= 0);
  }
}
