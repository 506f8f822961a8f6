import { type SalaryState, SalaryType } from '@/core/enum/ActivityEnum';

/** The hours from which meals are served, until midnight. */
const SERVED_FROM: Readonly<Record<SalaryType, number>> = {
  [SalaryType.LUNCH]: 10,
  [SalaryType.DINNER]: 18,
};

export const hasHad = (state: SalaryState, meal: SalaryType): boolean => (state & meal) !== 0;

/** Whether a meal is served at a moment in seconds since 1970. */
export const isServed = (meal: SalaryType, time: number): boolean =>
  new Date(time * 1000).getHours() >= SERVED_FROM[meal];
