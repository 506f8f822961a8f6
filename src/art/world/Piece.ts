import type { Bounds } from '../pathBounds';
import { ground } from './Space';
import type { Season } from './seasons';

/** Something that stands on the ground, painted round its foot at 0, 0. */
export interface Piece {
  /** How far it reaches from its foot; left and top are below 0. */
  readonly box: Bounds;
  paint(pen: CanvasRenderingContext2D, season: Season): void;
}

/** A piece at its place on the sheet. */
export interface Placed {
  piece: Piece;
  x: number;
  y: number;
}

export const box = (left: number, top: number, right: number, bottom: number): Bounds => ({
  left,
  top,
  right,
  bottom,
});

/** Puts a piece on the ground: x runs to the lower right, y to the lower left. */
export function put(piece: Piece, x: number, y: number): Placed {
  const [across, down] = ground.at([x, y]);
  return { piece, x: across, y: down };
}

/** The same piece in another size; below 0 it is mirrored. */
export function scaled(piece: Piece, scale: number): Piece {
  const { left, top, right, bottom } = piece.box;
  const size = Math.abs(scale);
  const sides = [left * scale, right * scale];
  return {
    box: box(Math.min(...sides), top * size, Math.max(...sides), bottom * size),
    paint(pen, season) {
      pen.scale(scale, size);
      piece.paint(pen, season);
    },
  };
}

/** Pieces that belong together, the far ones painted first. */
export function group(placed: readonly Placed[]): Piece {
  const edges = placed.map(reach);
  return {
    box: box(
      Math.min(...edges.map(({ left }) => left)),
      Math.min(...edges.map(({ top }) => top)),
      Math.max(...edges.map(({ right }) => right)),
      Math.max(...edges.map(({ bottom }) => bottom)),
    ),
    paint: (pen, season) => paintPlaced(pen, placed, season),
  };
}

function reach({ piece: { box: edges }, x, y }: Placed): Bounds {
  return box(x + edges.left, y + edges.top, x + edges.right, y + edges.bottom);
}

export const meets = (one: Bounds, other: Bounds) =>
  one.left < other.right &&
  one.right > other.left &&
  one.top < other.bottom &&
  one.bottom > other.top;

/** Paints the far pieces first, and none that lies outside the view. */
export function paintPlaced(
  pen: CanvasRenderingContext2D,
  placed: readonly Placed[],
  season: Season,
  view?: Bounds,
): void {
  const seen = view ? placed.filter((one) => meets(reach(one), view)) : placed;
  for (const { piece, x, y } of seen.toSorted((one, other) => one.y - other.y)) {
    pen.save();
    pen.translate(x, y);
    piece.paint(pen, season);
    pen.restore();
  }
}
