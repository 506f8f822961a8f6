/*
 * Empties a strip and gives it one copy of the prefab per reward, in the order of the list;
 * withNames decides which of the item's two set-up methods receives the values.
 */
import { addCopy, type Node, type PrefabElement } from '@/engine';
import type { QxRewardItem } from '@/static_data/QxRewardItem';
import { TournamentRewardItemView } from './TournamentRewardItemView';

/** Shows rewards in place of those before. */
export function fillRewards(
  strip: Node,
  prefab: PrefabElement,
  rewards: readonly QxRewardItem[],
  withNames = false,
): void {
  strip.destroyChildren();
  for (const { costType, ident, num } of rewards) {
    const item = addCopy(strip, prefab, TournamentRewardItemView);
    if (withNames) {
      item.init(costType, ident, num);
    } else {
      item.init2(costType, ident, num);
    }
  }
}
