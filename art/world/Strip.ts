import type { Bounds } from '../pathBounds';
import { ground, type Spot } from './Space';

/** A straight stretch of ground: along y when it lies at an `x`, along x when it lies at a `y`. */
export interface Stretch {
  x?: number;
  y?: number;
  from: number;
  to: number;
  /** Half of the width. */
  half: number;
}

/** Stretch of land, which converts distances along and across it into places. */
export class Strip {
  constructor(readonly stretch: Stretch) {}

  get half(): number {
    return this.stretch.half;
  }

  /** Whether it runs along y. */
  get turned(): boolean {
    return this.stretch.x !== undefined;
  }

  spot(along: number, across: number, z = 0): Spot {
    const { x, y } = this.stretch;
    return x === undefined ? [along, y! + across, z] : [x + across, along, z];
  }

  /** A line from end to end. */
  line(across: number, z = 0): Path2D {
    const { from, to } = this.stretch;
    return ground.line([this.spot(from, across, z), this.spot(to, across, z)]);
  }

  /** The face between two such lines. */
  band(across: number, toAcross: number, z = 0, toZ = z): Path2D {
    const { from, to } = this.stretch;
    return ground.face(
      this.spot(from, across, z),
      this.spot(to, across, z),
      this.spot(to, toAcross, toZ),
      this.spot(from, toAcross, toZ),
    );
  }

  /** The whole multiples of a step on the way. */
  marks(step: number): number[] {
    const { from, to } = this.stretch;
    const marks: number[] = [];
    for (let mark = Math.ceil(from / step) * step; mark < to; mark += step) marks.push(mark);
    return marks;
  }

  /** Visible part of the strip; undefined if there is none. */
  within({ left, top, right, bottom }: Bounds): Strip | undefined {
    const { x, y, from, to, half } = this.stretch;
    const margin = half + 50;
    const [first, last] = x === undefined ? [y! + left, y! + right] : [x - right, x - left];
    const at = (x ?? y)!;
    const seen = {
      ...this.stretch,
      from: Math.max(from, first - margin, 2 * (top - margin) - at),
      to: Math.min(to, last + margin, 2 * (bottom + margin) - at),
    };
    return seen.from < seen.to ? new Strip(seen) : undefined;
  }
}
