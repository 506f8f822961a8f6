import type { RewardRow } from './RewardRow';
import { toInt } from './toInt';

/** Reward of the tournament: an amount, or with an id a number of items. */
export class QxRewardItem {
  readonly costType: number;
  readonly ident: number;
  readonly num: number;

  constructor(row: RewardRow) {
    const count = toInt(row.num);
    this.costType = row.costType;
    this.ident = count ? toInt(row.value) : 0;
    this.num = count || toInt(row.value);
  }
}
