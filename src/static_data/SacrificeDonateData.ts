import type { CostInfoData } from './CostInfoData';
import { getActivityCostData } from './costInfo';

/** An entry of the sacrifice: something to give, a chest of the nation, or goods for points. */
export class SacrificeDonateData {
  /** Points: what one portion brings, what the nation needs for the chest, or the price of the goods. */
  donate = 0;
  /** Kind, id and amount of a portion; with an id an amount counts for each level of the player. */
  resourceType = 0;
  value = 0;
  num = 0;
  /** Player's amount, or the number of times that he can buy the goods. */
  limitNum = 0;
  /** Number of times that he has bought them. */
  buyNum = 0;
  /** The place of the goods in the shop, from 1 on. */
  shopId = 0;
  /** Contents of the chest. */
  rewards: readonly CostInfoData[] = [];

  /** Portion at the player's present level. */
  get itemInfo(): CostInfoData {
    return getActivityCostData([this.resourceType, this.value, this.num]);
  }
}
