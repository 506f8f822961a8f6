import { CommonConfig } from '@/core/config/CommonConfig';
import type { SeaTradeGoodsRow } from '@/static_data/SeaTradeGoodsJson';

const { SEA_TRADE_GOOD_ADD_STEP: STEP, SEA_TRADE_GOOD_MAX_NUM: MOST } = CommonConfig;

/** Holds of a fleet. */
export const HOLDS = 4;
/** The gold for a fleet that sails down wind: it takes half the time, and nobody can rob it. */
export const PRICE_OF_WIND = 20;
/** Silver for a speed-up, for each level of the helper. */
export const SILVER_OF_SPEED_UP = 5;

/** Load of a hold. */
export interface Load {
  readonly row: SeaTradeGoodsRow;
  /** Steps of `SEA_TRADE_GOOD_ADD_STEP` pieces. */
  readonly steps: number;
}

/** Setting for the load of a hold. */
export interface HoldChoice {
  readonly goods: number;
  readonly steps: number;
}

/** A lord who has chosen nothing gets one step of the first goods in every hold. */
export function choicesOf(stored: unknown): HoldChoice[] {
  const cargo = Array.isArray(stored) && stored.length >= 2 * HOLDS ? stored.map(Number) : null;
  return Array.from({ length: HOLDS }, (_, hold) => ({
    goods: cargo?.[2 * hold] ?? 0,
    steps: cargo?.[2 * hold + 1] ?? 1,
  }));
}

/** Goods are chosen by their place among those that the wharf can load, or by their id: the first that fits. */
export const findGoods = (
  rows: readonly SeaTradeGoodsRow[],
  choice: number,
): SeaTradeGoodsRow | undefined =>
  rows.find(({ ident }, place) => choice === place || choice === ident);

export const piecesOf = (steps: number): number => Math.min(steps * STEP, MOST);

/** Loads of an automatic fleet; a hold stays empty if its goods are unavailable. */
export const loadsOf = (rows: readonly SeaTradeGoodsRow[], stored: unknown): Load[] =>
  choicesOf(stored).flatMap(({ goods, steps }) => {
    const row = findGoods(rows, goods);
    return row && steps > 0 ? { row, steps } : [];
  });

/** The cargo as it is told to the server. */
export const goodsOf = (loads: readonly Load[]) =>
  loads.map(({ row, steps }) => ({ goodId: row.ident, goodNums: piecesOf(steps) }));

/** Price of a cargo by currency. */
export function costsOf(loads: readonly Load[]): Map<number, number> {
  const costs = new Map<number, number>();
  for (const { row, steps } of loads) {
    const { costType, costValue } = row;
    if (costType > 0) {
      costs.set(costType, (costs.get(costType) ?? 0) + costValue * steps);
    }
  }
  return costs;
}
