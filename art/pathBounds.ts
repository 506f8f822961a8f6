/** The rectangle a path fills. */
export interface Bounds {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

type Point = readonly [number, number];

/** Measures the upright extent of an SVG path made of M L H V C Q A and Z, absolute or relative. */
export function pathBounds(path: string): Bounds {
  const bounds = { left: Infinity, top: Infinity, right: -Infinity, bottom: -Infinity };
  const include = ([x, y]: Point) => {
    bounds.left = Math.min(bounds.left, x);
    bounds.right = Math.max(bounds.right, x);
    bounds.top = Math.min(bounds.top, y);
    bounds.bottom = Math.max(bounds.bottom, y);
  };
  let at: Point = [0, 0];
  for (const [, letter, rest] of path.matchAll(/([a-zA-Z])([^a-zA-Z]*)/g)) {
    const numbers = [...rest!.matchAll(/-?(?:\d*\.\d+|\d+)/g)].map(Number);
    const kind = letter!.toUpperCase();
    const origin = () => (letter === kind ? ([0, 0] as const) : at);
    if (kind === 'H') at = [numbers.at(-1)! + origin()[0], at[1]];
    if (kind === 'V') at = [at[0], numbers.at(-1)! + origin()[1]];
    const size = { M: 2, L: 2, Q: 4, C: 6, A: 7 }[kind];
    for (let i = 0; size && i + size <= numbers.length; i += size) {
      const [x, y] = origin();
      const points = kind === 'A' ? numbers.slice(i + 5, i + 7) : numbers.slice(i, i + size);
      const curve: Point[] = [at];
      for (let p = 0; p < points.length; p += 2) curve.push([points[p]! + x, points[p + 1]! + y]);
      if (curve.length > 2) for (let t = 1; t < 8; t++) include(pointOn(curve, t / 8));
      at = curve.at(-1)!;
      include(at);
    }
    if (kind === 'H' || kind === 'V') include(at);
  }
  return bounds;
}

/** The point at a part of the way along a Bézier curve, by repeated halving of its hull. */
function pointOn(curve: Point[], t: number): Point {
  if (curve.length === 1) return curve[0]!;
  const hull = curve
    .slice(1)
    .map(
      ([x, y], i): Point => [
        curve[i]![0] + (x - curve[i]![0]) * t,
        curve[i]![1] + (y - curve[i]![1]) * t,
      ],
    );
  return pointOn(hull, t);
}
