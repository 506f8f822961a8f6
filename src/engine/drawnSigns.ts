import { withCommas } from './withCommas';

const CHINESE = '[\u4e00-\u9fff）」]';

/** Signs of Chinese in the place of others, by where these stand. */
const SIGNS = [
  [`(${CHINESE})(?:: ?|： )`, '$1：'],
  // Before the next thing of a list; also alone between two coloured ones.
  [',(?=[\u4e00-\u9fff「])|^,$', '，'],
].map(([narrow, sign]) => [new RegExp(narrow, 'g'), sign] as const);

/** An amount beside its picture, such as "X10", "x 3" or "x1.2万". */
const LONE_AMOUNT = /^[xX] ?\d[\d,.]*[万亿]*$/;

/**
 * Visible form of a text: many are made as "奖励: 银两*510000,军令*2", which is drawn as
 * "奖励：银两×510,000，军令×2".
 */
export function drawnSigns(text: string): string {
  if (LONE_AMOUNT.test(text)) {
    return text.replace(/\D+/, '×');
  }
  if (!/[*:：,]/.test(text)) {
    return text;
  }
  return SIGNS.reduce((drawn, [narrow, sign]) => drawn.replace(narrow, sign), text)
    .replace(/(^|[^*])\*(?!\*)/g, '$1×')
    .replace(/×(\d{4,})/g, (_, amount) => `×${withCommas(Number(amount))}`);
}
