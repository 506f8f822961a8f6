/*
 * Turns rewards into lines of text and shows them joined in one congratulation, either for a span
 * of levels or for the week.
 */
import type { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { withCommas } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import { TOP_LEVEL } from '@/rules/nobility';
import { StaticData } from '@/static_data/StaticData';
import { congratulate } from '@/utils/congratulate';
import { getText } from '@/utils/getText';

const tell = (lines: readonly string[]) => congratulate(lines.join('\n'));

/** Tells what some levels have brought: goods of one kind are counted together. */
export function tellLevelRewards(from: number, to: number): void {
  const sums = new Map<REWARD_GOODS_TYPE, { name: string; num: number }>();
  // Both ends count, and each level reads the reward row one above it: from 3 to 5 asks for 4, 5
  // and 6. With `from` above the limit nothing is summed.
  for (let level = from; level <= Math.min(to, TOP_LEVEL); level++) {
    for (const { type, name, num } of StaticData.instance.nobilityReward.getLevelReward(
      level + 1,
    )) {
      // A kind met again keeps its first place in the list while its number grows.
      sums.set(type, { name, num: (sums.get(type)?.num ?? 0) + num });
    }
  }
  tell([...sums.values()].map(({ name, num }) => `${name}*${withCommas(num)}`));
}

export function tellWeekReward({
  money,
  cost_jade,
  item_id,
  item_num,
}: Answers['S_2_C_BATTLE_PROTECT_WEEK_REWARD']): void {
  const item = StaticData.instance.equipment.getItemById(item_id);
  tell([
    getText('politics.money') + withCommas(money),
    getText('gz.text02') + withCommas(cost_jade),
    ...(item ? [`${item.name}*${item_num}`] : []),
  ]);
}
