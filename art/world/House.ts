import { paintWalls } from './paintWalls';
import { Roof, type RoofForm, type RoofPlan } from './Roof';
import { type RoofLook, RoofPainter, TILES } from './RoofPainter';
import { paintBlock, Space, type Spot } from './Space';

export interface HousePlan {
  form: Exclude<RoofForm, 'skirt'>;
  /** Half of the length of the walls along the ridge, and half of their depth. */
  halfLength: number;
  halfDepth: number;
  walls: number;
  rise: number;
  overhang: number;
  terrace: number;
  storeys: number;
  tiles: keyof typeof TILES;
  goldRidges?: boolean;
  /** Ridge from the lower left to the upper right in place of from the upper left to the lower right. */
  turned?: boolean;
}

/** Scale of each storey's walls compared to those of the storey below. */
const STEP_BACK = { tower: 0.86, house: 0.62 };
const TERRACE_EDGE = 7;
const TERRACE = '#c9bd9f';

/** A building of wood and tiles on its terrace, painted round the middle of its ground. */
export class House {
  readonly space: Space;
  /** Height of the highest point. */
  readonly height: number;
  private readonly _parts: ((pen: CanvasRenderingContext2D, look: RoofLook) => void)[] = [];

  constructor(readonly plan: HousePlan) {
    this.space = new Space(plan.turned);
    this.height = this._build();
  }

  /** Half of the width that the picture needs, including the ends of the roof. */
  get halfWidth(): number {
    const { halfLength, halfDepth, overhang } = this.plan;
    return halfLength + halfDepth + 2 * overhang + 12;
  }

  /** Distance by which the picture reaches below the middle of the ground. */
  get depth(): number {
    const { halfLength, halfDepth, terrace } = this.plan;
    return (halfLength + halfDepth) / 2 + TERRACE_EDGE + (terrace > 8 ? 14 : 8);
  }

  paint(pen: CanvasRenderingContext2D, snow = false): void {
    const { tiles, goldRidges } = this.plan;
    const look = { tiles: TILES[tiles], ridges: goldRidges ? TILES.gold : undefined, snow };
    for (const part of this._parts) part(pen, look);
  }

  /** Piles up terrace, walls and roofs; gives the height reached. */
  private _build(): number {
    const { plan, space } = this;
    const { storeys, form, rise, overhang, terrace } = plan;
    if (terrace > 0) this._parts.push((pen) => paintTerrace(pen, space, plan));
    let [a, b, height] = [plan.halfLength, plan.halfDepth, plan.walls];
    let floor = terrace;
    for (let storey = 1; ; storey++) {
      const walls = { halfLength: a, halfDepth: b, floor, height, door: storey === 1 };
      this._parts.push((pen) => paintWalls(pen, space, walls));
      const eaves = floor + height - 2;
      const size = { halfLength: a + overhang, halfDepth: b + overhang, eaves };
      if (storey === storeys) {
        const { ridge } = this._cover({ ...size, form, rise });
        return eaves + rise + ridge / 2 + (form === 'peak' ? 20 : 14);
      }
      const inner = b * (form === 'peak' ? STEP_BACK.tower : STEP_BACK.house);
      const top = 1 - inner / size.halfDepth;
      const skirt = this._cover({ ...size, form: 'skirt', rise: rise * 0.62, top });
      floor = skirt.spot('front', 0, top)[2]!;
      a -= b - inner;
      b = inner;
      height *= 0.82;
    }
  }

  private _cover(plan: RoofPlan): Roof {
    const roof = new Roof(plan);
    this._parts.push((pen, look) => new RoofPainter(pen, this.space, roof, look).paint());
    return roof;
  }
}

/** The stone base with steps before the door. */
function paintTerrace(pen: CanvasRenderingContext2D, space: Space, plan: HousePlan): void {
  const { terrace: height } = plan;
  const halfLength = plan.halfLength + TERRACE_EDGE;
  const halfDepth = plan.halfDepth + TERRACE_EDGE;
  paintBlock(pen, space, { halfLength, halfDepth, height }, TERRACE);
  const count = Math.max(1, Math.round(height / 3.4));
  const tread = 4.2;
  for (let step = 0; step < count; step++) {
    const z = height * (1 - (step + 1) / (count + 1));
    const y = halfDepth + step * tread;
    const at = (x: number, out: number, up: number): Spot => [x, y + out, up];
    const drop = z - height / (count + 1);
    pen.fillStyle = '#f0e7d0';
    pen.fill(space.face(at(-11, 0, z), at(11, 0, z), at(11, tread, z), at(-11, tread, z)));
    pen.fillStyle = space.front('#b3a688');
    pen.fill(
      space.face(at(-11, tread, z), at(11, tread, z), at(11, tread, drop), at(-11, tread, drop)),
    );
    pen.fillStyle = space.side('#b3a688');
    pen.fill(space.face(at(11, 0, z), at(11, tread, z), at(11, tread, 0), at(11, 0, 0)));
  }
}
