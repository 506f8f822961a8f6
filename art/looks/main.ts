/*
 * Opens the look named in the page's query, or lists links to all looks when the name is missing
 * or unknown. The painted folder, fonts, scenes and screen come before the look is loaded and
 * built.
 */
import brush from '@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2?url';
import serif from '@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-700-normal.woff2?url';
import { addFont, assets, instantiate, type PrefabElement, screen } from '@/engine';
import { loadScenes } from '../scenes';
import { PaintedFolder } from './PaintedFolder';
import { findLookPicture } from './pictures';

/** Every file of this folder that shows a screen, by its name. */
const LOOKS = import.meta.glob<PrefabElement>('./*.tsx', { import: 'default' });

/**
 * For ?jar this is jar, which finds ./jar.tsx in LOOKS.
 */
const name = decodeURIComponent(location.search.slice(1));
const load = LOOKS[`./${name}.tsx`];
if (load) {
  assets.folder = new PaintedFolder(findLookPicture);
  await Promise.all([
    addFont('Ma Shan Zheng', brush),
    addFont('Noto Serif SC', serif),
    loadScenes(),
    screen.open(document.body),
  ]);
  screen.root.addChild(instantiate(await load()));
  await assets.whenIdle();
  // Set only once the assets are idle, so the title tells that the picture is complete.
  document.title = name;
} else {
  for (const file of Object.keys(LOOKS)) {
    const link = document.createElement('a');
    link.textContent = file.slice(2, -4);
    link.href = `?${link.textContent}`;
    document.body.append(link, ' ');
  }
}
