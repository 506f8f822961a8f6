import { WorldObjectType } from '@/core/enum/WorldEnum';

/** What each level of the corps adds to the rate of a point. */
const GROWTH: Partial<Record<number, number>> = {
  [WorldObjectType.FARMLAND]: 30,
  [WorldObjectType.SILVER]: 100,
};

/** What one harvest of a resource point of the world yields the corps that holds it. */
export function yieldOfPoint(
  { type, resourceRate }: { type: number; resourceRate: number },
  corpsLevel: number,
): number {
  const grown = resourceRate + corpsLevel * (GROWTH[type] ?? 0);
  return Math.floor((resourceRate + (grown * corpsLevel) / 2) / 500);
}
