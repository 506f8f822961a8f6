/*
 * Finds a gift by the VIP level in its row, not by the row's key; a level without a gift gives
 * undefined.
 */
import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';

export interface VipGiftRow {
  ident: number;
  viplevel: number;
  Reward: RewardRow[];
}

/** Gifts for VIP levels. */
export class VipGift extends BaseStaticDataJson<VipGiftRow> {
  static readonly FILE_NAME = 'VipGift';
  protected readonly topKey = 'VipGift';

  getVipRewardByLvl(level: number): VipGiftRow | undefined {
    return Object.values(this.json).find((row) => row.viplevel === level);
  }
}
