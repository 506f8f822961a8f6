import { CommonConfig } from '@/core/config/CommonConfig';
import type { SeaTradeGoodsRow } from '@/static_data/SeaTradeGoodsJson';

const { SEA_TRADE_GOOD_ADD_STEP: STEP, SEA_TRADE_GOOD_MAX_NUM: MOST } = CommonConfig;

/** Holds of a fleet. */
export const HOLDS = 4;
/** The gold for a fleet that sails down wind: it takes half the time, and nobody can rob it. */
export const PRICE_OF_WIND = 20;
/** A speed-up brings its giver so much silver with each of his levels. */
export const SILVER_OF_SPEED_UP = 5;

/** What one of the holds is loaded with. */
export interface Load {
  readonly row: SeaTradeGoodsRow;
  /** Steps of `SEA_TRADE_GOOD_ADD_STEP` pieces. */
  readonly steps: number;
}

/** What a hold is to carry, as the settings name it. */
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

/** What a fleet is loaded with that sails by itself; a hold stays empty whose goods are not to be had. */
export const loadsOf = (rows: readonly SeaTradeGoodsRow[], stored: unknown): Load[] =>
  choicesOf(stored).flatMap(({ goods, steps }) => {
    const row = findGoods(rows, goods);
    return row && steps > 0 ? { row, steps } : [];
  });

/** The cargo as it is told to the server. */
export const goodsOf = (loads: readonly Load[]) =>
  loads.map(({ row, steps }) => ({ goodId: row.ident, goodNums: piecesOf(steps) }));

/** What a cargo costs, by the kind of goods it is paid with. */
export function costsOf(loads: readonly Load[]): Map<number, number> {
  const costs = new Map<number, number>();
  for (const { row, steps } of loads) {
    const { costType, costValue } = row;
    if (costType > 0) costs.set(costType, (costs.get(costType) ?? 0) + costValue * steps);
  }
  return costs;
}
