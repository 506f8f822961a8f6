export interface AwakeCostRow {
  costType: number;
  /** The amount. */
  minValue: number;
  maxValue?: number;
  value?: number;
  rate?: number;
  isSum?: number;
  rewardType?: number;
  /** 1: the amount is multiplied by the player's level. */
  multiplyLv?: number;
}

/** Cost or reward of an awakening event. */
export class AwakeCostData {
  costType = 0;
  minValue = 0;
  maxValue = 0;
  value = 0;
  rate = 0;
  isSum = 0;
  rewardType = 0;
  isMultiplyLv = false;
  /** The cost is already reduced. */
  isDiscount = false;

  prase(row: AwakeCostRow): void {
    this.costType = row.costType;
    this.minValue = row.minValue;
    this.maxValue = row.maxValue ?? 0;
    this.value = row.value ?? 0;
    this.rate = row.rate ?? 0;
    this.isSum = row.isSum ?? 0;
    this.rewardType = row.rewardType ?? 0;
    this.isMultiplyLv = row.multiplyLv === 1;
  }
}
