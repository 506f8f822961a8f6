import { withCommas } from '@/engine';

/** How much there is, and how much is needed or fits: "1,200/30,000". */
export const outOf = (part: number, whole: number): string =>
  `${withCommas(part)}/${withCommas(whole)}`;
