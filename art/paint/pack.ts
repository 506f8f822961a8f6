/** The longest edge that every graphics card takes. */
const PAGE = 2048;
/** Neighbours lie so far apart that none shines into the other, also where the page is shown smaller. */
const GAP = 4;

export interface Spot {
  page: number;
  x: number;
  y: number;
}

/** Lays boxes in rows onto as many pages as they need; gives their places in the same order. */
export function pack(boxes: readonly { w: number; h: number }[]): Spot[] {
  const spots: Spot[] = [];
  const area = boxes.reduce((sum, { w, h }) => sum + (w + GAP) * (h + GAP), 0);
  const widest = Math.max(...boxes.map(({ w }) => w + GAP));
  const across = Math.min(PAGE, Math.max(widest, Math.ceil(Math.sqrt(area * 1.1))));
  let [page, x, y, row] = [0, 0, 0, 0];
  const tallestFirst = [...boxes.keys()].sort((a, b) => boxes[b]!.h - boxes[a]!.h || a - b);
  for (const index of tallestFirst) {
    const { w, h } = boxes[index]!;
    if (x + w > across) {
      [x, y, row] = [0, y + row, 0];
    }
    if (y + h > PAGE) {
      [page, x, y, row] = [page + 1, 0, 0, 0];
    }
    spots[index] = { page, x, y };
    x += w + GAP;
    row = Math.max(row, h + GAP);
  }
  return spots;
}
