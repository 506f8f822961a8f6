import { WorldObjectType } from '@/core/enum/WorldEnum';

/** Bonus of each level of the corps for the rate of a point. */
const GROWTH: Partial<Record<number, number>> = {
  [WorldObjectType.FARMLAND]: 30,
  [WorldObjectType.SILVER]: 100,
};

/** Yield of a harvest at a resource point of the world for its corps. */
export function yieldOfPoint(
  { type, resourceRate }: { type: number; resourceRate: number },
  corpsLevel: number,
): number {
  const grown = resourceRate + corpsLevel * (GROWTH[type] ?? 0);
  return Math.floor((resourceRate + (grown * corpsLevel) / 2) / 500);
}
