/*
 * Resolves reward ids of the liveness table into goods with an amount, then into text, then into
 * toasts. Each function builds on the one before, so an id without a line for the level gives null
 * first and an empty name after that.
 */
import { Account } from '@/cache/account/Account';
import { lineFor } from '@/rules/vitality';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfoNew } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';

/** Reward of the vitality table at the player's level; null for none. */
export function describeReward(id: number | string): CostInfoData | null {
  const { level } = Account.get().role;
  const row = StaticData.instance.livenessJson.getItemByKey('RewardList')[0].LivenessReward[id];
  const line = row && lineFor(row, level);
  if (!line) {
    return null;
  }
  const { costType, value, num = 0, multiplyLv } = line;
  // Without `num` the amount stands in `value`: a value of 500 gives [0, 500], while value 7 with
  // num 2 gives [7, 2].
  const [ident, count] = num ? [value, num] : [0, value];
  const info = getCostInfoNew(costType, ident, count);
  // With `multiplyLv` 1 an amount of 100 becomes 6,000 at level 60.
  info.num *= multiplyLv === 1 ? level : 1;
  return info;
}

export function nameOfReward(id: number | string): string {
  const info = describeReward(id);
  return info ? `${info.name}*${info.num}` : '';
}

/** Tells the player of each reward in a list of ids. */
export function toastRewards(ids: string): void {
  for (const id of ids.split(',')) {
    informOf(getText('dialog.active.text15') + nameOfReward(id));
  }
}
