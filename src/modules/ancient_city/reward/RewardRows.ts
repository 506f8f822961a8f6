/*
 * Adds a RewardItem for each reward and makes the node as wide as its fullest row.
 */
import { Component, instantiate, Layout, prefabRef } from '@/engine';
import type { AncientCityReward } from '@/network/protocol/ProtocolAncientCity';
import { RewardItem } from './RewardItem';

/** Cells for rewards in rows, of which a single one stands in the middle. */
export class RewardRows extends Component {
  _rewardPfb = prefabRef();
  perRow = 9;

  get cells(): RewardItem[] {
    return this.node.getComponentsInChildren(RewardItem);
  }

  fill(rewards: readonly AncientCityReward[]): void {
    for (const reward of rewards) {
      const node = instantiate(this._rewardPfb);
      // RewardItem.onLoad reads the data that init stores, so init comes before the node joins the
      // tree.
      node.getComponent(RewardItem)?.init(reward);
      this.node.addChild(node);
    }
    const count = Math.min(rewards.length, this.perRow);
    const { spacingX = 0 } = this.node.getComponent(Layout) ?? {};
    const [first] = this.node.children;
    // Three cells of width 100 with spacing 10 give 3 * 110 - 10 = 320.
    this.node.width = first ? count * (first.width + spacingX) - spacingX : 0;
  }
}
