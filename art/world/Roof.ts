import type { Spot } from './Space';

/** Measures of each kind of roof. */
const FORMS = {
  hall: { ends: 0.48, bend: 1.35, lift: 7, shorter: 0.43, parallel: true },
  hip: { ends: 1, bend: 1.4, lift: 7, shorter: 0.85, parallel: true },
  gable: { ends: 0, bend: 1.25, lift: 2, shorter: 0, parallel: true },
  peak: { ends: 1, bend: 1.7, lift: 7, shorter: 1, parallel: false },
  /** Roof round the walls of the storey above. */
  skirt: { ends: 1, bend: 1.2, lift: 7, shorter: 1, parallel: false },
} as const;
export type RoofForm = keyof typeof FORMS;

/** The slope that looks along y, or the one that looks along x. */
export type Slope = 'front' | 'side';

export interface RoofPlan {
  form: RoofForm;
  halfLength: number;
  halfDepth: number;
  /** Height of the eaves. */
  eaves: number;
  rise: number;
  /** Height up to which the roof is visible; 1 is the ridge. */
  top?: number;
}

/** The curved surface of a roof; `up` runs from 0 at the eaves to 1 at the ridge, `along` from -1 to 1. */
export class Roof {
  readonly top: number;
  /** Height of the end slopes; above them stand upright gables. */
  readonly ends: number;
  /** Half of the ridge's length. */
  readonly ridge: number;
  private readonly _form;

  constructor(readonly plan: RoofPlan) {
    this._form = FORMS[plan.form];
    this.top = plan.top ?? 1;
    this.ends = this._form.ends;
    this.ridge = plan.halfLength - this._form.shorter * plan.halfDepth;
  }

  /** A place on a slope; on the side above `ends` it lies on the rim of the gable. */
  spot(slope: Slope, along: number, up: number): Spot {
    const [reach, depth] = [this._reach(up), this.plan.halfDepth * (1 - up)];
    const height = this._height(along, up);
    return slope === 'front' ? [along * reach, depth, height] : [reach, along * depth, height];
  }

  /** A row of tiles, from where it begins at the eaves to the top or to the ridge that cuts it. */
  row(slope: Slope, along: number): Spot[] {
    const top = slope === 'side' ? Math.min(this.ends, this.top) : this.top;
    return steps(0, top, 6).map((up) => this.spot(slope, this._straight(slope, along, up), up));
  }

  private _straight(slope: Slope, along: number, up: number): number {
    if (!this._form.parallel) return along;
    const narrowed = slope === 'front' ? this._reach(up) / this.plan.halfLength : 1 - up;
    return narrowed > 0 ? Math.max(-1, Math.min(1, along / narrowed)) : 0;
  }

  private _reach(up: number): number {
    const { halfLength } = this.plan;
    if (up >= this.ends) return this.ridge;
    return halfLength + ((this.ridge - halfLength) * up) / this.ends;
  }

  private _height(along: number, up: number): number {
    const { bend, lift } = this._form;
    const { eaves, rise } = this.plan;
    return eaves + rise * up ** bend + lift * along ** 4 * (1 - up) ** 2;
  }
}

/** Numbers from one to another, both included. */
export function steps(from: number, to: number, count: number): number[] {
  return Array.from({ length: count + 1 }, (_, index) => from + ((to - from) * index) / count);
}
