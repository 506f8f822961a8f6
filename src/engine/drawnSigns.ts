import { withCommas } from './withCommas';

const CHINESE = '[\u4e00-\u9fff）」]';

/** Signs of Chinese in the place of others, by where these stand. */
const SIGNS = [
  [`(${CHINESE})(?:: ?|： )`, '$1：'],
  // Before the next thing of a list; also alone between two coloured ones.
  [',(?=[\u4e00-\u9fff「])|^,$', '，'],
].map(([narrow, sign]) => [new RegExp(narrow, 'g'), sign] as const);

/** A war with its places; names of players, which may hold the same sign, are shorter before it. */
const PLACE = /[\u4e00-\u9fff]{3,}(?:-[\u4e00-\u9fff]+)+/g;

/**
 * Visible form of a text: many are made as "奖励: 银两*510000,军令*2" or "官渡之战-白马", which are
 * drawn as "奖励：银两×510,000，军令×2" and "官渡之战·白马".
 */
export function drawnSigns(text: string): string {
  if (!/[-*:：,]/.test(text)) {
    return text;
  }
  return SIGNS.reduce((drawn, [narrow, sign]) => drawn.replace(narrow, sign), text)
    .replace(PLACE, (place) => place.replaceAll('-', '·'))
    .replace(/(^|[^*])\*(?!\*)/g, '$1×')
    .replace(/×(\d{4,})/g, (_, amount) => `×${withCommas(Number(amount))}`);
}
