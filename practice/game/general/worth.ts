import { EFFECT_TYPE } from '@/core/enum/TypeEnum';

/** Fight power for each point of an attribute, and for each soldier. */
const POWER: Partial<Record<number, number>> = {
  [EFFECT_TYPE.LEADER]: 10,
  [EFFECT_TYPE.ATTACK]: 10,
  [EFFECT_TYPE.MENTAL]: 10,
  [EFFECT_TYPE.MILITARY_STRENGTH]: 0.1,
};

/** Fight power of bonuses for a general, by `EFFECT_TYPE`. */
export const worthOf = (gains: Iterable<readonly [type: number, value: number]>): number =>
  [...gains].reduce((sum, [type, value]) => sum + value * (POWER[type] ?? 0), 0);
