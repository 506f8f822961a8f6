import './engine/olderBrowsers';
import brushFont from '@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2?url';
import textFont from '@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-700-normal.woff2?url';
import { VexaPath } from '@/config/VexaPath';
import { FontEnum } from '@/core/enum/FontEnum';
import { addBrushDigits, addFont, assets, Prefab, screen } from '@/engine';
// The player's settings for his device apply from the first screen on.
import './modules/role_attr/gameOptions';
import { loadTheme } from './theme/loadTheme';

// The brush is large, and titles can do without it for a moment.
addFont('Noto Serif SC', textFont).finally(() => {
  addBrushDigits(textFont);
  addFont('Ma Shan Zheng', brushFont);
});

// The console and the browser tests reach the managers through `game`; players' pages do without.
if (import.meta.env.MODE !== 'release') {
  Object.assign(globalThis, await import('./dev/game'));
}

const opening = assets
  .open()
  .then((files) => {
    // One font serves all names.
    for (const name of Object.values(FontEnum)) {
      files.add(`${VexaPath.FONT}${name}.woff2`, textFont);
    }
  })
  .catch((error: Error) => console.error('The list of files is missing:', error.message));
await Promise.all([opening, screen.open(document.body)]);
await loadTheme();

assets.load('prefabs/scenes/Main', Prefab, (error, scene) => {
  if (error) {
    throw error;
  }
  screen.enterScene(scene.instantiate());
});
