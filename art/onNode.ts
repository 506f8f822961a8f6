// Lets the painters run outside a browser: in tests and in scripts that render pictures to files.
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { createCanvas, DOMMatrix, GlobalFonts, Path2D } from '@napi-rs/canvas';
import { listAssetFiles } from '@/engine/assets/vitePlugin';
import type { Drawing } from './Drawing';

Object.assign(globalThis, { DOMMatrix, Path2D });

const fetchAnything = globalThis.fetch;
/** The painters read the game's tables as on the page that paints. */
globalThis.fetch = async (...request) => {
  const path = String(request[0]);
  if (path === '/assets/files.json') return Response.json(listAssetFiles('assets'));
  return path.startsWith('/assets/')
    ? new Response(readFileSync(`.${path}`))
    : fetchAnything(...request);
};

const { resolve } = createRequire(import.meta.url);
const FONTS = {
  'Ma Shan Zheng':
    '@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2',
  'Noto Serif SC':
    '@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-700-normal.woff2',
};
for (const [family, file] of Object.entries(FONTS)) {
  GlobalFonts.register(readFileSync(resolve(file)), family);
}

/** A sheet of paper in memory; `png()` gives what was painted on it. */
export function sheet(width: number, height: number, scale = 1) {
  const canvas = createCanvas(width * scale, height * scale);
  const pen = canvas.getContext('2d') as unknown as CanvasRenderingContext2D;
  pen.scale(scale, scale);
  return { pen, png: () => canvas.toBuffer('image/png') };
}

/** Paints a drawing alone, as PNG. */
export function render(drawing: Drawing, scale = 1): Buffer {
  const { pen, png } = sheet(drawing.width, drawing.height, scale);
  drawing.paint(pen);
  return png();
}
