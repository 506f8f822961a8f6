/*
 * Starts the development page: fonts, assets and the screen open side by side, then the theme
 * loads, and last the stage opens with the wishes from the page's address.
 */
import brushFont from '@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2?url';
import textFont from '@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-700-normal.woff2?url';
import { addBrushDigits, addFont, assets, screen } from '@/engine';
import { loadTheme } from '@/theme/loadTheme';
import { openStage } from './stage';

await Promise.all([
  addFont('Noto Serif SC', textFont),
  addBrushDigits(textFont),
  addFont('Ma Shan Zheng', brushFont),
  assets.open(),
  screen.open(document.body),
]);
await loadTheme();
await openStage(new URLSearchParams(location.search));
