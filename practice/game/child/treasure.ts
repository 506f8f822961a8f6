import type { DigForTreasureJson, DigRewardRow } from '@/static_data/DigForTreasureJson';
import { drawByWeight } from '../dice';

/** Weights of the find rows, which repeat all kinds in four growing and ever rarer amounts. */
const RARITY = [40, 14, 5, 1];

export function findTreasure({ json, rewardsMap }: DigForTreasureJson): DigRewardRow {
  const rows = Object.values(json).map((row, place) => {
    return { row, weight: RARITY[Math.floor(place / rewardsMap.size)] ?? 0 };
  });
  return drawByWeight(rows)[0].row;
}
