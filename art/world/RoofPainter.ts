/*
 * Turns the geometry of a roof into fills and strokes on a canvas. Roof gives places in space,
 * Space projects them onto the sheet, and the look supplies tile colours, ridge colours and snow.
 * Painting runs from the underside over the slopes and the gable to the hips and the ridge or
 * finial, so that later steps cover the seams of earlier ones. The order therefore matters, and
 * pen settings made in one step last into the next until `paint` restores the pen.
 */
import { line } from '../brush';
import { faint, mix } from '../ramp';
import { type Roof, type Slope, steps } from './Roof';
import { type Point, type Space, type Spot, shaded } from './Space';

export interface Tiles {
  body: string;
  light: string;
  dark: string;
}

const tiles = (body: string, light: string, dark: string): Tiles => ({ body, light, dark });

/**
 * The keys are also the values allowed for `tiles` in a HousePlan, and House takes `gold` by name
 * for gilded ridges.
 */
export const TILES = {
  slate: tiles('#4d5a5f', '#7f9094', '#2b3439'),
  teal: tiles('#2f6a63', '#63a394', '#17403f'),
  azure: tiles('#35607a', '#6f9db3', '#1b384c'),
  gold: tiles('#b98a3a', '#f0cd7c', '#744c1a'),
  red: tiles('#8f3a2a', '#c8694e', '#551d16'),
  thatch: tiles('#a78850', '#d6bd84', '#6a4f2a'),
} as const;

export interface RoofLook {
  tiles: Tiles;
  /** Colours of the ridges when they are not those of the tiles. */
  ridges?: Tiles;
  snow?: boolean;
}

const UNDER_EAVES = '#2c1712';
const SNOW = '#eef3f2';
/** Distance of the rows of tiles along the eaves. */
const ROW = 5.5;
/** The beast at the end of a ridge, which it looks along. */
const ORNAMENT =
  'M-3.6 1.4L-2.8-4.4C-3.4-7-4.6-8.4-4.6-10.6C-4.4-13.6.4-13.8.9-10.9L1.7-7.2L4 1.4Z';
/**
 * The circle's arc ends 0.1 away from its start, because an SVG arc with identical end points is
 * left out altogether.
 */
const FINIAL = 'M-5 1C-5-5 5-5 5 1ZM-3.4-6.5A3.4 3.4 0 1 1-3.4-6.4Z';

/** Paints one roof from its eaves up to its ridges. */
export class RoofPainter {
  private readonly _ridges: Tiles;

  constructor(
    private readonly _pen: CanvasRenderingContext2D,
    private readonly _space: Space,
    private readonly _roof: Roof,
    private readonly _look: RoofLook,
  ) {
    this._ridges = _look.ridges ?? _look.tiles;
  }

  paint(): void {
    const { _pen: pen, _roof: roof } = this;
    pen.save();
    pen.lineJoin = 'round';
    this._paintEaves();
    // A gable roof has `ends` 0 and so no end slope; a hall, with 0.48, gets both this slope and
    // the upright gable above it.
    if (roof.ends > 0) this._paintSlope('side');
    this._paintSlope('front');
    if (roof.ends < 1) this._paintGable();
    this._paintHips();
    // A skirt stops below 1, where the walls of the next storey begin. With a half depth of 42, an
    // overhang of 15 and a step back of 0.62, House passes 1 - 26.04 / 57, about 0.54.
    if (roof.top === 1) this._paintTop();
    pen.restore();
  }

  /** The dark underside, which shows below the edge. */
  private _paintEaves(): void {
    const edge = this._edge('front');
    // The front edge ends at the near corner. The side edge is reversed to start there too, so the
    // line turns the corner without a jump.
    if (this._roof.ends > 0) edge.push(...this._edge('side').reverse());
    this._pen.translate(0, 1.4);
    line(this._pen, this._space.line(edge), 5.5, UNDER_EAVES);
    this._pen.translate(0, -1.4);
  }

  private _edge(slope: Slope): Spot[] {
    // Two places would not do, since the eaves curve up towards the corners with the fourth power
    // of `along`.
    return steps(-1, 1, 16).map((along) => this._roof.spot(slope, along, 0));
  }

  private _paintSlope(slope: Slope): void {
    const { _pen: pen, _space: space, _roof: roof } = this;
    const { tiles, snow } = this._look;
    // The face towards the lower left is lit: the front slope normally, the side slope when
    // turned. So one of the two is lit and the other shaded.
    const isLit = (slope === 'front') !== space.turned;
    const tone = (colour: string) => (isLit ? colour : shaded(colour, 0.2));
    const top = slope === 'side' ? Math.min(roof.ends, roof.top) : roof.top;
    const rim = (along: number) => steps(0, top, 8).map((up) => roof.spot(slope, along, up));
    const face = space.face(...this._edge(slope), ...rim(1), ...rim(-1).reverse());

    const light = this._acrossRows(slope, top);
    light.addColorStop(0, tone(mix(tiles.body, tiles.dark, 0.45)));
    light.addColorStop(0.45, tone(tiles.body));
    light.addColorStop(1, tone(mix(tiles.body, tiles.light, 0.3)));
    pen.fillStyle = light;
    pen.fill(face);

    const { halfLength, halfDepth } = roof.plan;
    const length = slope === 'front' ? halfLength : halfDepth;
    // A half length of 50 gives 100 / 5.5, rounded to 18, so rows 1 to 17 lie from -0.89 to 0.89.
    // The outermost edges are left to the hips.
    const count = Math.round((2 * length) / ROW);
    const [gaps, shine] = [new Path2D(), new Path2D()];
    for (let row = 1; row < count; row++) {
      const along = (2 * row) / count - 1;
      gaps.addPath(space.line(roof.row(slope, along)));
      // `along` is a share of the half length, so the division puts the shine 1.7 units beside its
      // gap at the eaves, whatever the size of the roof.
      shine.addPath(space.line(roof.row(slope, along + 1.7 / length)));
    }
    line(this._pen, gaps, 1.1, faint(tone(tiles.dark), 0.72));
    line(this._pen, shine, 0.9, faint(tone(tiles.light), 0.3));
    if (snow) {
      // The snow is translucent and thins towards the eaves. It follows the rows, which show
      // through it, and precedes the tile ends, which stay uncovered.
      const cover = this._acrossRows(slope, top);
      cover.addColorStop(0, faint(tone(SNOW), 0.92));
      cover.addColorStop(0.5, faint(tone(SNOW), 0.72));
      cover.addColorStop(1, faint(tone(SNOW), 0.16));
      pen.fillStyle = cover;
      pen.fill(face);
    }

    const ends = steps(-0.985, 0.985, 16).map((along) => roof.spot(slope, along, 0.035));
    pen.setLineDash([2.2, 1.9]);
    line(this._pen, space.line(ends), 2.2, tone(mix(tiles.light, '#ffffff', 0.55)));
    // Without this the gable's foot, the hips and the ridge would be dashed as well.
    pen.setLineDash([]);
  }

  /** A gradient from the top down to the eaves, its bands parallel to them. */
  private _acrossRows(slope: Slope, top: number): CanvasGradient {
    const at = (along: number, up: number) => this._space.at(this._roof.spot(slope, along, up));
    // Both places have the same lift, so the line between them has the direction of the eaves, and
    // its normal becomes that of the gradient.
    const [[left, leftY], [right, rightY]] = [at(-0.6, 0), at(0.6, 0)];
    const length = Math.hypot(right - left, rightY - leftY);
    const [acrossX, acrossY] = [(leftY - rightY) / length, (right - left) / length];
    const [[x, y], [eavesX, eavesY]] = [at(0, top), at(0, 0)];
    // Only the part of the way along the normal counts: a way of (-40, 56) down an unturned front
    // slope gives 17.9 + 50.1 = 68. On slopes where `left` lies to the right, normal and depth
    // both change sign, so the gradient still ends at the eaves.
    const depth = (eavesX - x) * acrossX + (eavesY - y) * acrossY;
    return this._pen.createLinearGradient(x, y, x + acrossX * depth, y + acrossY * depth);
  }

  /** The upright triangle under the ridge's end, with its boss. */
  private _paintGable(): void {
    const { _pen: pen, _space: space, _roof: roof } = this;
    const { tiles } = this._look;
    const rim = (along: number) => steps(roof.ends, 1, 8).map((up) => roof.spot('side', along, up));
    pen.fillStyle = space.turned ? '#9a4331' : '#6b2a1e';
    pen.fill(space.face(...rim(1), ...rim(-1).reverse()));
    const foot = [roof.spot('side', 1, roof.ends), roof.spot('side', -1, roof.ends)];
    line(this._pen, space.line(foot), 1.6, mix(tiles.light, tiles.body, 0.2));
    const middle = roof.ends + (1 - roof.ends) * 0.48;
    const [x, y] = space.at([roof.ridge, 0, roof.spot('side', 0, middle)[2]]);
    pen.fillStyle = '#e2b45e';
    pen.beginPath();
    pen.arc(x, y, Math.min(4.5, 1.6 + roof.plan.rise * 0.05), 0, Math.PI * 2);
    pen.fill();
  }

  /** The ridges that run down to the corners and curl up beyond them. */
  private _paintHips(): void {
    const { _space: space, _roof: roof } = this;
    // The near corner and its two neighbours; the fourth is hidden behind the roof. On a hall the
    // path of the side follows the end slope first and then the rim of the gable.
    const corners = [
      ['side', -1],
      ['front', -1],
      ['front', 1],
    ] as const;
    for (const [slope, along] of corners) {
      const spots = steps(0, roof.top, 10).map((up) => roof.spot(slope, along, up));
      // The horn goes first so that the stroke starts outside the roof. At the near corner it
      // moves 4 down with the ground and 6.5 up, ending 2.5 higher on the sheet.
      if (roof.ends > 0) spots.unshift(horn(spots[0]!));
      this._paintRidge(space.line(spots), 2.7);
    }
  }

  private _paintTop(): void {
    const { _space: space, _roof: roof } = this;
    if (roof.plan.form === 'peak') {
      this._paintFinial(space.at(roof.spot('front', 0, 1)));
      return;
    }
    const ends = [roof.spot('front', -1, 1), roof.spot('front', 1, 1)] as const;
    this._paintRidge(space.line(ends), 4);
    // `along` -1 is the left end of the ridge on the sheet, but the right end when turned.
    // Swapping the sign keeps the two ornaments mirrored.
    const lean = space.turned ? -1 : 1;
    this._paintOrnament(space.at(ends[0]), lean);
    this._paintOrnament(space.at(ends[1]), -lean);
  }

  private _paintRidge(path: Path2D, width: number): void {
    const { body, light } = this._ridges;
    const { snow } = this._look;
    this._pen.lineCap = 'round';
    // Three strokes on one path, each narrower than the last, leave a contour and a shine: a width
    // of 2.7 is painted as 4.5, 2.7 and about 0.9.
    line(this._pen, path, width + 1.8, this._contour);
    line(this._pen, path, width, snow ? SNOW : mix(body, light, 0.62));
    line(this._pen, path, width * 0.34, snow ? '#ffffff' : mix(light, '#ffffff', 0.35));
    this._pen.lineCap = 'butt';
  }

  private _paintOrnament([x, y]: Point, lean: number): void {
    const { _pen: pen } = this;
    const shape = new Path2D(ORNAMENT);
    pen.save();
    pen.translate(x, y);
    pen.scale(lean, 1);
    line(this._pen, shape, 2, this._contour);
    pen.fillStyle = mix(this._ridges.body, this._ridges.light, 0.5);
    pen.fill(shape);
    pen.restore();
  }

  /** The golden point on a roof without ridge. */
  private _paintFinial([x, y]: Point): void {
    const { _pen: pen } = this;
    const [shape, spire] = [new Path2D(FINIAL), new Path2D('M0-9V-17')];
    pen.save();
    pen.translate(x, y);
    // Both dark outlines come before any gold, so no contour cuts through the joint of spire and
    // ball.
    line(this._pen, spire, 3.6, '#4a2c12');
    line(this._pen, shape, 2, '#4a2c12');
    line(this._pen, spire, 1.8, '#e0ae55');
    pen.fillStyle = '#e0ae55';
    pen.fill(shape);
    pen.restore();
  }

  private get _contour(): string {
    return mix(this._ridges.dark, '#22130f', 0.3);
  }
}

/** End of a hip beyond the corner of the roof. */
const horn = ([x, y, z = 0]: Spot): Spot => [x + 4 * Math.sign(x), y + 4 * Math.sign(y), z + 6.5];
