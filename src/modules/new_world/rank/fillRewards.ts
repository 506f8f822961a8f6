import { instantiate, type Node, type PrefabElement } from '@/engine';
import { RewardCell } from '@/modules/new_world/war/RewardCell';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfo } from '@/static_data/costInfo';
import type { RewardRow } from '@/static_data/RewardRow';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** Goods of a table row: items have an id and a number, everything else an amount. */
export const infoOf = ({ costType, value, num }: RewardRow): CostInfoData =>
  getCostInfo(costType, value, num);

/** Fills a layout with a cell for each reward; a tap shows its description. */
export function fillRewards(list: Node, cell: PrefabElement, rewards: readonly RewardRow[]): void {
  list.destroyChildren();
  for (const reward of rewards) {
    const info = infoOf(reward);
    const node = instantiate(cell);
    list.addChild(node);
    node.getComponent(RewardCell)?.show(info.type, info.ident, info.num);
    StaticDataUtil.registTipsByCostInfo(info, node);
  }
}
