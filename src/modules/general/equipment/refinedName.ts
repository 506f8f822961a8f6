import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { StaticData } from '@/static_data/StaticData';

/** The name of an attribute that refining has given an item; "" when it is none. */
export function refinedName({ type }: EquipmentData, attribute: number): string {
  return StaticData.instance.enchantJson.enchantMap1.get(type)?.get(attribute)?.name ?? '';
}
