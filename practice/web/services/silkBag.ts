/*
 * Shows the texts of the silk bag as small web pages, one for each place.
 */
import { SILK_BAG_PAGES, SILK_BAG_PATH } from '../../silkBag';
import { webService } from '../service';

const STYLE =
  'body{margin:0;background:#1a0b07;color:#f7e9c6;font:20px/2 "Noto Serif SC",serif}' +
  'main{max-width:34em;margin:auto;padding:2em}h1{color:#ffe2a0}';

/** The pages in the silk bag. */
export default webService(({ show }) => {
  // The place is the end of the address: "2" looks up page 2, while a word becomes NaN, finds
  // nothing and gets the page of the empty bag.
  show(SILK_BAG_PATH, (place) => {
    const { name, lines } = SILK_BAG_PAGES[Number(place)] ?? {
      name: '锦囊',
      lines: ['此囊已空。'],
    };
    const text = lines.map((line) => `<p>${line}</p>`).join('');
    return `<!doctype html><html lang="zh-CN"><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>${name}</title><style>${STYLE}</style>
<main><h1>${name}</h1>${text}</main></html>`;
  });
});
