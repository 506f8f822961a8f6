import { MarketPriceFlagEnum as Trend } from '@/core/enum/MarketEnum';
import { seasonsPassed } from '../date';
import { endOf, secondsSince } from '../time';

/** Seconds for which a price is constant. */
const HOURS = 7200;
const USUAL = 0.4;
/** Factor of the price from spring to winter. */
const SEASONS = [1.15, 1.05, 0.85, 0.95] as const;

/** Random price factor of a period. */
function priceAt(turn: number): number {
  const mood = 1 + 0.12 * Math.sin(turn / 3.1) + 0.06 * Math.sin(turn * 1.7);
  return Number((USUAL * SEASONS[seasonsPassed() % SEASONS.length] * mood).toFixed(4));
}

const turnNow = (): number => Math.floor(secondsSince(0) / HOURS);

/** Silver for one unit of food, and the trend. */
export function foodPrice() {
  const turn = turnNow();
  const price = priceAt(turn);
  const grade_flag = price < priceAt(turn - 1) ? Trend.DOWN : Trend.UP;
  return { current_food_price: price, grade_flag };
}

/** Real seconds until the next price. */
export const secondsToNextPrice = (): number =>
  (endOf(HOURS - (secondsSince(0) % HOURS)) - Date.now()) / 1000;
