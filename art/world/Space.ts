import { darker, mix } from '../ramp';

/** A place in space: x runs to the lower right, y to the lower left, z up. */
export type Spot = readonly [x: number, y: number, z?: number];
export type Point = readonly [x: number, y: number];

/** Colour of a side that the light from the upper left does not reach. */
export const shaded = (colour: string, part = 0.36) => mix(colour, '#1a1520', part);

/** Draws space on the sheet, two across for one down. Turned, x and y change places. */
export class Space {
  constructor(readonly turned = false) {}

  at([x, y, z = 0]: Spot): Point {
    return [this.turned ? y - x : x - y, (x + y) / 2 - z];
  }

  line(spots: readonly Spot[]): Path2D {
    const path = new Path2D();
    for (const spot of spots) path.lineTo(...this.at(spot));
    return path;
  }

  face(...spots: Spot[]): Path2D {
    const path = this.line(spots);
    path.closePath();
    return path;
  }

  /** A face that looks along y: the lower left one, or, turned, the lower right one. */
  front(colour: string): string {
    return this.turned ? shaded(colour) : colour;
  }

  /** A face that looks along x. */
  side(colour: string): string {
    return this.turned ? colour : shaded(colour);
  }
}

/** The ground's own space. */
export const ground = new Space();

export interface Block {
  x?: number;
  y?: number;
  z?: number;
  halfLength: number;
  halfDepth: number;
  height: number;
}

/** A plain box with a lit upper edge: terraces, plinths, walls. */
export function paintBlock(
  pen: CanvasRenderingContext2D,
  space: Space,
  { x = 0, y = 0, z = 0, halfLength: a, halfDepth: b, height }: Block,
  colour: string,
): void {
  const top = z + height;
  const corner = (dx: number, dy: number, at: number): Spot => [x + dx * a, y + dy * b, at];
  pen.fillStyle = mix(colour, '#fffaea', 0.42);
  pen.fill(
    space.face(corner(-1, -1, top), corner(1, -1, top), corner(1, 1, top), corner(-1, 1, top)),
  );
  pen.fillStyle = space.front(colour);
  pen.fill(space.face(corner(-1, 1, z), corner(1, 1, z), corner(1, 1, top), corner(-1, 1, top)));
  pen.fillStyle = space.side(colour);
  pen.fill(space.face(corner(1, 1, z), corner(1, -1, z), corner(1, -1, top), corner(1, 1, top)));
  pen.lineWidth = 1.2;
  pen.strokeStyle = '#f0e6cc';
  pen.stroke(
    space.line([corner(-1, 1, top - 0.6), corner(1, 1, top - 0.6), corner(1, -1, top - 0.6)]),
  );
  if (height > 9) {
    pen.lineWidth = 0.8;
    pen.strokeStyle = darker(colour, 0.45);
    const middle = z + height / 2;
    pen.stroke(space.line([corner(-1, 1, middle), corner(1, 1, middle), corner(1, -1, middle)]));
  }
}
