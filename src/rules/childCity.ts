import { REQUIREMENT_TYPE as Value } from '@/core/enum/TypeEnum';

/** Values of a governed city by `REQUIREMENT_TYPE`. */
export type CityValues = ReadonlyMap<number, number>;

/** The six affairs, in the order of the city's screens. */
export const AFFAIRS: readonly Value[] = [
  Value.SECURITY,
  Value.BUSINESS,
  Value.FARM,
  Value.CITY_DEFENSE,
  Value.MILITARY,
  Value.NEWS,
];
/** Affairs that raise a growth; the others raise an attribute. */
const GROWTH_AFFAIRS: readonly number[] = [Value.SECURITY, Value.MILITARY, Value.NEWS];
/** Distance from an affair to the value that says whether the child has been taught in it. */
export const TYPE_DIFF = 13;

// Tables by the city's quality begin with an entry that serves no city.

/** Price of each quarter. */
export const AMBER_COST_ARR: readonly number[] = [0, 375, 750, 1125];
export const SAPPHIRE_COST_ARR: readonly number[] = [0, 150, 300, 450];
export const LANGYA_COST_ARR: readonly number[] = [0, 40, 80, 120];
/** Gold for the next quarter, after the free ones of the day. */
export const NEXT_QUARTER_COST = 50;
export const FREE_QUARTERS_A_DAY = 2;
const QUARTER_MAX_VAL = 15;

/** Total value of all affairs in a city without a governor. */
export const CHILD_CITY_BASE_COUNTS: readonly number[] = [0, 120, 180, 240];
const CHILD_CITY_WHITE_PROSPS = [700, 1500];
const CHILD_CITY_BLUE_PROSPS = [1100, 2300];
const CHILD_CITY_SPE_PROSPS = [1600, 3300];
const STAGES: readonly (readonly number[])[] = [
  [],
  CHILD_CITY_WHITE_PROSPS,
  CHILD_CITY_BLUE_PROSPS,
  CHILD_CITY_SPE_PROSPS,
];

/** Values of an affair at which the child gains something; the last one is its limit. */
const THRESHOLDS: readonly (readonly number[])[] = [
  [],
  [65, 150, 320, 370],
  [90, 215, 500, 575],
  [120, 300, 700, 800],
];
/** Gains of a growth at each threshold. */
const CHILD_GROWTH_VALUES1: readonly (readonly number[])[] = [
  [],
  [0.1, 0.1, 0.1, 0.2],
  [0.1, 0.1, 0.2, 0.2],
  [0.1, 0.2, 0.2, 0.3],
];
/** Gains of an attribute at each threshold. */
const CHILD_GROWTH_VALUES2: readonly (readonly number[])[] = [
  [],
  [2, 4, 6, 8],
  [4, 6, 10, 12],
  [6, 10, 14, 20],
];

/** The gold for the first teaching. Each one makes the next dearer by as much, up to a limit. */
const COST_COUNT = 100;
const MOST_FOR_TEACHING = 300;

/** The gold for three other cities, after the first exchange. */
const COST_NUMBER = 200;
/** The gold for another city after the first. */
export const PRICE_OF_PRACTICE = 100;

/** Price of a governor's next quarter, besides gold. */
export const quarterCosts = (quality: number) => ({
  amber: AMBER_COST_ARR[quality] ?? 0,
  sapphire: SAPPHIRE_COST_ARR[quality] ?? 0,
  langyaJade: LANGYA_COST_ARR[quality] ?? 0,
});

/** Gifts of a governor who returns before his eight quarters are over. */
export function homeGifts(quality: number, quarter: number): ReturnType<typeof quarterCosts> {
  const rate = (quarter * (QUARTER_MAX_VAL - quarter)) / 100;
  const { amber, sapphire, langyaJade } = quarterCosts(quality);
  return {
    amber: Math.trunc(amber * rate),
    sapphire: Math.trunc(sapphire * rate),
    langyaJade: Math.trunc(langyaJade * rate),
  };
}

/** Stage of a city's appearance, from 1 to 3. */
export const stageOf = (quality: number, prosperity: number): number =>
  1 + (STAGES[quality] ?? []).filter((limit) => prosperity > limit).length;

export const priceOfCities = (exchanges: number): number => (exchanges > 0 ? COST_NUMBER : 0);

// Affairs

export const thresholdsOf = (quality: number): readonly number[] => THRESHOLDS[quality] ?? [];

/** Gains of the child at each threshold of an affair. */
export function gainsOf(affair: number, quality: number): readonly number[] {
  const gains = GROWTH_AFFAIRS.includes(affair) ? CHILD_GROWTH_VALUES1 : CHILD_GROWTH_VALUES2;
  return gains[quality] ?? [];
}

/** Gain of an affair so far, in whole hundredths, as sums of tenths are not exact. */
export function gainOf(affair: number, quality: number, value: number): number {
  const reached = thresholdsOf(quality).findIndex((threshold) => value < threshold);
  const gains = gainsOf(affair, quality);
  const sum = gains.slice(0, reached < 0 ? gains.length : reached).reduce((a, b) => a + b, 0);
  return Math.floor(Number((sum * 100).toFixed(6))) / 100;
}

export const isTaught = (values: CityValues, affair: number): boolean =>
  (values.get(affair + TYPE_DIFF) ?? 0) > 0;

/** Limit of an affair; a teacher raises it. */
export const capOf = (values: CityValues, affair: number, quality: number): number =>
  thresholdsOf(quality).at(isTaught(values, affair) ? -1 : -2) ?? 0;

export function priceOfTeaching(values: CityValues): number {
  const taught = AFFAIRS.filter((affair) => isTaught(values, affair)).length;
  return Math.min(COST_COUNT * (1 + taught), MOST_FOR_TEACHING);
}
