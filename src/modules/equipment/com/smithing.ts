import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { type Cost, costOfSteps, intensifyPrice, smithingOf } from '@/rules/smithy';
import { StaticData } from '@/static_data/StaticData';

/** Bonus of a level for the main attribute of an item. */
export const increaseOf = (item: EquipmentData): number =>
  smithingOf(StaticData.instance, item).increase;

/** The silver for the step from a level, in the player's hands. */
export const priceOfStep = (item: EquipmentData, level = item.level): number =>
  intensifyPrice(smithingOf(StaticData.instance, item), level, Account.get().role.level);

/** Total price of a number of levels. */
export function costOfLevels(item: EquipmentData, levels: number): Cost {
  const { level } = item;
  const smithing = smithingOf(StaticData.instance, item);
  return costOfSteps(smithing, level, level + levels, Account.get().role.level);
}
