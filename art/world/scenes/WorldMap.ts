/*
 * Draws one fixed map of an empire and hands it out whole, small or in enlarged tiles. `part`
 * moves and scales the pen, works out which section of the map is visible and lets a WorldMap
 * paint in the map's own coordinates. Tiles must fit together at their seams, so the dice start
 * from fixed words and are rolled alike for each section; the view only serves to spare work.
 * Land, coast and rivers come before the sea, which covers the river mouths, and mountains, woods
 * and the rim follow.
 */
import { line } from '../../brush';
import type { Drawing } from '../../Drawing';
import { dice } from '../../dice';
import type { Bounds } from '../../pathBounds';
import { downwards, faint, outwards, ramp } from '../../ramp';
import { FAR, NEAR, paintCloud, paintMassif, paintMist } from '../mountains';
import { meets, type Placed, paintPlaced } from '../Piece';
import { pine, tree } from '../plants';
import type { Point } from '../Space';
import { paintJunk } from './movers';
import { curve, paintStreams, type Stream } from './stream';

/** The sheet on which the empire is laid out; larger maps are scaled from it. */
const WIDTH = 2000;
const HEIGHT = 1200;

/** The coast, from the north down to the south. */
const COAST: readonly Point[] = [
  [1650, -60],
  [1590, 40],
  [1520, 110],
  [1560, 180],
  [1690, 170],
  [1800, 200],
  [1730, 270],
  [1650, 330],
  [1660, 430],
  [1740, 540],
  [1810, 640],
  [1900, 720],
  [1950, 830],
  [1970, 950],
  [1940, 1040],
  [1840, 1056],
  [1770, 1120],
  [1690, 1190],
  [1600, 1270],
];

/**
 * Runs from beyond the western edge to a point just past the coast, where the sea covers its blunt
 * end.
 */
const YELLOW_RIVER: readonly Point[] = [
  [-40, 210],
  [150, 190],
  [300, 200],
  [430, 150],
  [500, 60],
  [620, 30],
  [730, 70],
  [760, 190],
  [770, 290],
  [860, 326],
  [1000, 300],
  [1130, 262],
  [1270, 240],
  [1400, 190],
  [1560, 116],
];
const YANGTZE: readonly Point[] = [
  [-40, 830],
  [130, 860],
  [290, 920],
  [440, 980],
  [590, 890],
  [720, 850],
  [840, 870],
  [980, 900],
  [1110, 860],
  [1240, 880],
  [1380, 780],
  [1500, 660],
  [1640, 640],
  [1770, 690],
  [1950, 752],
];
/**
 * The last point is also one of YANGTZE, so the two rivers meet there.
 */
const HAN: readonly Point[] = [
  [480, 540],
  [620, 560],
  [760, 640],
  [900, 720],
  [1000, 800],
  [1110, 860],
];

const RIVERS: readonly Stream[] = [
  { points: HAN, width: 11 },
  { points: YELLOW_RIVER, width: 19 },
  { points: YANGTZE, width: 22 },
];

/** Mountains, where no city stands: x and y of the foot, half the width and the height. */
const MOUNTAINS: readonly (readonly [number, number, number, number])[] = [
  [90, 110, 130, 100],
  [270, 90, 110, 84],
  [590, 170, 84, 66],
  [910, 70, 110, 76],
  [1010, 130, 80, 74],
  [1240, 60, 96, 62],
  [1460, 70, 70, 54],
  [60, 380, 110, 110],
  [200, 430, 96, 90],
  [60, 560, 120, 120],
  [420, 420, 90, 74],
  [760, 500, 96, 84],
  [880, 560, 84, 66],
  [90, 720, 120, 116],
  [560, 780, 90, 70],
  [690, 740, 70, 60],
  [120, 1010, 130, 110],
  [300, 1090, 120, 96],
  [100, 1180, 140, 110],
  [620, 1110, 110, 90],
  [760, 1180, 100, 80],
  [1000, 1110, 90, 76],
  [1190, 1090, 110, 88],
  [1330, 1160, 110, 84],
  [1500, 1130, 100, 80],
  [1620, 980, 80, 66],
  [1250, 700, 84, 66],
  [1430, 350, 66, 56],
  [1110, 560, 60, 44],
];

/** The empire between desert and sea, with its great rivers. */
class WorldMap {
  /**
   * `_view` is in coordinates of the map, not in pixels of the section that is painted.
   */
  constructor(
    private readonly _pen: CanvasRenderingContext2D,
    private readonly _view: Bounds,
  ) {}

  paint(): void {
    this._paintLand();
    this._paintCoast();
    paintStreams(this._pen, RIVERS);
    this._paintSea();
    this._paintMountains();
    this._paintRim();
  }

  private _paintLand(): void {
    const { _pen: pen } = this;
    pen.fillStyle = downwards(pen, ramp('dccf9f → cfca94 45 % → b3bb82'), 0, HEIGHT);
    pen.fillRect(-40, -40, WIDTH + 80, HEIGHT + 80);
    // A fixed word gives the same patches in each section. All 52 are rolled even if they lie
    // outside the view, or the tiles would differ from one another.
    const { between, pick } = dice('world');
    for (let patch = 0; patch < 52; patch++) {
      const [x, y, radius] = [between(0, WIDTH), between(0, HEIGHT), between(90, 240)];
      // The north-west gets a single sandy colour, the rest a mixture.
      const colour = x < 600 && y < 520 ? '#e6cf94' : pick(['#e2d6a2', '#a9b67a', '#c9c88e']);
      this._paintSoft(x, y, radius, colour);
    }
  }

  private _paintSoft(x: number, y: number, radius: number, colour: string): void {
    const { _pen: pen, _view: view } = this;
    const area = { left: x - radius, top: y - radius, right: x + radius, bottom: y + radius };
    // Skips only the painting. The rolls were made by the caller, so the sequence does not depend
    // on the view.
    if (!meets(area, view)) return;
    const soft = [
      [0, faint(colour, 0.6)],
      [1, faint(colour, 0)],
    ] as const;
    pen.fillStyle = outwards(pen, soft, x, y, radius);
    pen.fillRect(area.left, area.top, 2 * radius, 2 * radius);
  }

  private _paintCoast(): void {
    const { _pen: pen } = this;
    const coast = curve(COAST);
    pen.lineJoin = 'round';
    // From wide to narrow, so that each line stays visible at the sides of the next. The sea later
    // covers the outer half: of the 46, about 23 remain on the land.
    for (const [width, colour] of [
      [46, 'rgba(120,172,168,0.25)'],
      [26, 'rgba(120,172,168,0.4)'],
      [9, '#f1e6c6'],
    ] as const) {
      line(pen, coast, width, colour);
    }
  }

  private _paintSea(): void {
    const { _pen: pen } = this;
    const sea = curve(COAST);
    // The coast ends at the bottom, so the outline goes round outside the right edge and closes at
    // the coast's first point in the north.
    sea.lineTo(WIDTH + 60, HEIGHT + 70);
    sea.lineTo(WIDTH + 60, -60);
    sea.closePath();
    pen.fillStyle = downwards(pen, ramp('6ba4a4 → 4c8b92 50 % → 3a7480'), 0, HEIGHT);
    pen.fill(sea);
    // Waves first, then islands and ships, which would otherwise have lines running across them.
    this._paintWaves(sea);
    this._paintIsland(1880, 1112);
    this._paintIsland(1900, 420);
    const junks = [
      { x: 1850, y: 330, colour: '#b5312a' },
      { x: 1915, y: 610, colour: '#2f648c', turned: true },
      { x: 1790, y: 1180, colour: '#b5312a' },
    ];
    // Position and look are separated here: the pen is moved to x and y, and the rest goes to
    // `paintJunk`.
    for (const { x, y, ...junk } of junks) {
      pen.save();
      pen.translate(x, y);
      paintJunk(pen, { ...junk, scale: 0.34 });
      pen.restore();
    }
  }

  private _paintWaves(sea: Path2D): void {
    const { _pen: pen } = this;
    const { between } = dice('waves of the world');
    const waves = new Path2D();
    for (let wave = 0; wave < 90; wave++) {
      // Some of these lie on land, west of the coast; the clipping below removes them.
      const [x, y] = [between(1560, WIDTH), between(0, HEIGHT)];
      // A crest and a trough, 28 long together: `t` mirrors the control point from 5 above the
      // line to 5 below it.
      waves.addPath(new Path2D(`M${x} ${y}q7-5 14 0t14 0`));
    }
    // The clipping has to be undone by `restore`, or the mountains painted afterwards would be cut
    // away on land.
    pen.save();
    pen.clip(sea);
    pen.lineWidth = 1.3;
    pen.strokeStyle = 'rgba(226,242,232,0.5)';
    pen.stroke(waves);
    pen.restore();
  }

  private _paintIsland(x: number, y: number): void {
    const { _pen: pen } = this;
    pen.fillStyle = '#f1e6c6';
    pen.beginPath();
    pen.ellipse(x, y, 66, 24, 0, 0, Math.PI * 2);
    pen.fill();
    // The green lies 2 higher and is smaller, which leaves a beach 6 wide at the sides and in
    // front, but only 2 at the back.
    pen.fillStyle = '#b9be86';
    pen.beginPath();
    pen.ellipse(x, y - 2, 60, 20, 0, 0, Math.PI * 2);
    pen.fill();
  }

  private _paintMountains(): void {
    const { _pen: pen, _view: view } = this;
    // Used for the woods alone. They are all rolled here, before the view plays a part, so a tree
    // cut by a seam continues on the next tile.
    const { between, next, pick } = dice('woods of the world');
    const mountains = MOUNTAINS.map(([x, y, halfWidth, height]): Placed => {
      // The mountains along the western edge take the paler distance of FAR.
      const tones = x < 260 ? FAR : NEAR;
      // Wider than the mountain itself, because the mist at its foot is given 1.25 half widths. A
      // box that is too small would misjudge what reaches into the view.
      const box = {
        left: -halfWidth * 1.3,
        top: -height * 1.1,
        right: halfWidth * 1.3,
        bottom: 30,
      };
      return {
        x,
        y,
        piece: {
          box,
          paint() {
            paintMist(pen, 0, 0, halfWidth * 1.25, 26, 0.5);
            paintMassif(pen, { x: 0, y: 10, halfWidth, height, tones });
          },
        },
      };
    });
    const woods = MOUNTAINS.flatMap(([x, y, halfWidth]) =>
      Array.from({ length: 5 }, (): Placed => {
        const size = between(0.36, 0.52);
        const piece = next() < 0.4 ? pine(size) : tree(pick(['round', 'tall']), next(), size);
        // Scattered before the foot of the mountain: for the first one, at 90, 110 with half width
        // 130, x lies between −66 and 246 and y between 118 and 144.
        return { piece, x: x + between(-1.2, 1.2) * halfWidth, y: y + between(8, 34) };
      }),
    );
    // Mountains and trees go in together as one list, so that `paintPlaced` handles them as a
    // single scene.
    paintPlaced(pen, [...mountains, ...woods], 'summer', view);
  }

  private _paintRim(): void {
    const { _pen: pen } = this;
    for (const [x, y, scale] of [
      [130, 40, 1],
      [820, 20, 0.9],
      [1480, 16, 0.8],
      [60, 640, 0.8],
      [420, 1180, 1],
      [1120, 1190, 0.9],
    ] as const) {
      paintMist(pen, x, y + 10, 240, 52, 0.8);
      paintCloud(pen, x, y, scale);
    }
    const edge = [
      [0, 'rgba(70,48,24,0)'],
      [0.72, 'rgba(70,48,24,0)'],
      [1, 'rgba(50,32,16,0.3)'],
    ] as const;
    // Measured on the whole map, not on the view, so a tile shows only its share of the shade and
    // no tile has a rim of its own.
    pen.fillStyle = outwards(pen, edge, WIDTH / 2, HEIGHT / 2, Math.hypot(WIDTH, HEIGHT) / 2);
    pen.fillRect(0, 0, WIDTH, HEIGHT);
  }
}

/** A part of the map, enlarged by `scale`; its upper left corner lies at `left`, `top` of the whole. */
function part(scale: number, left: number, top: number, width: number, height: number): Drawing {
  return {
    width,
    height,
    paint(pen) {
      // Moving before scaling means that `left` and `top` count in enlarged pixels: a map point x
      // lands at x · scale − left.
      pen.translate(-left, -top);
      pen.scale(scale, scale);
      // The same section brought back to the map's coordinates: at scale 1.5, pixels 1000 to 2000
      // become about 667 to 1333.
      const view = {
        left: left / scale,
        top: top / scale,
        right: (left + width) / scale,
        bottom: (top + height) / scale,
      };
      new WorldMap(pen, view).paint();
    },
  };
}

/** The whole map, 2000 × 1200. */
export const worldMap = part(1, 0, 0, WIDTH, HEIGHT);

/** World map in 300 × 180. */
export const smallWorldMap = part(0.15, 0, 0, 300, 180);

/** Tile of the map at 3000 × 1800, one of 3 × 2, counted from 1. */
export function worldTile(number: number): Drawing {
  const [width, height] = [1000, 900];
  // Counts along the rows: number 5 gives column 1 and row 1, so its corner lies at 1000, 900.
  // Only 1 to 6 lie on the map; 7 would begin at 1800, below its lower edge.
  const [column, row] = [(number - 1) % 3, Math.floor((number - 1) / 3)];
  return part(1.5, column * width, row * height, width, height);
}
