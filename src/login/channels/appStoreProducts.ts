/*
 * Lists what the App Store sells and ties each product to gold or to the gifts it pays for.
 * appStoreProducts combines fixed tables with the ids of the gold packages that an edition passes
 * in, and productIds flattens the result into a plain list of ids.
 */
import type { RechargeRow } from './ChannelTypes';

interface GoldProduct extends RechargeRow {
  /** Id in the App Store. */
  product: string;
}

/** Price in the App Store that several gifts share. */
interface GiftProduct {
  product: string;
  /**
   * Gifts of one price share a product, so the product alone does not tell which gift was bought.
   * An order has to carry the gift's id as well.
   */
  giftIds: string[];
}

export interface AppStoreProducts {
  recharge: GoldProduct[];
  passport: GiftProduct[];
  gift: GiftProduct[];
}

/**
 * The position of a row decides which id it gets: the package of 680 takes the third argument of
 * appStoreProducts. Moving or adding a row means changing the arguments of each call alike.
 */
const GOLD = [
  { icon: 'd625', name: 'recharge.lbl.text1', num: 60 },
  { icon: 'd625', name: 'recharge.lbl.text1', num: 300 },
  { icon: 'd625', name: 'recharge.lbl.text2', num: 680 },
  { icon: 'd626', name: 'recharge.lbl.text2', num: 1280 },
  { icon: 'd626', name: 'recharge.lbl.text3', num: 3280 },
  { icon: 'd627', name: 'recharge.lbl.text3', num: 6480 },
];
const GOLD_RATE = 10;

/**
 * Products of the App Store. Only the packages of gold, smallest first, differ between the
 * editions.
 */
export function appStoreProducts(...gold: string[]): AppStoreProducts {
  // Six ids are needed, one for each row of GOLD. A missing one would leave its product undefined.
  return {
    recharge: GOLD.map((row, index) => ({ ...row, rate: GOLD_RATE, product: gold[index] })),
    passport: [{ product: '1500180172335', giftIds: ['1809'] }],
    gift: [
      { product: '582006', giftIds: ['10025', '10007', '10019'] },
      { product: '582018', giftIds: ['10008', '10020'] },
      { product: '582030', giftIds: ['10009', '10021', '10022'] },
      { product: '582068', giftIds: ['10010', '10023'] },
      { product: '582098', giftIds: ['10024', '10011'] },
      { product: '582060', giftIds: ['10001'] },
      { product: '582099', giftIds: ['10002', '10003'] },
      { product: '582198', giftIds: ['10004', '10012'] },
      { product: '582328', giftIds: ['10005', '10013'] },
      { product: '582648', giftIds: ['10006', '10017', '10015', '10014', '10016', '10018'] },
    ],
  };
}

export function productIds({ recharge, passport, gift }: AppStoreProducts): string[] {
  // The order is gold, pass, gifts, which makes 6 + 1 + 10 = 17 ids.
  return [...recharge, ...passport, ...gift].map(({ product }) => product);
}
