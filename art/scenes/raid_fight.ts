/*
 * Paints what a raid is fought on: its wide map, the stronghold, the darkness and the members'
 * flags. A raid's number picks a record in LANDS, and an unknown number yields undefined instead
 * of a picture. The map is painted from far to near, from the hills on the horizon to river and
 * road. Then a Room reserves the ground of camps, houses, bridges, road and river, and hills and
 * plants go where it still reports free ground. Camp places come from a table, so road and
 * clearings follow it.
 */
import { glow, type Pen, picture, rect } from '../brush';
import type { Drawing } from '../Drawing';
import { type Dice, dice } from '../dice';
import type { Glyph } from '../glyph';
import { massif, paintMeadow, wood } from '../land/country';
import { flame, smoke } from '../land/fire';
import { bamboo, tigerFort } from '../land/fort';
import { along, paintRoads, points, Room } from '../land/ways';
import { tables } from '../paint/tables';
import { paintShape } from '../paintShape';
import { outwards, ramp } from '../ramp';
import { housePiece, smallHouse } from '../world/buildings';
import { clothOf } from '../world/cloth';
import { FAR, NEAR, paintCloud, paintMassif, paintMist } from '../world/mountains';
import { type Placed, paintPlaced, scaled } from '../world/Piece';
import type { Point } from '../world/Space';
import { paintStreams } from '../world/scenes/stream';
import type { SeasonLook } from '../world/seasons';
import { bridge } from '../world/terrain';

/** The map is larger than the window, so that each camp can be brought clear of whatever lies over it. */
const [WIDTH, HEIGHT, HORIZON] = [2200, 1320, 180];
/** Pixels of the map for one of the tables, which place the upper left corner of a camp 120 wide. */
const [STEP, HALF] = [2.2, 60];

/**
 * The three fields taken from SeasonLook let a land be handed to paintMeadow directly as its look.
 */
interface Land extends Pick<SeasonLook, 'ground' | 'patches' | 'tufts'> {
  /** The table with the places of its camps. */
  table: string;
  /** Number of bamboo groves among three. */
  bamboo: number;
  /** Start of the road to the first camp. */
  entry: Point;
  /**
   * The width also sets the length of the bridges and the ground kept free: 62 gives bridges of 74
   * and a reach of 24 + 31 = 55.
   */
  river: { way: readonly Point[]; width: number };
  bridges: readonly Point[];
  homes: readonly Point[];
  sign: Glyph;
}

/** The lands by the raids' numbers. */
const LANDS: Readonly<Record<string, Land>> = {
  1: {
    table: 'shanyueshili',
    ground: ramp('d9cf9e → bcc184 30 % → 9cb075 70 % → 86a069'),
    patches: ['#d8cf98', '#7fa064', '#b9c184', '#8fae70'],
    tufts: ['#4f6f40'],
    bamboo: 1,
    entry: [-40, 920],
    river: {
      way: points('1330 190, 1316 270, 1370 400, 1530 470, 1730 440, 1960 400, 2240 430'),
      width: 34,
    },
    bridges: points('1640 456'),
    homes: points('330 700, 1760 310'),
    sign: 'tiger-head',
  },
  2: {
    table: 'shanyue2',
    ground: ramp('d8bd86 → c7ab68 26 % → a59a56 66 % → 7d8a4c'),
    patches: ['#dcb884', '#8f9a52', '#c49a62', '#78904e'],
    tufts: ['#5d6a30'],
    bamboo: 0,
    entry: [-40, 470],
    river: {
      way: points('-40 860, 240 840, 560 870, 900 900, 1260 888, 1560 900, 1800 980, 1880 1360'),
      width: 62,
    },
    bridges: points('540 868'),
    homes: points('1660 1120, 290 1050'),
    sign: 'elephant',
  },
};

/** Positions of the camps in the order of their numbers. */
function campsOf(table: string): Point[] {
  // A table entry at (100, 200) becomes (280, 500): times 2.2, plus 60 to get from corner to
  // middle. Object.values gives whole-number keys in rising order, however they are written, and
  // the road joins the camps in that order. The cast is unchecked, so a table that is not found
  // throws here.
  const map = tables.get(table) as { Object: Record<string, { x: number; y: number }> };
  return Object.values(map.Object).map(({ x, y }) => [x * STEP + HALF, y * STEP + HALF]);
}

/** Five plants, or a grove of bamboo. */
function grove(chance: Dice, x: number, y: number, share: number): Placed[] {
  const { between, next } = chance;
  const plants = wood(chance, x, y, 0.74, 56);
  // A share of 1 turns about one grove in three into bamboo. The bamboo takes over the places of
  // the five plants and replaces just their pieces.
  if (next() * 3 > share) return plants;
  return plants.map((place, one) => ({ ...place, piece: bamboo(one, between(0.6, 0.8)) }));
}

function paintLand(pen: Pen, land: Land): void {
  const { entry, river, bridges, homes } = land;
  const camps = campsOf(land.table);
  // Meadow, hills and plants all draw from this one dice, so a draw added or removed early shifts
  // the values of everything placed after it.
  const chance = dice(land.table);
  const { between } = chance;
  rect(pen, 0, 0, WIDTH, HEIGHT, '#d9cf9e');
  // Steps of at most 250 are shorter than the narrowest hill, 2 × 160 = 320, so the range has no
  // gaps.
  for (let x = -40; x < WIDTH + 160; x += between(170, 250)) {
    const size = { halfWidth: between(160, 230), height: between(120, 180) };
    paintMassif(pen, { x, y: HORIZON + 16, ...size, tones: FAR });
  }
  paintMist(pen, WIDTH / 2, HORIZON + 20, 1200, 50, 0.8);
  paintMeadow(pen, { left: 0, top: HORIZON, right: WIDTH, bottom: HEIGHT }, land, chance);
  paintStreams(pen, [{ points: river.way, width: river.width }]);
  const road = [entry, ...camps.map(([x, y]): Point => [x, y + 24])];
  paintRoads(pen, [road], 30);

  // All reservations have to be made before the first hill is tried; ground kept later would not
  // move what already stands there.
  const room = new Room();
  room.keep(camps, 104, 60, 90);
  room.keep([...homes, ...bridges], 60, 40, 40);
  room.keep(along([road]), 34, 46, 14);
  room.keep(along([river.way]), 24 + river.width / 2, 70, 40);
  const placed: Placed[] = [
    ...bridges.map(([x, y]) => ({ piece: bridge(river.width + 12, 14), x, y })),
    ...homes.map(([x, y]) => ({ piece: scaled(housePiece(smallHouse('thatch')), 0.7), x, y })),
  ];
  const plants: Placed[] = [];
  // Hills are kept in a Room of their own. They stay clear of one another, while plants, which ask
  // the other Room alone, may grow at their feet.
  const hills = new Room();
  // These are 380 tries, not 380 hills: a try on taken ground is dropped.
  for (let one = 0; one < 380; one++) {
    const [half, tall] = [between(84, 130), between(90, 170)];
    const [x, y] = [between(0, WIDTH), between(HORIZON + 70, HEIGHT + 40)];
    if (!room.isFree(x, y, half * 0.7, tall * 0.9) || !hills.isFree(x, y, half)) continue;
    placed.push({ piece: massif(half, tall, NEAR, 0.5), x, y });
    hills.keep([[x, y]], 50, 60);
    for (const side of [-66, 66]) plants.push(...grove(chance, x + side, y + 22, land.bamboo));
  }
  for (let one = 0; one < 240; one++) {
    const [x, y] = [between(0, WIDTH), between(HORIZON + 70, HEIGHT)];
    plants.push(...grove(chance, x, y, land.bamboo));
  }
  // Plants are tested one by one, so a grove at the roadside loses those standing on the road and
  // keeps the rest.
  placed.push(...plants.filter(({ x, y }) => room.isFree(x, y)));
  paintPlaced(pen, placed, 'summer');
  for (const [x, y, size] of [
    [520, 206, 0.7],
    [1180, 196, 0.6],
    [1900, 220, 0.7],
  ] as const)
    paintCloud(pen, x, y, size);
}

function paintBurning(pen: Pen, x: number, y: number): void {
  // Smoke and glow lie behind; the tallest flame comes last and 3 lower, in front of the other
  // two.
  smoke(pen, x, y - 40, 26, 110, 'fort', 0.6);
  glow(pen, x, y - 14, 50, 0.75, '#ff9a3c');
  flame(pen, x - 12, y - 2, 11, 40, -3);
  flame(pen, x + 12, y - 2, 11, 36, 5);
  flame(pen, x, y + 3, 18, 60, 4);
}

/** The stronghold that the team storms, the middle of its ground at (300, 330). */
const fort = ({ sign }: Land): Drawing =>
  picture(600, 480, (pen) => {
    pen.translate(300, 330);
    paintPlaced(pen, [{ piece: scaled(tigerFort(92, sign), 1.28), x: 0, y: -20 }], 'summer');
    paintBurning(pen, -196, 0);
    paintBurning(pen, 176, 10);
  });

/** Darkness with a bright place in its middle; shown eight times as large. */
const veil = picture(450, 270, (pen) => {
  // Squeezing the height turns the round light into an ellipse. The numbers below are in
  // unsqueezed units: 338 × 0.8 covers the 270 pixels, and 169 × 0.8 puts the centre at about 135.
  pen.scale(1, 0.8);
  const shade = ramp('0c222800 → 0c222800 13 % → 0c222890 34 % → 0c2228b0');
  rect(pen, 0, 0, 450, 338, outwards(pen, shade, 225, 169, 230));
});

/** The members' flags without their letters; the foot of the pole at (14, 150). */
const COLOURS = ['#3e7152', '#2f6f78', '#b9812f', '#a5281b', '#54407a'];
const flag = (seat: string): Drawing | undefined => {
  // Seats count from 0 to 4; any other number finds no colour and gives no picture.
  const colour = COLOURS[Number(seat)];
  return colour === undefined
    ? undefined
    : picture(72, 156, (pen) => {
        pen.translate(14, 150);
        pen.scale(2.1, 2.1);
        paintShape(pen, 'banner', { c: clothOf(colour) });
      });
};

/**
 * Turns a painter of lands into a function of the raid's number, so that the check for an unknown
 * number stands in one place.
 */
const ofLand = (paint: (land: Land) => Drawing) => (number: string) => {
  const land = LANDS[number];
  return land && paint(land);
};

export default {
  land: ofLand((land) => ({
    ...picture(WIDTH, HEIGHT, (pen) => paintLand(pen, land)),
    density: 0.75,
  })),
  fort: ofLand(fort),
  veil,
  flag,
};
