/*
 * Informs the player line by line: first the chapter's rewards for the number of attacks, then the
 * merit gained.
 */
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { withCommas } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';

const { MILITARY } = REWARD_GOODS_TYPE;

/** Tells what all attacks on an elite chapter have given together, and their merit. */
export function tellEliteRewards({
  ident,
  geste,
  count,
}: Answers['S_2_C_ELITE_INSTANCE_AUTO_ATTACK']): void {
  const { eliteCard, types } = StaticData.instance;
  // A chapter that is not in the table has no rewards, and only the merit is told.
  const rewards = eliteCard.getItemById(ident)?.Reward ?? [];
  if (count > 0) {
    for (const reward of rewards) {
      informOf(eliteCard.describeReward(reward, count));
    }
  }
  const merit = types.getCostTypeById(MILITARY)?.name ?? '';
  informOf(`${merit}*${geste}`);
  // The merit is told a second time, in a sentence, if no reward line has named any: after 0
  // attacks, or if the chapter's rewards hold none. An empty list counts as holding none. 1200
  // appears there as 1,200.
  if (count === 0 || rewards.every(({ costType }) => costType !== MILITARY)) {
    informOf(getText('dialog.supercampaign.text24') + withCommas(geste));
  }
}
