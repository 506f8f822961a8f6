/** How much food a lord can keep, by his level and that of his haven. */
export function capacityForFood(level: number, havenLevel: number): number {
  const levels = level + havenLevel;
  if (level < 100) return 10_000 * (400 + 16 * level);
  if (level < 130) return 10_000 * (200 * level - 18_000);
  return 10_000 * (level <= 200 ? 200 * levels - 18_000 : 300 * levels - 38_000);
}

/** What the fields of a level give at each harvest. */
export const foodOfHarvest = (level: number): number => 5000 * level;
