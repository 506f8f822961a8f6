import { HUNTING_GAME_TYPE as Kind } from '@/core/enum/HuntingEnum';
import { DISCOUNT_TYPE } from '@/core/enum/TypeEnum';
import type { HuntingAnimalRow } from '@/static_data/HuntingJson';

export const HUNTS_A_DAY = 3;

/** Deep in the mountains the hunt costs gold, but for old and for well-paying players. */
export const HUNTING_ONE_COST = 20;
export const HUNTING_ONE_VIP_LV = 6;
export const HUNTING_ONE_CASTLE_LV = 200;
export const HUNTING_DOUBLE_COST = 50;
export const HUNTING_DOULBE_OPEN_VIP_LV = 1;
export const HUNTING_TRIPLE_COST = 100;
export const HUNTING_TRIPLE_OPEN_VIP_LV = 3;
export const HUNTING_TRIPLE_OPEN_CASTLE_LV = 150;

/** Player's values that decide on his hunts. */
export interface Hunter {
  readonly level: number;
  readonly vipLevel: number;
  /** Factor for a price. */
  getDiscountById(type: DISCOUNT_TYPE): number;
}

export function mayHunt(kind: Kind, { level, vipLevel }: Hunter): boolean {
  switch (kind) {
    case Kind.TWO:
      return vipLevel >= HUNTING_DOULBE_OPEN_VIP_LV;
    case Kind.THREE:
      return vipLevel >= HUNTING_TRIPLE_OPEN_VIP_LV && level >= HUNTING_TRIPLE_OPEN_CASTLE_LV;
    default:
      return true;
  }
}

/** Price in gold; 0 for a free hunt. */
export function priceOfHunt(kind: Kind, hunter: Hunter): number {
  const discounted = (price: number, type: DISCOUNT_TYPE) =>
    Math.floor(price * hunter.getDiscountById(type));
  switch (kind) {
    case Kind.ONE: {
      const { level, vipLevel } = hunter;
      const isFree = level >= HUNTING_ONE_CASTLE_LV || vipLevel >= HUNTING_ONE_VIP_LV;
      return isFree ? 0 : HUNTING_ONE_COST;
    }
    case Kind.TWO:
      return discounted(HUNTING_DOUBLE_COST, DISCOUNT_TYPE.HUNTING_DOUBLE);
    case Kind.THREE:
      return discounted(HUNTING_TRIPLE_COST, DISCOUNT_TYPE.HUNTING_TRIPLE);
    default:
      return 0;
  }
}

/** Merit for a killed animal in a hunt with a multiple. */
export const meritOf = ({ num }: HuntingAnimalRow, level: number, rate: number): number =>
  num * level * rate;
