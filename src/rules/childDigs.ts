import { REQUIREMENT_TYPE as Value } from '@/core/enum/TypeEnum';
import { AFFAIRS, type CityValues } from './childCity';

// A richer city has more to dig for, but beyond this prosperity it takes more for each further dig.
const PROSPERITY_LIMIT_VAL = 2000;
const TREASERE_BASE_VALUES = [200, 300] as const;
const TREASERE_BASE_TIMES = 10;
const GOLD_TREASERE_BASE_TIMES = 4;
const GOLD_TREASERE_MULTIPLE_1 = 250;
const GOLD_TREASERE_MULTIPLE_2 = 500;

/** The gold for a dig beyond all others: each makes the next dearer. */
const MIN_FORCE_COST = 20;
const ADD_FORCE_COST = 10;
const MAX_FORCE_COST = 200;

/** Sum of a city's affairs beyond their initial values. */
export const prosperityOf = (values: CityValues, baseCount: number): number =>
  AFFAIRS.reduce((sum, affair) => sum + (values.get(affair) ?? 0), -baseCount);

/** A value of the city. The digs are not told but follow from the others. */
export function cityValue(values: CityValues, type: number, baseCount: number): number {
  const told = (key: Value) => values.get(key) ?? 0;
  const value = (key: Value) => cityValue(values, key, baseCount);
  switch (type) {
    case Value.TOTAL_TREASURE_TIME:
      return freeDigs(prosperityOf(values, baseCount)) + told(Value.TREASURE_TIMES);
    case Value.TOTAL_GOLD_TREASURE_TIME:
      return goldDigs(prosperityOf(values, baseCount));
    case Value.LEFT_TREASURE_TIME:
      return Math.max(0, value(Value.TOTAL_TREASURE_TIME) - told(Value.USE_TREASURE_TIMES));
    case Value.LEFT_GOLD_TREASURE_TIME:
      return Math.max(0, value(Value.TOTAL_GOLD_TREASURE_TIME) - told(Value.GOLD_TREASURE_TIMES));
    default:
      return told(type);
  }
}

export const priceOfForcedDig = (done: number): number =>
  Math.min(MIN_FORCE_COST + ADD_FORCE_COST * done, MAX_FORCE_COST);

function freeDigs(prosperity: number): number {
  const [fast, slow] = TREASERE_BASE_VALUES;
  const more = prosperity - PROSPERITY_LIMIT_VAL;
  return whole(more < 0 ? prosperity / fast : TREASERE_BASE_TIMES + more / slow);
}

function goldDigs(prosperity: number): number {
  const more = prosperity - PROSPERITY_LIMIT_VAL;
  return whole(
    more < 0
      ? prosperity / GOLD_TREASERE_MULTIPLE_2
      : GOLD_TREASERE_BASE_TIMES + more / GOLD_TREASERE_MULTIPLE_1,
  );
}

/** Cut toward zero, without a minus before a zero. */
const whole = (value: number): number => Math.trunc(value) || 0;
