import type { Group } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';
import { StaticDataInfo } from './StaticDataInfo';

/** Possible prize of a pool with its weight. */
export type PrizeRow = (RewardRow | WishRow) & {
  /** The pool: silver 1, gold 2, final 3. */
  type: number;
  weight: number;
  /** 1: it comes for sure once the luck is full, and takes the luck with it. */
  sure?: number;
};

/** Amount for a wish: the grade of a stone, or the number of pieces, four for a whole drawing. */
export interface WishRow {
  wish: number;
}

interface PoolRow {
  type: number;
  /** Draws a day that cost nothing. */
  free: number;
  /** The luck that a draw adds. */
  luck?: number;
}

interface Appoint {
  Rewards: Group<'Reward', PoolRow[]>;
  /** The price of a ten-draw in gold from a number of ten-draws on; the steps rise. */
  Costs: Group<'Cost', { startTimes: number; cost: number }[]>;
  Prizes: Group<'Prize', PrizeRow[]>;
}

/** Prices and prizes of the appointment draws. */
export class AppointNewJson extends StaticDataInfo<Appoint> {
  static readonly FILE_NAME = 'AppointNew';

  getFreeNum(pool: number): number {
    return Number(this._rowOf(pool)?.free ?? 0);
  }

  getLuck(pool: number): number {
    return Number(this._rowOf(pool)?.luck ?? 0);
  }

  /** The price of the next gold ten-draw, after `count` of them. */
  getGoldTenCost(count: number): number {
    let price = 0;
    for (const step of this._data.Costs[0].Cost) {
      if (step.startTimes > count) {
        break;
      }
      price = step.cost;
    }
    return price;
  }

  getPrizes(pool: number): readonly PrizeRow[] {
    return this._data.Prizes[0].Prize.filter(({ type }) => type === pool);
  }

  private _rowOf(pool: number): PoolRow | undefined {
    return this._data.Rewards[0].Reward.find(({ type }) => type === pool);
  }
}
