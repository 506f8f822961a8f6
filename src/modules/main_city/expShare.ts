import type { Master } from '@/cache/Master';
import { Formula } from '@/utils/Formula';

/** The share of the ring round the head that is full without any experience. */
const EXP_START = 0.6;

/** Filled share of the ring. */
export function expShare({ level, exp }: Pick<Master, 'level' | 'exp'>): number {
  const share = Math.round((exp / Formula.getMasterTotalExp(level)) * 100) / 100;
  return Math.min(1, EXP_START + (1 - EXP_START) * share);
}
