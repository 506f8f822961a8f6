import type { Drawing } from '../Drawing';
import { type AlbumKind, densityOf } from './densityOf';
import { paintSheet, type Sheet } from './paintSheet';

/**
 * Edge length of a page. Small pages reach the graphics card without a pause, and contain few
 * unused pictures.
 */
const PAGE = 1280;
/** Neighbours lie so far apart that none shines into the other, also where the page is shown smaller. */
const GAP = 4;
/** Heights that differ less share a row. */
const ROW_STEP = 64;

export interface Place {
  /** Counted from 0. */
  page: number;
  x: number;
  y: number;
  sheet: Sheet;
}

/** Lays pictures onto common pages, those that are alike only once; gives the pages and every picture's place. */
export function paintPages(
  drawings: ReadonlyMap<string, Drawing>,
  kind: AlbumKind,
  edge = PAGE,
): { pages: HTMLCanvasElement[]; places: Map<string, Place> } {
  const byPrint = new Map<string, Place>();
  const places = new Map<string, Place>();
  for (const [name, drawing] of drawings) {
    const sheet = paintSheet(drawing, densityOf(drawing, kind));
    const place = byPrint.get(sheet.print) ?? { page: 0, x: 0, y: 0, sheet };
    byPrint.set(sheet.print, place);
    places.set(name, place);
  }
  const pages = arrange([...byPrint.values()], edge).map(paintPage);
  return { pages, places };
}

/**
 * Gives each sheet its place, in rows from the tallest to the lowest, and returns the sheets of
 * each page.
 */
function arrange(places: readonly Place[], edge: number): Place[][] {
  const area = places.reduce((sum, { sheet: { box } }) => sum + (box.w + GAP) * (box.h + GAP), 0);
  const widest = Math.max(0, ...places.map(({ sheet }) => sheet.box.w));
  const across = Math.min(edge, Math.max(widest, Math.ceil(Math.sqrt(area * 1.1))));
  const pages: Place[][] = [];
  let [x, y, rowHeight] = [0, edge, 0];
  const step = ({ sheet }: Place) => Math.ceil(sheet.box.h / ROW_STEP);
  // Drawings of similar height keep their order, as neighbours in a list are mostly shown together.
  for (const place of [...places].sort((a, b) => step(b) - step(a))) {
    const { w, h } = place.sheet.box;
    if (x + w > across) {
      [x, y, rowHeight] = [0, y + rowHeight, 0];
    }
    if (y + h > edge) {
      pages.push([]);
      [x, y, rowHeight] = [0, 0, 0];
    }
    Object.assign(place, { page: pages.length - 1, x, y });
    pages.at(-1)!.push(place);
    x += w + GAP;
    rowHeight = Math.max(rowHeight, h + GAP);
  }
  return pages;
}

function paintPage(places: readonly Place[]): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(...places.map(({ x, sheet }) => x + sheet.box.w));
  canvas.height = Math.max(...places.map(({ y, sheet }) => y + sheet.box.h));
  const pen = canvas.getContext('2d')!;
  for (const { x, y, sheet } of places) {
    const { canvas: painted, box } = sheet;
    pen.drawImage(painted, box.x, box.y, box.w, box.h, x, y, box.w, box.h);
  }
  return canvas;
}
