import { withCommas } from '@/engine';
import { EXTRA_TYPES, RATE_TYPES } from '@/rules/stable';
import { StaticData } from '@/static_data/StaticData';

/** Effects that have a longer name; what it says in brackets follows from the value. */
const NAMED_IN_FULL: readonly number[] = [...EXTRA_TYPES, ...RATE_TYPES];
const RATES: readonly number[] = RATE_TYPES;

export function effectName(type: number): string {
  const { types } = StaticData.instance;
  return NAMED_IN_FULL.includes(type)
    ? types.getEffectTypeDisplay(type).replace(/\(.*/, '')
    : types.getEffectTypeName(type);
}

/** "3", or "5%" for a rate of 0.05. */
export const effectAmount = (type: number, value: number): string =>
  RATES.includes(type) ? `${Number((100 * value).toFixed(2))}%` : withCommas(value);
