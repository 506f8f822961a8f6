/*
 * Turns an album into the files to be stored, still in memory. Each drawing goes one of three
 * ways: a twin of a picture in the `like` album is only referred to, a scene gets a file of its
 * own, and the rest share pages. The layout then describes them all in the album's order,
 * whichever way they went, and the notes follow as JSON.
 */
import type { Drawing } from '../Drawing';
import { openAlbum } from './albums';
import { densityOf, isScene } from './densityOf';
import { encode } from './encode';
import { type Place, paintPages } from './paintPages';
import { paintSheet } from './paintSheet';

/** The layout measures in half pixels of the design, as its packed pictures mostly do. */
const SCALE = 2;

/** Paints an album; gives the content of its files by their paths. */
export async function paintAlbum(path: string): Promise<Map<string, Blob>> {
  const { drawings, edge, like, isClip, notes } = openAlbum(path);
  const kind = path === 'ui/kit' ? 'interface' : isClip ? 'clip' : 'picture';
  const files = new Map<string, Blob>();
  const shared = new Map<string, Drawing>();
  const twins = new Map<string, string>();
  for (const [name, drawing] of drawings) {
    // Twins are sorted out first, so that even a large picture is not stored twice.
    if (like && isAlike(drawing, like.drawings.get(name))) {
      twins.set(name, `${like.path}/${name}`);
    } else if (isClip || !isScene(drawing)) {
      shared.set(name, drawing);
    } else {
      const { canvas } = paintSheet(drawing, densityOf(drawing, kind));
      files.set(`${path}/${name}.webp`, await encode(canvas, 'scene'));
    }
  }
  const { pages, places } = paintPages(shared, kind, edge);
  // The first page has the plain name and the second ends in ".2", which main.ts relies on when it
  // removes spare pages. An album without shared pictures has no page, but still a layout.
  for (const [index, page] of pages.entries()) {
    const file = index ? `${path}.${index + 1}` : path;
    files.set(`${file}.webp`, await encode(page, kind));
  }
  const lines = [...drawings].map(([name, drawing]) =>
    frameLine(name, drawing, twins.get(name) ?? places.get(name)),
  );
  const layout = `{"frames": {\n${lines.join(',\n')}\n}, "meta": {"scale": ${SCALE}}}\n`;
  files.set(`${path}.atlas.json`, new Blob([layout]));
  for (const [file, content] of Object.entries(notes)) {
    files.set(file, new Blob([`${JSON.stringify(content, null, 2)}\n`]));
  }
  return files;
}

function isAlike(one: Drawing, other?: Drawing): boolean {
  // Both are painted at density 1, whatever they are stored with; the print contains the size, so
  // pictures of different sizes never match.
  return other !== undefined && paintSheet(one, 1).print === paintSheet(other, 1).print;
}

/**
 * A picture's line in the usual form of packing tools: its size, its border, and its place or the path of its twin
 * when it has no file.
 */
function frameLine(
  name: string,
  { width, height, slice }: Drawing,
  where?: Place | string,
): string {
  // A scene has neither twin nor place, so its line keeps only sizes and borders: `JSON.stringify`
  // leaves out what is undefined. `frame` stays in pixels of the page, while `inLayout` converts
  // to layout units: 100 pixels at density 1.25 become 100 * 2 / 1.25 = 160, rounded to tenths.
  const [like, place] = typeof where === 'string' ? [where] : [undefined, where];
  const [left, top, right, bottom] = slice?.map((inset) => inset * SCALE) ?? [];
  const { canvas, box, density = 1 } = place?.sheet ?? {};
  const isTrimmed = canvas && box && (box.w < canvas.width || box.h < canvas.height);
  const inLayout = (pixels: number) => Math.round((pixels * SCALE * 10) / density) / 10;
  return `${JSON.stringify(name)}: ${JSON.stringify({
    like,
    frame: place && box && { x: place.x, y: place.y, w: box.w, h: box.h },
    page: place?.page ? place.page + 1 : undefined,
    sourceSize: { w: width * SCALE, h: height * SCALE },
    spriteSourceSize: isTrimmed
      ? { x: inLayout(box.x), y: inLayout(box.y), w: inLayout(box.w), h: inLayout(box.h) }
      : undefined,
    borders: slice && { left, top, right, bottom },
  })}`;
}
