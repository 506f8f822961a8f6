import type { Group } from './BaseStaticDataJson';
import { StaticDataInfo } from './StaticDataInfo';

interface Appoint {
  /** The free draws of each pool: silver 1, gold 2, final 3. */
  Rewards: Group<'Reward', { type: number; free: number }[]>;
  /** The price of a ten-draw in gold from a number of ten-draws on; the steps rise. */
  Costs: Group<'Cost', { startTimes: number; cost: number }[]>;
}

/** What the appointment draws cost. */
export class AppointNewJson extends StaticDataInfo<Appoint> {
  static readonly FILE_NAME = 'AppointNew';

  getFreeNum(pool: number): number {
    const reward = this._data.Rewards[0].Reward.find((row) => row.type === pool);
    return Number(reward?.free ?? 0);
  }

  /** The price of the next gold ten-draw, after `count` of them. */
  getGoldTenCost(count: number): number {
    let price = 0;
    for (const step of this._data.Costs[0].Cost) {
      if (step.startTimes > count) break;
      price = step.cost;
    }
    return price;
  }
}
