import { addCopy, type Node, type PrefabElement } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { WorldBossRewardItemView } from './WorldBossRewardItemView';

/** Fills a layout with a cell for each reward. */
export function showRewards(
  layout: Node,
  cell: PrefabElement,
  rewards: readonly CostInfoData[],
): void {
  layout.destroyChildren();
  for (const reward of rewards) {
    addCopy(layout, cell, WorldBossRewardItemView).init(reward);
  }
}
