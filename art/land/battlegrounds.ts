/*
 * Paints the scenery behind fights with single enemies, in a frame of 1600 by 900. A name picks an
 * entry of land, season, sights and optional weather; battleground turns the sights into placed
 * pieces, then paints the landscape, the pieces and the weather in that order. Weather must come
 * last, because it begins by tinting all that is on the canvas and then adds lights, mist, snow or
 * rain that keep their own colours. Scattered things draw their places from dice that are given a
 * fixed word.
 */
import { disc, glow, inked, line, type Pen, picture, rect, softLight } from '../brush';
import type { Drawing } from '../Drawing';
import { dice } from '../dice';
import { INK } from '../palette';
import { downwards, faint, type Ramp, ramp } from '../ramp';
import { paintMist } from '../world/mountains';
import { box, type Piece, paintPlaced, stand } from '../world/Piece';
import { tree } from '../world/plants';
import { banner, field } from '../world/props';
import { EARTH, GRASS, type Land, Landscape, SNOW } from '../world/scenes/Landscape';
import { LANDMARKS } from './landmarks';
import { SIGHTS } from './sights';

/** The lands of single enemies, each with a light of its own; they look the same all year. */

const [WIDTH, HEIGHT, HORIZON] = [1600, 900, 346];
/** Height at which the ground covers the sun. */
const HIDDEN = -60;

/** Light falls on all that is painted; the sky keeps more of its own. */
function dye(pen: Pen, tones: Ramp): void {
  // Multiplying can only darken: a white tone leaves a pixel as it is, and a red channel of 0x35
  // keeps about a fifth of the red below it.
  pen.globalCompositeOperation = 'multiply';
  rect(pen, 0, 0, WIDTH, HEIGHT, downwards(pen, tones, 0, HEIGHT));
  // Back to normal painting, or the strokes and discs that follow the dye would darken the picture
  // instead of covering it.
  pen.globalCompositeOperation = 'source-over';
}

function dusk(pen: Pen): void {
  dye(pen, ramp('c07884 → f4ac7c 34 % → e6b494 60 % → c0949c'));
  glow(pen, 800, HORIZON - 30, 620, 0.5, '#ff9a4a', 0.36);
}

function dawn(pen: Pen): void {
  dye(pen, ramp('d8d0ec → ffd8cc 34 % → ffeee0 60 % → e8e4f0'));
  glow(pen, 560, HORIZON - 20, 560, 0.4, '#ffc0a0', 0.4);
}

/**
 * The dye comes first, so the moon and the fires stay bright on the darkened land.
 */
function night(pen: Pen): void {
  dye(pen, ramp('35466a → 5c7094 40 % → 7480a0'));
  softLight(pen, 1010, 190, 150, 0.4, '#f6efcf');
  disc(pen, 1010, 190, 26, '#f7f1d6');
  // These four places are the x values of the tents in "campfires", the land that uses this
  // weather; move the two together.
  for (const x of [300, 470, 1130, 1300]) softLight(pen, x, HORIZON + 34, 100, 0.75, '#ffae4a');
}

function haze(pen: Pen): void {
  dye(pen, ramp('e4ecec → dce6e4'));
  const { between } = dice('haze');
  for (let bank = 0; bank < 9; bank++) {
    // Nine banks, 56 apart, run from 286, above the horizon, down to 734.
    const y = HORIZON - 60 + bank * 56;
    paintMist(pen, between(100, 1500), y, between(420, 760), between(26, 54), 0.62);
  }
}

function snowfall(pen: Pen): void {
  dye(pen, ramp('b8c8d8 → dce6ee 40 % → e4ecf2'));
  const { between } = dice('snow');
  for (let flake = 0; flake < 300; flake++)
    disc(pen, between(0, WIDTH), between(0, HEIGHT), between(1.2, 4), faint('#ffffff', 0.8));
}

function storm(pen: Pen): void {
  dye(pen, ramp('4c5470 → 76809a 38 % → 8c95a6'));
  // The bolt ends at 344, just above the horizon at 346.
  const bolt = 'M930 0L896 96L932 104L872 214L912 222L846 344';
  softLight(pen, 890, 170, 360, 0.5, '#cfd8ff');
  line(pen, bolt, 13, faint('#b8c4ff', 0.4));
  line(pen, bolt, 4.6, '#f6f4ff');
  const { between } = dice('rain');
  // All drops gather in one path and are stroked once, so the half transparent lines do not grow
  // denser where they cross.
  let rain = '';
  for (let drop = 0; drop < 420; drop++) {
    // Drops may start right of the frame, since they fall to the left and those near the edge
    // still come into view.
    const [x, y, long] = [between(0, 1700), between(-20, HEIGHT), between(16, 44)];
    // A drop 20 long falls 20 and drifts 6 to the left.
    rain += `M${x} ${y}l${-long * 0.3} ${long}`;
  }
  line(pen, rain, 1.6, faint('#e8eefc', 0.34));
}

/** Burnt ground, in which it still glows. */
function embers(pen: Pen): void {
  // Dyeing first keeps the sparks at full brightness over the burnt colours.
  dye(pen, ramp('a86a5c → d89a78 36 % → a08078 60 % → 84706c'));
  const { between } = dice('embers');
  for (let patch = 0; patch < 26; patch++)
    softLight(pen, between(0, WIDTH), between(430, 880), between(60, 190), 0.4, '#2a2024', 0.22);
  for (let spark = 0; spark < 130; spark++) {
    // Sparks start at 200, well above the horizon at 346, so some of them hang in the air.
    const [x, y] = [between(0, WIDTH), between(200, HEIGHT)];
    glow(pen, x, y, between(5, 13), 0.9, '#ff8a3a');
    disc(pen, x, y, between(0.8, 2), '#ffe0a0');
  }
}

/** Altar for rain: steps, a table, and the creed of the yellow scarves. */
const altar: Piece = {
  box: box(-190, -170, 190, 30),
  // Painted from the ground up and from back to front: each step hides part of the one below it,
  // then come the table, the banners and the stick on top.
  paint(pen, season) {
    for (const [half, y] of [
      [170, 14],
      [124, -14],
      [80, -42],
    ] as const) {
      // The upper face of a step is 30 deep and narrows by 22 on each side. For the lowest it
      // reaches from 14 back to -16, and the next step's front, which ends at 1, stands on it.
      const edge = `M${-half} ${y}L${-half + 22} ${y - 30}H${half - 22}L${half} ${y}Z`;
      inked(pen, edge, '#d8c79a', 2.4);
      inked(pen, `M${-half} ${y}H${half}V${y + 15}H${-half}Z`, '#a38f66', 2.4);
    }
    inked(pen, 'M-30 -70V-98H30V-70Z', '#8c2a1c', 2.4);
    for (const [x, y] of [
      [-140, 2],
      [-96, -26],
      [96, -26],
      [140, 2],
    ] as const) {
      // Each banner gets its own saved state, otherwise the shifts and the scale of 2.4 would add
      // up from one to the next.
      pen.save();
      pen.translate(x, y);
      pen.scale(2.4, 2.4);
      banner('黄', '#c98a1e').paint(pen, season);
      pen.restore();
    }
    // The dark line is 2.4 wider than the light one after it, which leaves a rim of 1.2 on each
    // side.
    line(pen, 'M0 -98V-150', 5, INK);
    line(pen, 'M0 -98V-150', 2.6, '#e9bd69');
  },
};

/**
 * The keys are the names that a sight may use. A later key would replace one of the same name from
 * SIGHTS.
 */
const THINGS = {
  ...SIGHTS,
  altar,
  rice: field(66, 'rice'),
  city: LANDMARKS.city('', '黄').place,
  gate: LANDMARKS.gate('广宗', '黄').place,
  army: LANDMARKS.camp('', '黄').place,
  harbour: LANDMARKS.harbour('', '黄').place,
  tall: tree('tall', 0.3, 2),
  round: tree('round', 0.7, 2),
};
/**
 * The name is checked against THINGS when compiling, so an entry cannot ask for a piece that is
 * not there.
 */
type Sight = readonly [thing: keyof typeof THINGS, x: number, y: number, size?: number];

interface Battleground extends Land {
  sights: readonly Sight[];
  /**
   * Runs after everything else is painted; without it the land keeps its own colours.
   */
  weather?: (pen: Pen) => void;
}

/** Trees behind the armies, and close to both edges. */
const wood = (kinds: readonly ('tall' | 'round' | 'bamboo')[]): Sight[] => {
  // The kinds themselves are the key of the dice, so "tall,round" and "bamboo" roll under
  // different words.
  const { between, pick } = dice(kinds.join());
  // Steps of 76 carry 22 trees from 0 to 1596, the whole width, and the shift of up to 24 breaks
  // the even row.
  const far = Array.from({ length: 22 }, (_, at): Sight => {
    return [pick(kinds), at * 76 + between(-24, 24), 376 + between(0, 30), between(0.8, 1.2)];
  });
  // Even numbers stand at the right edge and odd ones at the left, at most 150 from it, which
  // leaves the middle free for the fight. They come down from 440 to 748.
  const near = Array.from({ length: 8 }, (_, at): Sight => {
    const away = between(20, 150);
    return [pick(kinds), at % 2 ? away : WIDTH - away, 440 + at * 44, between(1.2, 1.7)];
  });
  return [...far, ...near];
};

/**
 * Each entry spreads a base land first and then sets its own values, so the order matters: what
 * comes after the spread wins.
 */
const BATTLEGROUNDS: Readonly<Record<string, Battleground>> = {
  paddy: {
    ...GRASS,
    season: 'summer',
    relief: 0.7,
    sights: [
      ...[130, 400, 1180, 1450].map((x): Sight => ['rice', x, 420, 1.1]),
      ['farm', 270, 384],
      ['hamlet', 1320, 386],
      ['rice', 40, 560, 1.5],
      ['rice', 1570, 580, 1.5],
    ],
  },
  forest: {
    ...GRASS,
    season: 'autumn',
    relief: 0.9,
    sights: wood(['tall', 'round']),
    weather: dusk,
  },
  marsh: {
    ...GRASS,
    season: 'summer',
    relief: 0.6,
    feature: 'river',
    sights: [
      ...[60, 190, 330, 1230, 1380, 1520].map(
        (x, at): Sight => ['reeds', x, 424 + (at % 3) * 16, 1.6],
      ),
      ...[40, 150, 1440, 1560].map((x, at): Sight => ['reeds', x, 600 + (at % 2) * 70, 2.4]),
    ],
    weather: haze,
  },
  storm: {
    ...EARTH,
    season: 'summer',
    relief: 1.2,
    sights: [
      ['ruin', 330, 400, 1.3],
      ['tablet', 520, 392, 1.3],
      ['ruin', 1240, 404, 1.4],
    ],
    sun: HIDDEN,
    weather: storm,
  },
  peaks: {
    ...SNOW,
    relief: 1.7,
    sights: [
      ['tower', 360, 400, 1.1],
      ['tower', 1240, 400, 1.1],
    ],
    weather: snowfall,
  },
  altar: {
    ...EARTH,
    season: 'autumn',
    sights: [
      ['altar', 800, 372, 1],
      ['camp', 330, 400, 1.2],
      ['camp', 1270, 400, 1.2],
    ],
    sun: HIDDEN,
    weather: storm,
  },
  orchard: {
    ...GRASS,
    season: 'spring',
    relief: 0.8,
    sights: [
      ...[90, 250, 410, 1190, 1350, 1510].map(
        (x, at): Sight => ['peaches', x, 388 + (at % 2) * 20, 1.5],
      ),
      ['pavilion', 800, 372, 1.2],
      ['peaches', 60, 540, 2.2],
      ['peaches', 1540, 560, 2.2],
    ],
    weather: dawn,
  },
  harbour: {
    ...EARTH,
    season: 'summer',
    relief: 0.6,
    feature: 'river',
    sights: [
      ['wreck', 420, 392, 1.1],
      ['junk', 700, 388, 0.5],
      ['wreck', 1180, 396, 1.2],
      ['logs', 110, 520, 1.6],
      ['logs', 1480, 540, 1.6],
    ],
    weather: dusk,
  },
  campfires: {
    ...GRASS,
    season: 'summer',
    sights: [
      ['camp', 300, 400, 1.3],
      ['camp', 470, 384, 1],
      ['camp', 1130, 384, 1],
      ['camp', 1300, 400, 1.3],
    ],
    sun: HIDDEN,
    weather: night,
  },
  bamboo: { ...GRASS, season: 'summer', relief: 0.8, sights: wood(['bamboo']), weather: haze },
  ashes: {
    ...EARTH,
    season: 'autumn',
    sights: [
      ['blaze', 260, 404, 0.9],
      ['ruin', 430, 396, 1.2],
      ['ruin', 1180, 398, 1.2],
      ['blaze', 1330, 406, 0.9],
    ],
    sun: HIDDEN,
    weather: embers,
  },
  rampart: {
    ...EARTH,
    season: 'autumn',
    relief: 0.8,
    sights: [
      ['city', 700, 420, 0.62],
      ['drill', 330, 420, 1.3],
      ['carts', 1280, 424, 1.2],
    ],
    weather: dusk,
  },
  granary: {
    ...EARTH,
    season: 'autumn',
    relief: 0.7,
    sights: [
      ['grain', 230, 404, 1.6],
      ['grain', 430, 388, 1.3],
      ['temple', 800, 376, 1.1],
      ['grain', 1170, 388, 1.3],
      ['grain', 1370, 404, 1.6],
      ['carts', 90, 560, 1.7],
      ['carts', 1500, 580, 1.7],
    ],
  },
};

/**
 * Gives undefined for a name without an entry. The places are worked out once here, and the
 * painting itself waits until the picture is drawn.
 */
export function battleground(name: string): Drawing | undefined {
  const land = BATTLEGROUNDS[name];
  if (!land) return undefined;
  // A sight without a size passes undefined on to stand.
  const sights = land.sights.map(([thing, x, y, size]) => stand(THINGS[thing], x, y, size));
  return picture(WIDTH, HEIGHT, (pen) => {
    new Landscape(pen, land, dice(name)).paint();
    // Pieces get the season of the land, so that they can suit the ground they stand on.
    paintPlaced(pen, sights, land.season);
    land.weather?.(pen);
  });
}
