/*
 * Changes one step of the inherited item: the count comes from amountOf, which multiplies some
 * resources by the player's level.
 */
import type { FrontReward } from '@/rules/eightTroops';
import { EightTroopsEnterRewardItem } from './EightTroopsEnterRewardItem';
import { amountOf } from './rewardsOfFronts';

/** A reward of a passed front. */
export class EightTroopsRewardItem extends EightTroopsEnterRewardItem {
  protected override _countOf(reward: FrontReward): number {
    return amountOf(reward);
  }
}
