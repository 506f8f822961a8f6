import { withCommas } from '@/engine';
import { getText } from './getText';

/** Text of a price on buttons and in questions. */
export const writePrice = (price: number): string =>
  price === 0 ? getText('price.free') : withCommas(price);
