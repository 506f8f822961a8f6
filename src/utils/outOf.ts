import { withCommas } from '@/engine';

/** Present amount and limit: "1,200/30,000". */
export const outOf = (part: number, whole: number): string =>
  `${withCommas(part)}/${withCommas(whole)}`;
