import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import type { Label } from '@/engine';
import { QUALITY_INK } from '@/theme';

/** Writes the name of an item in the colour of its quality. */
export function showName(
  label: Label,
  { name, qualityType }: Pick<EquipmentData, 'name' | 'qualityType'>,
): void {
  label.text = name;
  label.node.color = QUALITY_INK[qualityType] ?? QUALITY_INK[0];
}

/** The name of an item as it stands on the banner beside the anvil: from top to bottom, without its brackets. */
export const bannerName = ({ name }: Pick<EquipmentData, 'name'>): string =>
  [...name.replace(/[《》]/g, '')].join('\n');
