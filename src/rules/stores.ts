/** Largest amount of food, by the lord's level and that of his harbour. */
export function capacityForFood(level: number, havenLevel: number): number {
  const levels = level + havenLevel;
  if (level < 100) {
    return 10_000 * (400 + 16 * level);
  }
  if (level < 130) {
    return 10_000 * (200 * level - 18_000);
  }
  return 10_000 * (level <= 200 ? 200 * levels - 18_000 : 300 * levels - 38_000);
}

/** Number of harvests each day. */
export const HARVESTS_A_DAY = 8;

/** Food for each harvest by the level of the fields. */
export const foodOfHarvest = (level: number): number => 5000 * level;

/** Largest amount of silver, by the store's level and, once it exists, the wharf's. */
export const capacityForSilver = (storeLevel: number, wharfLevel: number): number =>
  silverInStore(storeLevel) + (wharfLevel && silverInStore(wharfLevel));

/** Silver in one of the two stores at a level. */
export function silverInStore(level: number): number {
  if (level <= 100) {
    return 30_000_000 + 700_000 * level;
  }
  if (level <= 130) {
    return 3_000_000 * level - 200_000_000;
  }
  if (level <= 150) {
    return 15_500_000 * level - 1_825_000_000;
  }
  return ((((4 * level - 3_000) * level + 970_000) * level - 90_000_000) * level + 775_000_000) / 2;
}
