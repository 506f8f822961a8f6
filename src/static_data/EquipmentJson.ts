import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { BaseStaticDataJson, type TextContent } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';

/** Possible content of a chest. */
export interface ChestRewardRow extends RewardRow {
  rewardType: number;
  minValue: number;
  maxValue: number;
  weight: number;
}

export interface EquipmentRow {
  ident: number;
  name: string;
  icon: string;
  /** An `ITEM_TYPE`. */
  type: number;
  qualityType: number;
  level: number;
  /** The lord's level from which the item can be used. */
  needLevel: number;
  effectType: number;
  effectValue: number;
  /** The soldiers gained with each intensify level. */
  SubEffect?: { increase: number }[];
  hasNotch?: number;
  /** The kind of chest, 0 for anything else. */
  boxType: number;
  Reward?: ChestRewardRow[];
  Content: TextContent[];
  sell: number;
  /** Currency in the exchange shops. */
  costType?: number;
  cost?: number;
  battleFlag?: number;
  battleFlagEffect?: number;
}

/** Items for the bag: equipment, flags, chests and other goods. */
export class EquipmentJson extends BaseStaticDataJson<EquipmentRow> {
  static readonly FILE_NAME = 'Equipment';
  protected readonly topKey = 'Item';

  /** The goods of the credit exchange shop. */
  getArmyExchangeItems(): EquipmentRow[] {
    return Object.values(this.json).filter((row) => row.costType === REWARD_GOODS_TYPE.EXPLOIT);
  }
}
