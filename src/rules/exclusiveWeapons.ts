import type { ExclusiveWeaponStructJson } from '@/static_data/ExclusiveWeaponStructJson';

/** The drawing that can stand in for any other. */
export const COMMON_EXCLUSIVE_WEAPON_ID = 2;
/** Number of pieces in a whole drawing. */
export const DEBRIS_ALL_COUNT = 4;
/** Price of a sold piece in weapon stones. */
export const STONES_FOR_PIECE = 20;

/** The next step of a weapon: where it leads, and what it costs. */
export interface WeaponStep {
  rank: number;
  level: number;
  stones: number;
  drawings: number;
}

/** A level more or, once a rank's levels are full, the next rank. None for a weapon that is complete. */
export function nextStep(
  steps: ExclusiveWeaponStructJson,
  rank: number,
  level: number,
): WeaponStep | null {
  if (steps.isFull(rank, level)) {
    return null;
  }
  if (rank <= 0 || steps.isLevelFull(rank, level)) {
    const drawings = steps.getBreakCostByRank(rank);
    return { rank: rank + 1, level: 0, stones: 0, drawings };
  }
  return { rank, level: level + 1, stones: steps.getCostByLvl(rank, level + 1), drawings: 0 };
}

/** A weapon's own drawings are used first; this many common ones make up for the rest. */
export const commonDrawingsFor = (cost: number, own: number): number => Math.max(0, cost - own);
