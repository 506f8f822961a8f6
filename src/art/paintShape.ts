/*
 * Paints named figures that are kept as lines of text. The text is cut into names and descriptions
 * on loading, but a figure is parsed into strokes only when first painted and is then kept.
 * Strokes are painted in the order of their text, so later ones lie on top. A fill may itself be a
 * repeating figure, in which case paintStroke and paintTile call each other.
 */
import { INK } from './palette';
import { type Bounds, pathBounds } from './pathBounds';
import { downwards, type Ramp, ramp } from './ramp';
import { SHAPES } from './shapes';

/** A colour, or a gradient that runs down over the painted shape. */
export type Fill = string | Ramp;
/** What the colour letters of a figure stand for. */
export type Colours = Readonly<Record<string, Fill>>;

export interface Placement {
  x?: number;
  y?: number;
  /** Below 0 the figure is mirrored left to right. */
  scale?: number;
  opacity?: number;
}

/**
 * Kind L is a line, B a line with a contour behind it, C a circle and F a filled path. For C and F
 * the width is that of the contour, and 0 means none.
 */
interface Stroke {
  kind: string;
  mirrored: boolean;
  colour: string;
  opacity: number;
  width: number;
  dashes: number[];
  path: Path2D;
  bounds: Bounds;
}

const USUAL_COLOURS: Colours = {
  K: INK,
  G: ramp('fff0b8 → e0ae55 45 % → 91602a'),
  M: ramp('fff0b8 → e0ae55 45 % → 91602a'),
  T: ramp('e8eeea → 9fb0b2 45 % → 56666c'),
  W: '#f3e9d2',
  X: '#b8382a',
  J: '#7cc0a4',
  Y: '#e2b45e',
};

/** After which distance, right and down, a tile repeats. */
const TILES: Readonly<Record<string, readonly [number, number]>> = {
  'tile.scale': [12, 10],
  'tile.cloud': [30, 26],
  grain: [260, 90],
};

const lines = new Map(
  SHAPES.trim()
    .split('\n')
    .map((line) => {
      const colon = line.indexOf(': ');
      return [line.slice(0, colon), line.slice(colon + 2)];
    }),
);
/**
 * Parsed strokes are shared by all later paintings, so they must not be changed; paintTile works
 * on a copy.
 */
const figures = new Map<string, Stroke[]>();

/** The names of all figures. */
export const shapeNames = [...lines.keys()];

/** Paints a figure with its own origin at the pen's, or where the placement says. */
export function paintShape(
  pen: CanvasRenderingContext2D,
  name: string,
  colours: Colours = {},
  { x = 0, y = 0, scale = 1, opacity = 1 }: Placement = {},
): void {
  pen.save();
  pen.translate(x, y);
  // Only the horizontal scale keeps its sign, so a negative one mirrors the figure without turning
  // it upside down.
  pen.scale(scale, Math.abs(scale));
  pen.lineJoin = 'round';
  const base = pen.globalAlpha * opacity;
  for (const stroke of figure(name)) {
    // Set afresh from the base for each stroke, so that opacities do not pile up: 0.8 on the pen,
    // 0.5 for the figure and 0.5 for the stroke give 0.2.
    pen.globalAlpha = base * stroke.opacity;
    paintStroke(pen, stroke, colours);
    if (!stroke.mirrored) continue;
    pen.save();
    // Maps x to 200 - x, so a stroke at 40 appears again at 160, mirrored about the middle of a
    // field 200 wide.
    pen.transform(-1, 0, 0, 1, 200, 0);
    paintStroke(pen, stroke, colours);
    pen.restore();
  }
  pen.restore();
}

/** Covers a rectangle with a repeating figure: "grain", "tile.scale" or "tile.cloud". */
export function paintTile(
  pen: CanvasRenderingContext2D,
  name: string,
  { left, top, right, bottom }: Bounds,
  colours: Colours = {},
): void {
  const [stepX, stepY] = TILES[name]!;
  for (const stroke of figure(name)) {
    const path = new Path2D();
    // Starts at a multiple of the step, not at the edge: with a step of 10 and top 23 the first
    // row is at 20. Neighbouring areas therefore show one continuous pattern, and callers who need
    // a sharp edge must clip.
    for (let y = Math.floor(top / stepY) * stepY; y < bottom; y += stepY) {
      for (let x = Math.floor(left / stepX) * stepX; x < right; x += stepX) {
        path.addPath(stroke.path, { a: 1, b: 0, c: 0, d: 1, e: x, f: y });
      }
    }
    pen.save();
    pen.globalAlpha *= stroke.opacity;
    paintStroke(pen, { ...stroke, path }, colours);
    pen.restore();
  }
}

function figure(name: string): Stroke[] {
  let strokes = figures.get(name);
  if (!strokes) {
    const line = lines.get(name);
    if (!line) throw new Error(`There is no figure "${name}"`);
    strokes = line.split(' ; ').map(parseStroke);
    figures.set(name, strokes);
  }
  return strokes;
}

function parseStroke(text: string): Stroke {
  // "2F R/0.5 1.5 M0 0H9" is a mirrored fill in colour R, half opaque, with a contour 1.5 wide;
  // "~4,3" before the path would add dashes. Text that does not fit throws here, at the figure's
  // first use.
  const [, twice, kind, colour, opacity, width, dashes, rest] =
    /^(2?)([FLBC]) ([^ /]+)(?:\/(\S+))? (\S+) (?:~(\S+) )?(.+)$/.exec(text)!;
  return {
    kind: kind!,
    mirrored: twice !== '',
    colour: colour!,
    opacity: Number(opacity ?? 1),
    width: Number(width),
    dashes: dashes ? dashes.split(',').map(Number) : [],
    ...(kind === 'C' ? circle(rest!) : { path: new Path2D(rest), bounds: pathBounds(rest!) }),
  };
}

function circle(text: string): { path: Path2D; bounds: Bounds } {
  const [x, y, radius] = text.split(' ').map(Number) as [number, number, number];
  const path = new Path2D();
  path.arc(x, y, radius, 0, Math.PI * 2);
  const bounds = { left: x - radius, top: y - radius, right: x + radius, bottom: y + radius };
  return { path, bounds };
}

function paintStroke(pen: CanvasRenderingContext2D, stroke: Stroke, colours: Colours): void {
  const { kind, colour, width, path } = stroke;
  const contour = colours['K'] ?? INK;
  if (kind === 'L' || kind === 'B') {
    pen.lineCap = stroke.dashes.length ? 'butt' : 'round';
    // Leaves 1.1 of contour on either side. It is drawn before the dashes are set and so stays
    // unbroken.
    if (kind === 'B') line(pen, path, width + 2.2, style(pen, contour, stroke.bounds));
    pen.setLineDash(stroke.dashes);
    line(pen, path, width, colourOf(pen, stroke, colours));
    // The next strokes of the figure use the same pen state and would otherwise be dashed too.
    pen.setLineDash([]);
    return;
  }
  const tile = `tile.${colour}`;
  if (tile in TILES) {
    pen.save();
    // Tiles are laid over the whole bounds, so the clip is what gives them the shape. A tile
    // figure must not use itself as its colour, or this would never end.
    pen.clip(path);
    paintTile(pen, tile, stroke.bounds, colours);
    pen.restore();
  } else {
    pen.fillStyle = colourOf(pen, stroke, colours);
    pen.fill(path);
  }
  if (width) line(pen, path, width, style(pen, contour, stroke.bounds));
}

function line(
  pen: CanvasRenderingContext2D,
  path: Path2D,
  width: number,
  colour: string | CanvasGradient,
): void {
  pen.lineWidth = width;
  pen.strokeStyle = colour;
  pen.stroke(path);
}

function colourOf(pen: CanvasRenderingContext2D, { colour, bounds }: Stroke, colours: Colours) {
  if (colour.startsWith('#')) return colour;
  // The caller's letters come before the usual ones; a letter in neither table throws.
  const fill = colours[colour] ?? USUAL_COLOURS[colour];
  if (!fill) throw new Error(`The colour "${colour}" of a figure is not set`);
  return style(pen, fill, bounds);
}

function style(pen: CanvasRenderingContext2D, fill: Fill, { top, bottom }: Bounds) {
  // A gradient runs from top to bottom of the stroke's own bounds, not of the whole figure.
  return typeof fill === 'string' ? fill : downwards(pen, fill, top, bottom);
}
