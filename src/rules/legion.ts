import { limits } from '@/config/settings';
import { LEGION_TECH, LEGION_TECH_MAX } from '@/core/enum/LegionEnum';

/** Number of legions on a page of the list, and its last rank. */
export const { LEGION_PAGE_SIZE, LAST_LISTED_LEGION } = limits;

/** The emblems from which a legion chooses. */
export const LEGION_ICONS: readonly number[] = Array.from({ length: 19 }, (_, index) => index + 1);

/** Technologies of a legion, its own size first. */
export const LEGION_TECHS: readonly number[] = [
  LEGION_TECH.LEGION_LVL,
  ...[31, 32, 33, 34, 36, 37, 38],
  LEGION_TECH.SEA_TECH,
];

export const topOfLegionTech = (id: number): number =>
  id === LEGION_TECH.LEGION_LVL ? LEGION_TECH_MAX.LEGION_LVL : LEGION_TECH_MAX.LEGION_OTHER_LVL;

/** The contribution from a level of a technology to the next. */
export const priceOfLegionTech = (increase: number, level: number): number => increase * level;
