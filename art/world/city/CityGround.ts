/*
 * Paints the fixed scenery of the main city, from the sky and mountains over meadow, trails,
 * paving and river to the walls and whatever stands on the land. The order of the steps is the
 * order of depth, so a step moved forward would be covered by its neighbours. Long stretches are
 * strips cut to the view before painting, and other objects are tested against it. Positions come
 * from the plan and never from the view, so the scene stays put while the view moves.
 */
import { dice } from '../../dice';
import { SILK } from '../../palette';
import type { Bounds } from '../../pathBounds';
import { downwards, faint, outwards } from '../../ramp';
import { wallTower } from '../buildings';
import { paintMassif, paintMist, paintSun, tonesOf } from '../mountains';
import { meets, type Placed, paintPlaced, put } from '../Piece';
import { ground } from '../Space';
import { Strip } from '../Strip';
import { SEASON_LOOKS, type Season } from '../seasons';
import { bridge, paintCityWall, paintPaving, paintRiver, paintTrail, waterGate } from '../terrain';
import { cityDecor } from './decor';
import { BRIDGES, EDGE, MAP, PLOTS, RIVER, SITES, STREETS, TRAILS, WALLS } from './plan';

/**
 * Lower than the stone base of the wall towers, which is 56, so the towers stand 18 above the wall
 * before their halls begin.
 */
const WALL_HEIGHT = 38;
const LEFT_WALL = new Strip({ x: WALLS.x, from: WALLS.y, to: EDGE, half: 9 });
const RIGHT_WALL = new Strip({ y: WALLS.y, from: WALLS.x, to: EDGE, half: 9 });
const RIVER_BED = new Strip({ x: RIVER.x, from: WALLS.y, to: EDGE, half: RIVER.half });

/** Distance of the river from its middle line. */
const sway = (y: number) => 8 * Math.sin(y / 190);

/** Towers, gates and bridges. */
const WORKS: readonly Placed[] = [
  put(wallTower('corner'), WALLS.x, WALLS.y),
  put(wallTower('gate', true), WALLS.x, 235),
  put(wallTower('gate', true), WALLS.x, -130),
  put(wallTower('gate'), 60, WALLS.y),
  put(wallTower('gate'), 420, WALLS.y),
  put(waterGate(RIVER.half - 4), RIVER.x + sway(WALLS.y), WALLS.y),
  ...BRIDGES.map((y) => put(bridge(RIVER.half + 14, 24), RIVER.x + sway(y), y)),
];

/** The land, streets and walls of the main city, with whatever stands there for good. */
export class CityGround {
  private readonly _look;

  /** Paints only what the view shows; the origin is the middle of the map. */
  constructor(
    private readonly _pen: CanvasRenderingContext2D,
    private readonly _season: Season,
    private readonly _view: Bounds,
  ) {
    this._look = SEASON_LOOKS[_season];
  }

  paint(): void {
    const { _pen: pen, _season: season, _view: view } = this;
    this._paintDistance();
    this._paintMeadow();
    for (const trail of TRAILS) {
      // The plan counts y of the trails the other way up from what `paintTrail` is given: (100,
      // 50) becomes (100, -50).
      const points = trail.map(([x, y]) => [x, -y] as const);
      paintTrail(pen, points, 17, season);
    }
    // `within` gives undefined for a strip out of view, and the empty list makes `flatMap` drop
    // it. The rest goes to the painter in a single call.
    const paved = [...PLOTS, ...STREETS].flatMap((one) => new Strip(one).within(view) ?? []);
    paintPaving(pen, paved, season);
    // Cutting changes only where the river starts and ends. Its bends come from `sway`, a function
    // of y itself, so they do not slide along with the view.
    const river = RIVER_BED.within(view);
    if (river) paintRiver(pen, river, sway, season);
    for (const wall of [LEFT_WALL, RIGHT_WALL]) {
      const seen = wall.within(view);
      if (seen) paintCityWall(pen, seen, WALL_HEIGHT, season);
    }
    // Works and decor go in as one list, after the walls, so that towers and gates cover the wall
    // they interrupt.
    paintPlaced(pen, [...WORKS, ...cityDecor()], season, view);
  }

  private _paintDistance(): void {
    const { _pen: pen, _view: view } = this;
    pen.fillStyle = downwards(pen, SILK, -MAP.height / 2, 0);
    this._fillView();
    // The feet of all the mountains lie above the origin, the lowest at -30, so a view that begins
    // below it shows none of them.
    if (view.top > 0) return;
    const tones = tonesOf(this._look.snow);
    paintSun(pen, 640, -560, 40);
    for (const [x, y, halfWidth, height] of FAR_MOUNTAINS) {
      paintMassif(pen, { x, y, halfWidth, height, tones: tones.far }, view);
    }
    // Mist comes between the two ranges: it veils the far mountains, while the near ones are
    // painted over it.
    paintMist(pen, -700, -200, 560, 110);
    paintMist(pen, 800, -180, 520, 110);
    for (const [x, y, halfWidth, height] of NEAR_MOUNTAINS) {
      paintMassif(pen, { x, y, halfWidth, height, tones: tones.near }, view);
    }
  }

  private _paintMeadow(): void {
    const { _pen: pen, _look: look } = this;
    const { x, y } = WALLS;
    pen.fillStyle = downwards(pen, look.ground, -480, 680);
    pen.fill(ground.face([x, y], [EDGE, y], [EDGE, EDGE], [x, EDGE]));
    const { between, pick } = dice('meadow');
    for (let patch = 0; patch < 34; patch++) {
      const radius = between(90, 210);
      // Adding the radius keeps the middle of a patch at least that far inside both walls.
      const middle = ground.at([between(x + radius, 1100), between(y + radius, 1100)]);
      this._paintPatch(middle[0], middle[1], radius, pick(look.patches));
    }
    for (const [siteX, siteY] of Object.values(SITES)) {
      this._paintPatch(...ground.at([siteX, siteY]), 150, look.paving);
    }
    const tuft = new Path2D(TUFT);
    // One path for each colour, so that 420 tufts need no more strokes than there are colours. The
    // index of a path is also that of its colour.
    const tufts = look.tufts.map(() => new Path2D());
    for (let count = 0; count < 420; count++) {
      const [left, top] = ground.at([between(x + 14, 1100), between(y + 14, 1100)]);
      // The place and the path are drawn before the view is tested. Skipping the draws for hidden
      // tufts would make the later ones depend on the view.
      const path = pick(tufts);
      if (isIn(this._view, left, top)) {
        path.addPath(tuft, { a: 1, b: 0, c: 0, d: 1, e: left, f: top });
      }
    }
    pen.lineWidth = 1.3;
    pen.lineCap = 'round';
    tufts.forEach((path, index) => {
      pen.strokeStyle = faint(look.tufts[index]!, 0.75);
      pen.stroke(path);
    });
    pen.lineCap = 'butt';
  }

  private _paintPatch(x: number, y: number, radius: number, colour: string): void {
    const { _pen: pen, _view: view } = this;
    // A radius of 150 gives 63, the same flattening as the scale below; the two factors must
    // agree, or visible patches would be skipped.
    const height = radius * 0.42;
    const area = { left: x - radius, right: x + radius, top: y - height, bottom: y + height };
    if (!meets(area, view)) return;
    pen.save();
    pen.translate(x, y);
    pen.scale(1, 0.42);
    const soft = [
      [0, faint(colour, 0.6)],
      [0.5, faint(colour, 0.4)],
      [1, faint(colour, 0)],
    ] as const;
    pen.fillStyle = outwards(pen, soft, 0, 0, radius);
    // The last stop is fully transparent and holds beyond the radius, so the corners of the square
    // do not show.
    pen.fillRect(-radius, -radius, 2 * radius, 2 * radius);
    pen.restore();
  }

  private _fillView(): void {
    const { left, top, right, bottom } = this._view;
    this._pen.fillRect(left, top, right - left, bottom - top);
  }
}

/** Whether a tuft that grows there can be seen. */
const isIn = ({ left, top, right, bottom }: Bounds, x: number, y: number) =>
  x > left - 6 && x < right + 6 && y > top - 6 && y < bottom + 8;

const TUFT = 'M0 0V-5M-.6 0L-3.6-3.6M.6 0L3.6-3.6';

/** x and y of the foot, half the width, and the height. */
const FAR_MOUNTAINS = [
  [-820, -180, 230, 330],
  [-470, -300, 220, 250],
  [-180, -380, 200, 200],
  [330, -380, 220, 210],
  [640, -240, 240, 290],
  [930, -160, 220, 340],
] as const;
/**
 * Their feet lie lower on the sheet than those of most far mountains, which makes them look
 * closer.
 */
const NEAR_MOUNTAINS = [
  [-950, -30, 240, 300],
  [-660, -130, 190, 200],
  [760, -120, 180, 170],
  [980, -40, 230, 280],
] as const;
