// Runs in the browser that `npm run paint` opens. With a path behind "?" it only shows the pictures
// below it.
import brush from '@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2?url';
import serif from '@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-700-normal.woff2?url';
import { albumPaths } from './albums';
import { isAlike } from './encode';
import { paintAlbum } from './paintAlbum';
import { showAlbums } from './showAlbums';

declare global {
  interface Window {
    painter: { albumPaths: readonly string[]; paint: (album: string) => Promise<Painted[]> };
  }
}

/** A file whose content has changed, in base 64. */
export interface Painted {
  path: string;
  content: string;
}

async function paint(album: string): Promise<Painted[]> {
  const changed: Painted[] = [];
  for (const [path, after] of await paintAlbum(album)) {
    // The server answers with its start page for a missing file.
    const before = await fetch(`/assets/${path}`, { cache: 'no-store' });
    if (!(await isAlike(await before.blob(), after))) {
      changed.push({ path, content: await toBase64(after) });
    }
  }
  return changed;
}

async function toBase64(blob: Blob): Promise<string> {
  const bytes = new Uint8Array(await blob.arrayBuffer());
  let text = '';
  for (let start = 0; start < bytes.length; start += 32_768) {
    text += String.fromCharCode(...bytes.subarray(start, start + 32_768));
  }
  return btoa(text);
}

async function loadFont(family: string, address: string): Promise<void> {
  document.fonts.add(await new FontFace(family, `url("${address}")`, { weight: '100 900' }).load());
}

await Promise.all([loadFont('Ma Shan Zheng', brush), loadFont('Noto Serif SC', serif)]);
window.painter = { albumPaths, paint };
if (location.search) {
  showAlbums(decodeURIComponent(location.search.slice(1)));
}
