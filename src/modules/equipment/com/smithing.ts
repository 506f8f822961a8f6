import { Account } from '@/cache/Account';
import type { EquipmentData } from '@/cache/EquipmentData';
import { intensifyPrice } from '@/rules/smithy';
import { StaticData } from '@/static_data/StaticData';

/** What a level adds to the main attribute of an item. */
export function increaseOf({ qualityType, type }: EquipmentData): number {
  return StaticData.instance.intensify.intensifyMap.get(qualityType)?.get(type) ?? 0;
}

/** The silver for the step from a level, in the player's hands. */
export function priceOfStep(item: EquipmentData, level = item.level): number {
  const { types } = StaticData.instance;
  const smithing = {
    quality: item.qualityType,
    increase: increaseOf(item),
    kindFactor: types.getItemType(item.type)?.costCoefficient || 0,
    qualityFactor: types.getItemQuality(item.qualityType)?.coef ?? 0,
  };
  return intensifyPrice(smithing, level, Account.get().role.level);
}
