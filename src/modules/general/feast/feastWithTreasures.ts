import { ask } from '@/core/common/ask';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralData } from '@/static_data/GeneralData';
import { warn } from '@/utils/warn';
import { GeneralFeastCostItem } from './GeneralFeastCostItem';
import { stockOf, treasuresFor } from './stocks';

/** Amounts in a list of costs, in its order. */
export const costsIn = (costList: Node): number[] =>
  costList.children.map((item) => item.getComponent(GeneralFeastCostItem)?.costData.val ?? 0);

/** Feasts a general up to his next army level, if the player has all that the list asks for. */
export function feastWithTreasures(general: GeneralData, costList: Node): void {
  const treasures = treasuresFor(general.countrol_level + 1);
  const lacks = costsIn(costList).some((cost, index) => cost > stockOf(treasures[index].stock));
  if (lacks) {
    warn('dialog.awardNew.text5');
    return;
  }
  ask(
    Protocol.C_2_S_SENIOR_REWARD_GENERAL,
    {
      general_id: general.id,
      upLevel: 1,
    },
    Protocol.S_2_C_REWARD_GENERAL,
  );
}
