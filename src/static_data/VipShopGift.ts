import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';

export interface VipShopGiftRow {
  /** The VIP level. */
  ident: number;
  originalCost: number;
  nowCost: number;
  /** Contents; the first entry is the sold chest. */
  Reward: RewardRow[];
}

/** The gift that each VIP level may buy once. */
export class VipShopGift extends BaseStaticDataJson<VipShopGiftRow> {
  static readonly FILE_NAME = 'VipShopGift';
  protected readonly topKey = 'VipGift';
}
