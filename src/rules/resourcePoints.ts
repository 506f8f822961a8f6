import { WorldObjectType } from '@/core/enum/WorldEnum';
import type { KeyedRows } from '@/static_data/BaseStaticDataJson';
import type { ResZoneRow } from '@/static_data/ResCfgJson';

/** Gold for more time on a point, and for a patrol. */
export const PRICE_OF_TIME = 10;
export const PRICE_OF_PATROL = 10;
/** VIP level from which patrols are free. */
export const FREE_PATROL_VIP = 3;
/** Largest number of plunderings each day. */
export const MOST_PLUNDERS = 10;

/** The points of a page in the order of their slots, by which the server knows them. */
export const POINTS_BY_SLOT: readonly number[] = [
  20, 19, 18, 17, 16, 14, 6, 7, 5, 4, 3, 8, 9, 10, 11, 12, 13, 15, 2, 1,
];

/** Yield of a point on a page that differs from the common yields. */
export function yieldOnPage(
  id: number,
  page: number,
  zones: KeyedRows<ResZoneRow>,
): number | undefined {
  const zone = Object.values(zones).find(({ zoneIndex }) => Number(zoneIndex) === page);
  const own = zone?.Yield.find(({ resourceId }) => Number(resourceId) === id);
  return own && Number(own.yieldType);
}

/** Lords of lower levels all get the same. */
const GROWING_FROM = 100;
const GRADES = {
  field: { fixed: [3125, 2500, 1875], rate: [6.25, 5, 3.75] },
  mine: { fixed: [15, 12, 9], rate: [1, 0.8, 0.6] },
} as const;

/**
 * Product of a point in a minute; its yield type counts the grades of fields from 1, those of mines
 * from 101.
 */
export function productOf(type: WorldObjectType, yieldType: number, level: number): number {
  const grade = yieldType < 100 ? yieldType - 1 : yieldType - 101;
  if (type === WorldObjectType.FARMLAND) {
    const { fixed, rate } = GRADES.field;
    return level < GROWING_FROM ? fixed[grade] : rate[grade] * (400 + level);
  }
  const { fixed, rate } = GRADES.mine;
  return level < GROWING_FROM ? fixed[grade] : rate[grade] * (500 + 4 * level) * 0.0617;
}

/** The hours that are added to an occupation at a time. */
export const hoursAdded = (level: number): number => (level >= 220 ? 6 : 3);

/** The silver that doubles what a point gives, by the level of the main city. */
export function priceOfDouble(level: number): number {
  if (level > 80) {
    return 500;
  }
  return level > 60 ? 400 : 300;
}
