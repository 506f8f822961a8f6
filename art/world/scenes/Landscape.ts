/*
 * Paints a battlefield picture of 1600 × 900 from nothing but its name. The name selects a kind of
 * land from a table, or leaves the choice to the dice, and the dice made from it then place hills,
 * strokes, tufts and plants. A Landscape works from back to front, and later steps cover the edges
 * of earlier ones, so their order is part of the picture. The painting steps share one Dice, so an
 * added or removed roll changes what is drawn after it.
 */
import type { Drawing } from '../../Drawing';
import { type Dice, dice } from '../../dice';
import { SILK } from '../../palette';
import { downwards, faint, outwards, type Ramp, ramp } from '../../ramp';
import { housePiece, smallHouse } from '../buildings';
import { paintCloud, paintMassif, paintMist, paintSun, tonesOf } from '../mountains';
import { type Placed, paintPlaced, put } from '../Piece';
import { pine, tree } from '../plants';
import { banner, drum, tent, weaponRack } from '../props';
import { SEASON_LOOKS, type Season } from '../seasons';
import { paintFortress } from './fortress';
import { paintJunk } from './movers';

/**
 * The river, the camp, the village and the moon have x values written out for this width, so
 * another width would not move them.
 */
export const WIDTH = 1600;
export const HEIGHT = 900;
/** Where the far hills end and the open ground begins. */
const HORIZON = 346;

/**
 * Where an optional part is missing, the painting falls back on SILK for the sky, 1 for the relief
 * and open ground without a feature.
 */
export interface Land {
  ground: Ramp;
  /** Dry strokes and tufts on the ground: dark and light. */
  marks: readonly [string, string];
  season: Season;
  sky?: Ramp;
  /** How high the mountains rise. */
  relief?: number;
  /** What lies at the foot of the hills. */
  feature?: 'river' | 'fortress' | 'camp' | 'village';
  night?: boolean;
}

const EARTH = {
  ground: ramp('d8caa0 → c8b685 40 % → ab9763'),
  marks: ['#8a7448', '#f0e6bf'],
} as const;
const GRASS = {
  ground: ramp('cfcb9c → b6ba80 40 % → 8f9b62'),
  marks: ['#6f7c48', '#e6eab8'],
} as const;

/**
 * It brings its own season, unlike EARTH and GRASS, so it serves as a complete land under two
 * names.
 */
const SNOW = {
  ground: ramp('f1f1ea → e2e8e4 40 % → c4d0cf'),
  marks: ['#9fb2b4', '#ffffff'],
  season: 'winter',
} as const;

/** The kinds of battlefield, by a word in the picture's name. */
export const LANDS = {
  spring: { ...EARTH, season: 'spring' },
  summer: { ...GRASS, season: 'summer', relief: 1.1 },
  autumn: { ...EARTH, season: 'autumn', sky: ramp('e9c98e → eed7a4 → e4cfa0') },
  winter: SNOW,
  plain: { ...EARTH, season: 'spring' },
  river: { ...GRASS, season: 'summer', relief: 0.85, feature: 'river' },
  mountain: { ...EARTH, season: 'summer', relief: 1.4 },
  pass: { ...EARTH, season: 'autumn', relief: 1.3, feature: 'fortress' },
  city: { ...GRASS, season: 'spring', relief: 0.75, feature: 'fortress' },
  camp: { ...EARTH, season: 'autumn', feature: 'camp' },
  field: { ...GRASS, season: 'autumn', relief: 0.8, feature: 'village' },
  snow: SNOW,
  desert: {
    ground: ramp('ecd6a0 → e0bd78 40 % → c19350'),
    marks: ['#a9773a', '#fbe8ba'],
    sky: ramp('f2e0b4 → eecf92 → ecc888'),
    season: 'autumn',
    relief: 0.55,
  },
  night: { ...GRASS, season: 'summer', feature: 'camp', night: true },
} as const satisfies Record<string, Land>;

type LandKind = keyof typeof LANDS;
/**
 * The order of the keys counts: battlefield takes the first word it finds, so a name with both
 * "winter" and "river" gives winter.
 */
const KINDS = Object.keys(LANDS) as LandKind[];

/** Open ground before far hills. */
export class Landscape {
  private readonly _tones;

  constructor(
    private readonly _pen: CanvasRenderingContext2D,
    private readonly _land: Land,
    private readonly _chance: Dice,
  ) {
    this._tones = tonesOf(SEASON_LOOKS[_land.season].snow);
  }

  /**
   * The ground must follow the hills, because its faded upper edge covers their feet. Night comes
   * after all scenery, since it tints what is already there, and the dark edges lie on top of
   * both.
   */
  paint(): void {
    this._paintSky();
    this._paintHills();
    this._paintGround();
    this._paintFeature();
    this._paintForeground();
    if (this._land.night) this._fallNight();
    this._darkenEdges();
  }

  private _paintSky(): void {
    const { _pen: pen } = this;
    // The gradient ends at 406, below the ground's upper edge at 340, because the ground is still
    // transparent there and lets the sky through.
    pen.fillStyle = downwards(pen, this._land.sky ?? SILK, 0, HORIZON + 60);
    pen.fillRect(0, 0, WIDTH, HEIGHT);
  }

  private _paintHills(): void {
    const { _pen: pen, _tones: tones } = this;
    const { between, pick } = this._chance;
    const { relief = 1, night } = this._land;
    const gaps: number[] = [];
    // Starts near the left edge and runs past the right one, so that the row has no end within the
    // picture.
    for (let x = between(-60, 60), step = 0; x < WIDTH + 150; x += step) {
      step = between(230, 350);
      // Halfway to the next summit: a hill at 40 with a step of 300 gives a gap at 190.
      gaps.push(x + step / 2);
      // Even the narrowest hills, 400 across, overlap at the widest step of 350.
      const size = { halfWidth: between(200, 290), height: between(150, 270) * relief };
      paintMassif(pen, { x, y: HORIZON, ...size, tones: tones.far });
    }
    // Gaps between 320 and 1280 suit the sun. They lie at most 350 apart, so this stretch holds at
    // least one and `pick` never gets an empty list.
    const clear = gaps.filter((x) => Math.abs(x - WIDTH / 2) < 480);
    if (!night) paintSun(pen, pick(clear), 206, 27);
    paintMist(pen, WIDTH / 2, HORIZON - 6, 1000, 74);
    // The middle stays open, so that the armies stand before mist
    for (const side of [-1, 1]) {
      // From the outside inwards, three or four hills on each side. The factor `away / 800` lowers
      // them towards the middle: 1.1 at 880, but only 0.55 at 440.
      for (let away = 880; away > 430; away -= between(130, 210)) {
        const height = between(70, 190) * relief * (away / 800);
        const size = { halfWidth: height * between(1.2, 1.7), height };
        const x = WIDTH / 2 + side * away;
        paintMassif(pen, { x, y: HORIZON + 20, ...size, tones: tones.near });
      }
    }
    paintMist(pen, WIDTH / 2, HORIZON + 16, 1000, 46, 0.9);
  }

  private _paintGround(): void {
    const { _pen: pen } = this;
    const { between, pick } = this._chance;
    const { ground: soil, marks } = this._land;
    const top = HORIZON - 6;
    const soft = pen.createLinearGradient(0, top, 0, HEIGHT);
    // The first colour starts fully transparent and is solid after a tenth of the height, at y =
    // 396, so the ground rises out of the mist without a hard line.
    soft.addColorStop(0, faint(soil[0]![1], 0));
    soft.addColorStop(0.1, soil[0]![1]);
    for (const [place, colour] of soil.slice(1)) soft.addColorStop(place, colour);
    pen.fillStyle = soft;
    pen.fillRect(0, top, WIDTH, HEIGHT - top);
    for (let stroke = 0; stroke < 46; stroke++) {
      // The power draws the strokes towards the horizon: a roll of 0.5 gives y = 604 instead of
      // 636.
      const y = HORIZON + 40 + 500 * between(0, 1) ** 1.2;
      // Nearer strokes are longer, by a factor from 0.58 at y = 386 to 1.58 at y = 886.
      const half = between(60, 260) * (0.5 + (y - HORIZON) / 500);
      pen.fillStyle = faint(pick(marks), between(0.08, 0.2));
      pen.beginPath();
      pen.ellipse(between(0, WIDTH), y, half, between(2, 7), 0, 0, Math.PI * 2);
      pen.fill();
    }
    pen.lineCap = 'round';
    pen.lineWidth = 1.4;
    for (const colour of marks) {
      // One path for all tufts of a colour: blades that cross within a single stroke call do not
      // darken each other.
      const tufts = new Path2D();
      for (let tuft = 0; tuft < 70; tuft++) {
        const [x, y] = [between(0, WIDTH), between(HORIZON + 50, HEIGHT)];
        // Three blades: the middle one 7 high, the outer ones leaning 4 outwards and 5 up.
        tufts.addPath(new Path2D(`M${x} ${y}v-7M${x - 1} ${y}l-4-5M${x + 1} ${y}l4-5`));
      }
      pen.strokeStyle = faint(colour, 0.6);
      pen.stroke(tufts);
    }
  }

  private _paintFeature(): void {
    const { _pen: pen } = this;
    const { feature, season } = this._land;
    if (feature === 'river') this._paintRiver();
    if (feature === 'fortress') this._paintFortress();
    if (feature === 'camp') paintPlaced(pen, CAMP, season);
    if (feature === 'village') paintPlaced(pen, VILLAGE, season);
  }

  private _paintRiver(): void {
    const { _pen: pen } = this;
    const y = HORIZON + 22;
    const bank = (lift: number) => `C400 ${y + 16 + lift} 700 ${y - 20 + lift} 1000 ${y + lift}`;
    // Runs along the upper bank to the right, 40 down the edge and back along the lower bank. `S`
    // mirrors the last control point, which keeps the bend at x = 1000 smooth: 700, y − 20 becomes
    // 1300, y + 20.
    const water = new Path2D(
      `M0 ${y}${bank(0)}S1500 ${y + 18} 1600 ${y - 6}V${y + 34}C1400 ${y + 62} 1200 ${y + 30} 900 ${y + 40}S300 ${y + 66} 0 ${y + 40}Z`,
    );
    pen.lineWidth = 5;
    pen.strokeStyle = '#f0e4c0';
    // Stroked before the fill, so the water covers the inner half of the line and leaves a pale
    // bank 2.5 wide.
    pen.stroke(water);
    pen.fillStyle = downwards(pen, ramp('a9c6ba → 5d9698 50 % → 3f7a82'), y - 10, y + 56);
    pen.fill(water);
    const junks = [
      { x: 330, colour: '#b5312a', scale: 0.42 },
      { x: 1240, colour: '#2f648c', scale: 0.42, turned: true },
      { x: 1090, colour: '#2f648c', scale: 0.3, turned: true },
    ];
    for (const { x, ...junk } of junks) {
      pen.save();
      pen.translate(x, y + 24);
      paintJunk(pen, { ...junk, opacity: 0.9 });
      pen.restore();
    }
  }

  /** Walls with a gate, their towers and the roofs behind them. */
  private _paintFortress(): void {
    const { _pen: pen } = this;
    pen.save();
    // From here on, numbers count from the middle of the wall's place, which is why QUARTER has
    // negative values. The mist comes before the scaling and keeps the sheet's own measure.
    pen.translate(WIDTH / 2, HORIZON - 14);
    paintMist(pen, 0, 96, 420, 60, 0.5);
    pen.scale(0.72, 0.72);
    paintFortress(pen, this._land.season, 170, 130, QUARTER);
    pen.restore();
  }

  /** Trees on a near hill in one of the lower corners, and some along the edges. */
  private _paintForeground(): void {
    const { _pen: pen, _tones: tones } = this;
    const { between, next, pick } = this._chance;
    const { season } = this._land;
    const plants: Placed[] = [];
    for (let plant = 0; plant < 12; plant++) {
      // The lower a plant stands, the nearer it is: at y = 536 it moves 57 further out and has
      // size 1.15, at y = 390 only 0.8. None comes closer to the middle than 573, where the armies
      // need room.
      const y = between(HORIZON + 44, HORIZON + 190);
      const away = between(560, 790) + (y - HORIZON) * 0.3;
      const size = 0.7 + (y - HORIZON) / 420;
      const piece = next() < 0.5 ? pine(size) : tree(pick(['round', 'tall']), next(), size);
      plants.push({ piece, x: WIDTH / 2 + pick([-1, 1]) * away, y });
    }
    paintPlaced(pen, plants, season);
    const side = pick([-1, 1]);
    const hill = (away: number, halfWidth: number, height: number) => {
      const x = WIDTH / 2 + side * away;
      paintMassif(pen, { x, y: HEIGHT + 40, halfWidth, height, tones: tones.near });
    };
    pen.save();
    // The pine stands at y = 772 and is painted before the hill, whose summit reaches about 764,
    // so the hill hides its foot.
    pen.translate(WIDTH / 2 + side * 596, HEIGHT - 128);
    pine(1.5).paint(pen, season);
    pen.restore();
    hill(610, 190, 176);
    hill(790, 170, 210);
    hill(440, 120, 90);
    // On the side away from the near hill, as a counterweight.
    paintCloud(pen, WIDTH / 2 - side * 560, HORIZON - 60, 0.7);
  }

  private _fallNight(): void {
    const { _pen: pen } = this;
    // Multiplying darkens the finished scene but keeps its drawing visible. The mode must be set
    // back before the lights, which would otherwise darken too.
    pen.globalCompositeOperation = 'multiply';
    pen.fillStyle = downwards(pen, ramp('35466a → 566a90 40 % → 6c7a98'), 0, HEIGHT);
    pen.fillRect(0, 0, WIDTH, HEIGHT);
    pen.globalCompositeOperation = 'source-over';
    // The light has faded to nothing at `radius`, so the square that is filled shows no edges.
    const glow = (x: number, y: number, radius: number, colour: string, strength: number) => {
      const light = [
        [0, faint(colour, strength)],
        [0.3, faint(colour, strength * 0.45)],
        [1, faint(colour, 0)],
      ] as const;
      pen.fillStyle = outwards(pen, light, x, y, radius);
      pen.fillRect(x - radius, y - radius, 2 * radius, 2 * radius);
    };
    glow(1010, 190, 150, '#f6efcf', 0.4);
    pen.fillStyle = '#f7f1d6';
    pen.beginPath();
    pen.arc(1010, 190, 26, 0, Math.PI * 2);
    pen.fill();
    // Warm lights placed to suit the camp, with tents at 330 and 1250. They appear in any night
    // land, whatever its feature.
    for (const x of [330, 520, 1060, 1250]) glow(x, HORIZON + 34, 90, '#ffae4a', 0.75);
  }

  private _darkenEdges(): void {
    const { _pen: pen } = this;
    const edge = [
      [0, 'rgba(70,48,24,0)'],
      [0.66, 'rgba(70,48,24,0)'],
      [1, 'rgba(50,32,16,0.34)'],
    ] as const;
    // The corners lie 918 from the middle, so they get almost the full shade, while everything
    // within 614 stays clear.
    pen.fillStyle = outwards(pen, edge, WIDTH / 2, HEIGHT / 2, 930);
    pen.fillRect(0, 0, WIDTH, HEIGHT);
  }
}

/**
 * Puts one and the same piece at several places, with y counted from the horizon: [290, 28] stands
 * at y = 374.
 */
const row = (piece: Placed['piece'], ...places: readonly (readonly [number, number])[]): Placed[] =>
  places.map(([x, y]) => ({ piece, x, y: HORIZON + y }));

/** The houses within the fortress. */
const QUARTER: readonly Placed[] = (
  [
    [-110, -70, 'slate', false],
    [-20, -86, 'slate', true],
    [80, -70, 'thatch', false],
    [-110, 30, 'slate', true],
    [-10, 10, 'slate', false],
    [90, 20, 'slate', true],
    [-50, 84, 'thatch', false],
    [60, 86, 'slate', false],
  ] as const
).map(([x, y, tiles, turned]) => put(housePiece(smallHouse(tiles, turned)), x, y));

/**
 * Read only when a picture is painted, so it may stand below the class, but `row` has to come
 * before it.
 */
const CAMP: readonly Placed[] = [
  ...row(tent(), [290, 28], [370, 14], [450, 30], [1130, 30], [1210, 14], [1290, 28]),
  ...row(tent('#c9b58a'), [330, 46], [1250, 46]),
  ...row(banner('汉'), [410, 44]),
  ...row(banner('魏', '#35607a'), [1170, 44]),
  ...row(weaponRack, [500, 40], [1090, 40]),
  ...row(drum, [545, 30], [1050, 30]),
];

const VILLAGE: readonly Placed[] = [
  ...row(housePiece(smallHouse('thatch')), [300, 30], [1230, 26]),
  ...row(housePiece(smallHouse('slate')), [440, 14]),
  ...row(housePiece(smallHouse('thatch', true)), [1340, 40]),
];

/** The battlefield of that name: its kind when the name tells it, else one by chance. */
export function battlefield(name: string): Drawing {
  return {
    width: WIDTH,
    height: HEIGHT,
    // The dice are made anew for each painting, so a repeated one does not go on from where the
    // last stopped.
    paint(pen) {
      const chance = dice(name);
      // Looks for the word anywhere in the name and minds the case: "campaign" counts as camp. The
      // dice are rolled only when no word fits, an empty name included.
      const kind = KINDS.find((word) => name.includes(word)) ?? chance.pick(KINDS);
      new Landscape(pen, LANDS[kind], chance).paint();
    },
  };
}
