import type { TowerLayerRow } from '@/static_data/TowerConfig';

/** Result of a fight against a guard; a refused one counts as lost. */
export enum TOWER_FIGHT {
  WON = 0,
  LOST = 1,
}

/** Currency of an inspiration. */
export enum TOWER_INSPIRE {
  MERIT = 0,
  GOLD = 1,
}

/** The highest level to which attack and defence can be inspired on a floor. */
export const MOST_INSPIRED = 5;
/** Bonus of each level for attack and for defence. */
export const SHARE_OF_INSPIRING = 0.06;
/** The merit for which the men are stirred on a floor. */
export const meritToInspire = (floor: number): number => 20 + 4 * floor;

/** Number of free retries on a floor; further ones cost gold. */
export const FREE_CONTINUES = 3;

/** Souls for a guard that is beaten for the first time. */
export const soulsOfGuard = (floor: number): number => 5 + Math.floor(floor / 3);
export const meritOfGuard = (floor: number): number => 20 + 4 * floor;

/** Number of rushes for each button. */
export const RUSHES = [1, 10, 20] as const;

/** The first round is free. */
export const priceOfRush = (type: number, roundPrice: number): number =>
  ((RUSHES[type] ?? 1) - 1) * roundPrice;

/**
 * Rewards of the floors below one for players who skip them, by cost type; they grow with the
 * height of the tower.
 */
export function rewardsBelow(
  floors: readonly TowerLayerRow[],
  floor: number,
  towerLevel: number,
): Map<number, number> {
  const totals = new Map<number, number>();
  for (const { ident, Reward } of floors) {
    if (ident >= floor) {
      continue;
    }
    for (const { costType, value } of Reward) {
      totals.set(costType, (totals.get(costType) ?? 0) + value);
    }
  }
  const rate = 0.5 + 0.01 * Math.sqrt(towerLevel);
  for (const [costType, total] of totals) {
    totals.set(costType, Math.floor(total * rate));
  }
  return totals;
}
