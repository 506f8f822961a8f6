/** Reward or cost, as the tables write it. */
export interface RewardRow {
  /** A `REWARD_GOODS_TYPE`. */
  costType: number;
  /** The amount, or the id of the thing given when `num` holds its count. */
  value: number;
  num?: number;
  /** 1: the amount is multiplied by the player's level. */
  multiplyLv?: number;
}
