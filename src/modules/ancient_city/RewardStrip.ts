/*
 * Spreads a list of rewards over the children of its node by index, hiding the cells left over.
 */
import { CommonRewardItem } from '@/core/common/CommonRewardItem';
import { Component, type Node } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** Cells that show rewards; a tap explains them. The others wait unseen. */
export class RewardStrip extends Component {
  /**
   * Can be called again with another list. Rewards beyond the number of cells are not shown.
   */
  show(rewards: readonly CostInfoData[]): void {
    for (const [index, cell] of this.cells.entries()) {
      const reward = rewards[index];
      cell.active = reward !== undefined;
      if (reward) {
        cell.getComponent(CommonRewardItem)?.loadData(reward);
        StaticDataUtil.registTipsByCostInfo(reward, cell);
      }
    }
  }

  /**
   * Every child counts as a cell, so any other child would take up a reward's place.
   */
  get cells(): readonly Node[] {
    return this.node.children;
  }
}
