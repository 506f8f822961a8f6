/*
 * Shows one gallery page at a time, picked by the address hash. Fonts, assets and the screen open
 * side by side, then the theme's frames load, and only then is a page built.
 */
import brush from '@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2?url';
import serif from '@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-700-normal.woff2?url';
import { addBrushDigits, addFont, assets, instantiate, type PrefabElement, screen } from '@/engine';
import { loadTheme } from '../loadTheme';
import dialog from './dialog';
import offers from './offers';
import parts from './parts';
import window from './window';

/** The pages, by the part of the address behind "#". */
const PAGES: Record<string, PrefabElement> = { dialog, offers, parts, window };

await Promise.all([
  addBrushDigits(serif),
  addFont('Ma Shan Zheng', brush),
  addFont('Noto Serif SC', serif),
  assets.open(),
  screen.open(document.body),
]);
await loadTheme();

function showPage(): void {
  // A hash without an entry, or none at all, gives the dialog page; "#offers" looks up the key
  // offers.
  const page = instantiate(PAGES[location.hash.slice(1)] ?? dialog);
  screen.root.destroyChildren();
  screen.root.addChild(page);
  document.title = page.name;
}
addEventListener('hashchange', showPage);
showPage();
