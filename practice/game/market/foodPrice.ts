import { MarketPriceFlagEnum as Trend } from '@/core/enum/MarketEnum';
import { seasonsPassed } from '../date';
import { endOf, secondsSince } from '../time';

/** For how many seconds a price holds. */
const HOURS = 7200;
const USUAL = 0.4;
/** Grain is dear before the harvest and cheap after it: its price from spring to winter. */
const SEASONS = [1.15, 1.05, 0.85, 0.95] as const;

/** What all lords together make of it, now more, now less. */
function priceAt(turn: number): number {
  const mood = 1 + 0.12 * Math.sin(turn / 3.1) + 0.06 * Math.sin(turn * 1.7);
  return Number((USUAL * SEASONS[seasonsPassed() % SEASONS.length] * mood).toFixed(4));
}

const turnNow = (): number => Math.floor(secondsSince(0) / HOURS);

/** The silver for one unit of food on this server, and which way it goes. */
export function foodPrice() {
  const turn = turnNow();
  const price = priceAt(turn);
  const grade_flag = price < priceAt(turn - 1) ? Trend.DOWN : Trend.UP;
  return { current_food_price: price, grade_flag };
}

/** Seconds by the clock on the wall. */
export const secondsToNextPrice = (): number =>
  (endOf(HOURS - (secondsSince(0) % HOURS)) - Date.now()) / 1000;
