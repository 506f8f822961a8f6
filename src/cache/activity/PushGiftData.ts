import type { CostInfoData } from '@/static_data/CostInfoData';
import { getActivityCostData } from '@/static_data/costInfo';
import type { LevelGiftRow, RuleGiftRow } from './ActivityInfos';

/** A bundle of goods that the player can buy for some hours, and how far he is with it. */
export class PushGiftData {
  /** The level that it was offered for: the player's own, or his stage of supremacy. */
  limitLevel = 0;
  price = 0;
  /** A percentage. */
  discount = 0;
  /** Largest number of purchases, and the number so far. */
  buyCount = 0;
  hasBuyCount = 0;
  giftId = 0;
  /** End of the offer in server seconds; before it starts, its length in hours. */
  time = 0;
  rewards: CostInfoData[] = [];
  /** The key of the picture with its title, for gifts of a level. */
  lvImageKey: string | number = 1;

  parseLevelByMsg(row: LevelGiftRow): void {
    this._parse(row, row.limitlevel);
    this.lvImageKey = row.giftName;
  }

  parseRuleByMsg(row: RuleGiftRow): void {
    this._parse(row, row.rulerlevel);
  }

  /** Takes over whatever the other one has set; both then share their rewards. */
  copyData(other: Partial<PushGiftData>): void {
    const set = Object.entries(other).filter(([, value]) => value !== null && value !== undefined);
    Object.assign(this, Object.fromEntries(set));
  }

  private _parse(row: LevelGiftRow | RuleGiftRow, limitLevel: number): void {
    const { price, discount, buyCount, time, giftId, rewards } = row;
    Object.assign(this, { limitLevel, price, discount, buyCount, time, giftId });
    this.rewards = rewards.map((reward) => getActivityCostData(reward));
  }
}
