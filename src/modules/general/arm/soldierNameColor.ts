import { ColorConfig } from '@/core/config/ColorConfig';
import { SOLDIER_LEVEL } from '@/core/enum/TypeEnum';
import { legibleColor } from '@/engine';
import type { SoldierRow } from '@/static_data/SoldierJson';
import { INK } from '@/theme';

/** Colour of a soldier's name on a dark ground, by his level. */
export function soldierNameColor({ level }: SoldierRow): number {
  const color = ColorConfig.ARMY_NAME_COLOR[level - SOLDIER_LEVEL.LVL_MAX] ?? ColorConfig.WHITE;
  return legibleColor(color, INK.cream);
}
