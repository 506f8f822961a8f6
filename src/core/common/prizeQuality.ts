import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { StaticData } from '@/static_data/StaticData';
import type { KitPath } from '@/theme/kit';
import { qualityOf } from './goods';

/** Lowest quality of a rare prize. */
export const RARE = 6;

/** Goods that come in one quality only; all others are shown as common ones. */
const RESOURCES: Partial<Record<number, number>> = {
  [Kind.GOLD]: 4,
  [Kind.ORANGE_JADE]: 4,
  [Kind.EW_STONE]: 4,
  [Kind.RANDOM_EX_WEAPON]: 6,
};
const COMMON = 2;

/** Whole drawings and their pieces, of a weapon of its own or for any one, by the `type` of their rows. */
const DRAWINGS: Partial<Record<number, number>> = { 1: 7, 2: 6, 3: 3, 4: 5 };

/** Quality that colours a prize's light, from 1 to 7. */
export function prizeQuality(goods: CostInfoData): number {
  if (goods.type === Kind.EX_DRAWING) {
    const drawing = StaticData.instance.exclusiveWeaponDrawing.getItemById(goods.ident);
    return DRAWINGS[drawing?.type ?? 0] ?? COMMON;
  }
  return qualityOf(goods) || (RESOURCES[goods.type] ?? COMMON);
}

/** The ground of a cell, coloured by the quality of what lies there. */
export const groundOf = (goods: CostInfoData): KitPath => `ui/kit/cells/${prizeQuality(goods)}`;
