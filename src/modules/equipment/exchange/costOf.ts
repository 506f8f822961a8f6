import type { EquipmentData } from '@/cache/EquipmentData';
import { jadePrice } from '@/rules/smithy';
import { priceOfStep } from '../com/smithing';

/** Silver and orange jade. */
export interface Cost {
  money: number;
  jade: number;
}

/** What so many levels more of an item cost together. */
export function costOf(item: EquipmentData, levels: number): Cost {
  const cost = { money: 0, jade: 0 };
  for (let level = item.level; level < item.level + levels; level++) {
    cost.money += priceOfStep(item, level);
    cost.jade += jadePrice(level);
  }
  return cost;
}
