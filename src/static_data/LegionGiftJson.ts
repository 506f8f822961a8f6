import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';

export interface LegionGiftRow {
  ident: number;
  /** The last level that the gift is for. */
  giftLevel: number;
  Reward: RewardRow[];
}

/** Login rewards for members of a legion. */
export class LegionGiftJson extends BaseStaticDataJson<LegionGiftRow> {
  static readonly FILE_NAME = 'LegionGift';
  protected readonly topKey = 'LegionGift';

  getLoginGiftInfoByLvl(level: number): LegionGiftRow | null {
    return Object.values(this.json).find((row) => row.giftLevel >= level) ?? null;
  }
}
