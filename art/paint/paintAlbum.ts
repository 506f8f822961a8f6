import type { Drawing } from '../Drawing';
import { openAlbum } from './albums';
import { encode } from './encode';
import { type Place, paintPages } from './paintPages';
import { paintSheet } from './paintSheet';

/** Pixels for one of the design. Whole screens are seen from afar, and what moves is never looked at closely. */
const SCALE = { picture: 2, scene: 1.5, clip: 1.5 } as const;
/** WebP qualities: the edges and flat colours of the interface would suffer from any loss. */
const QUALITY = { picture: 0.9, scene: 0.86, clip: 0.8, interface: 1 } as const;
/** From these edges on a picture has a file of its own, and counts as a scene. */
const SINGLE = 320;
const SCENE = 700;

/** Paints an album; gives the content of its files by their paths. */
export async function paintAlbum(path: string): Promise<Map<string, Blob>> {
  const { drawings, isClip, notes } = openAlbum(path);
  const files = new Map<string, Blob>();
  const shared = new Map<string, Drawing>();
  for (const [name, drawing] of drawings) {
    const edge = Math.max(drawing.width, drawing.height);
    if (isClip || edge < SINGLE) {
      shared.set(name, drawing);
    } else {
      const { canvas } = paintSheet(drawing, edge < SCENE ? SCALE.picture : SCALE.scene);
      files.set(`${path}/${name}.webp`, await encode(canvas, QUALITY.scene));
    }
  }
  const kind = isClip ? 'clip' : 'picture';
  const { pages, places } = paintPages(shared, SCALE[kind]);
  for (const [index, page] of pages.entries()) {
    const quality = QUALITY[path === 'ui/kit' ? 'interface' : kind];
    files.set(`${path}${index ? `.${index + 1}` : ''}.webp`, await encode(page, quality));
  }
  const lines = [...drawings].map(([name, drawing]) =>
    frameLine(name, drawing, SCALE[kind], places.get(name)),
  );
  const layout = `{"frames": {\n${lines.join(',\n')}\n}, "meta": {"scale": ${SCALE[kind]}}}\n`;
  files.set(`${path}.atlas.json`, new Blob([layout]));
  for (const [file, content] of Object.entries(notes)) {
    files.set(file, new Blob([`${JSON.stringify(content, null, 2)}\n`]));
  }
  return files;
}

/** A picture's line in the usual form of packing tools: its size, its border, and its place when it has no file. */
function frameLine(
  name: string,
  { width, height, slice }: Drawing,
  scale: number,
  place?: Place,
): string {
  const [left, top, right, bottom] = slice?.map((inset) => inset * scale) ?? [];
  const { canvas, box } = place?.sheet ?? {};
  const isTrimmed = canvas && box && (box.w < canvas.width || box.h < canvas.height);
  return `${JSON.stringify(name)}: ${JSON.stringify({
    frame: place && box && { x: place.x, y: place.y, w: box.w, h: box.h },
    page: place?.page ? place.page + 1 : undefined,
    sourceSize: { w: width * scale, h: height * scale },
    spriteSourceSize: isTrimmed ? box : undefined,
    borders: slice && { left, top, right, bottom },
  })}`;
}
