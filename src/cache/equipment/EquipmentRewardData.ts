import type { ChestRewardRow } from '@/static_data/EquipmentJson';

/** Possible or certain content of a chest. */
export class EquipmentRewardData implements ChestRewardRow {
  /** A `REWARD_GOODS_TYPE`. */
  costType = 0;
  /** The amount, or the id of the thing given. */
  value = 0;
  num = 0;
  /** The bounds of a count that is drawn. */
  minValue = 0;
  maxValue = 0;
  /** 1: the count is multiplied by the player's level. */
  multiplyLv = 0;
  rewardType = 0;
  /** Weight in the draw. */
  weight = 0;

  constructor(row: ChestRewardRow) {
    Object.assign(this, row);
  }
}
