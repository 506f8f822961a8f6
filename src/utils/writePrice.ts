import { getText } from './getText';

/** What something costs, as buttons and questions say it. */
export const writePrice = (price: number): string =>
  price === 0 ? getText('price.free') : String(price);
