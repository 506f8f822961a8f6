import { EFFECT_TYPE } from '@/core/enum/TypeEnum';

/** Power for each point of the attributes, and for each soldier. */
const POWER: Partial<Record<number, number>> = {
  [EFFECT_TYPE.LEADER]: 10,
  [EFFECT_TYPE.ATTACK]: 10,
  [EFFECT_TYPE.MENTAL]: 10,
  [EFFECT_TYPE.MILITARY_STRENGTH]: 0.1,
};

/** The power that lies in what adds to a general, by `EFFECT_TYPE`. */
export const worthOf = (gains: Iterable<readonly [type: number, value: number]>): number =>
  [...gains].reduce((sum, [type, value]) => sum + value * (POWER[type] ?? 0), 0);
