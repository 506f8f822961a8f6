import { at, line, type Pen, SCREEN, screenPicture, softLight, veil } from '../brush';
import type { Drawing } from '../Drawing';
import { dice } from '../dice';
import { LANDMARKS } from '../land/landmarks';
import { SIGHTS } from '../land/sights';
import { downwards, type Ramp, ramp } from '../ramp';
import { type Placed, paintPlaced, scaled } from '../world/Piece';
import { LANDS, type Land, Landscape } from '../world/scenes/Landscape';

/** Density of the lands, which is low as they lie behind people. */
const DENSITY = 0.8;
/** The entrance of the stronghold on the screen; who holds it stands to the right of it. */
const X = 300;
const Y = 372;
const SHORE = 436;

interface Stronghold {
  land: Land;
  mark: keyof typeof LANDMARKS;
  /** Name on its board, if it has one, and on its flags. */
  name?: string;
  holder: string;
  size: number;
  /** Additional objects by their place on the screen. */
  sights?: readonly (readonly [keyof typeof SIGHTS, x: number, y: number, size: number])[];
  /** Whether it lies on a broad stream. */
  isAfloat?: true;
  /** Colours all of it. */
  mood?: Ramp;
}

/** Strongholds of great opponents, by the number of their chapter. */
const STRONGHOLDS: Readonly<Record<string, Stronghold>> = {
  // 黄巾余烬
  1: {
    land: { ...LANDS.spring, sky: ramp('d98f52 → ebb674 45 % → f3dcae') },
    mark: 'city',
    holder: '黄',
    size: 0.92,
    sights: [
      ['blaze', 700, 350, 0.9],
      ['blaze', 110, 400, 0.8],
      ['ruin', 760, 410, 1],
    ],
  },
  // 汜水雄关
  2: {
    land: { ...LANDS.pass, feature: undefined, sky: ramp('8fa5ad → c3cdc4 45 % → ebe2c4') },
    mark: 'gate',
    name: '汜水关',
    holder: '董',
    size: 0.95,
    sights: [['camp', 740, 380, 0.7]],
  },
  // 寿春伪宫
  3: {
    land: { ...LANDS.summer, sky: ramp('b07a9a → e0a98c 45 % → f5dcb0') },
    mark: 'hall',
    holder: '仲',
    size: 0.92,
    sights: [
      ['temple', 720, 352, 1],
      ['lamps', 650, 420, 1],
    ],
  },
  // 乌巢粮营
  4: {
    land: { ...LANDS.night, feature: undefined },
    mark: 'camp',
    holder: '袁',
    size: 0.95,
  },
  // 赤壁连营
  5: {
    land: { ...LANDS.summer, relief: 0.85, sky: ramp('8e3b2e → d9743e 45 % → f3c07a') },
    mark: 'harbour',
    holder: '曹',
    size: 0.9,
    isAfloat: true,
    mood: ramp('ff9a6a → ffd0a0 50 % → ffe6c8'),
  },
  // 五丈秋风
  6: {
    land: { ...LANDS.autumn, relief: 1.2, sky: ramp('5d6f8a → b79a88 45 % → ecc690') },
    mark: 'camp',
    holder: '魏',
    size: 0.95,
    mood: ramp('b8bcd8 → f0dcc8 50 % → ffe8c8'),
  },
};

/** Fires and lamps, which are painted over the dark. */
const FIRES: Readonly<Record<string, readonly (readonly [x: number, y: number, size: number])[]>> =
  {
    4: [
      [420, 330, 1.3],
      [620, 372, 1.1],
      [200, 410, 0.9],
    ],
    5: [
      [470, 382, 0.9],
      [700, 380, 0.8],
    ],
  };

/** Paints the stream from the far bank to the near one. */
function paintStream(pen: Pen): void {
  const water = new Path2D(
    'M-170 292C200 276 500 300 900 284S1300 296 1450 288V452C1100 476 800 440 480 462S60 440-170 466Z',
  );
  line(pen, water, 8, '#f0e4c0');
  pen.fillStyle = downwards(pen, ramp('b8d0c0 → 5d9698 40 % → 35707a'), 280, 470);
  pen.fill(water);
  const { between } = dice('waves');
  let waves = '';
  for (let one = 0; one < 70; one++) {
    waves += `M${between(-150, 1430)} ${between(304, 440)}h${between(14, 50)}`;
  }
  line(pen, waves, 1.8, '#e6f0e288');
}

function paintStronghold(pen: Pen, id: string, { land, mark, ...its }: Stronghold): void {
  at(pen, SCREEN.left, SCREEN.top, 1, () => new Landscape(pen, land, dice(`elite ${id}`)).paint());
  if (its.isAfloat) paintStream(pen);
  const y0 = its.isAfloat ? SHORE : Y;
  const { place, around = [] } = {
    around: undefined,
    ...LANDMARKS[mark](its.name ?? '', its.holder),
  };
  const placed = (x: number, y: number, size: number, piece: Placed['piece']) => ({
    piece: scaled(piece, size),
    x,
    y,
  });
  const pieces = [
    placed(X, y0, its.size, place),
    ...around.map(({ piece, x, y }) =>
      placed(X + x * its.size, y0 + y * its.size, its.size, piece),
    ),
    ...(its.sights ?? []).map(([sight, x, y, size]) => placed(x, y, size, SIGHTS[sight])),
  ];
  paintPlaced(pen, pieces, land.season);
  if (its.mood) {
    pen.globalCompositeOperation = 'multiply';
    veil(pen, downwards(pen, its.mood, 0, 720));
    pen.globalCompositeOperation = 'source-over';
  }
  for (const [x, y, size] of FIRES[id] ?? []) {
    softLight(pen, x, y - 30, 190 * size, 0.7, '#ff8a3a');
    at(pen, x, y, size, () => SIGHTS.blaze.paint(pen, land.season));
  }
}

/** The picture of an elite chapter. */
export default (id: string): Drawing | undefined => {
  const stronghold = STRONGHOLDS[id];
  return (
    stronghold && {
      ...screenPicture((pen) => paintStronghold(pen, id, stronghold)),
      density: DENSITY,
    }
  );
};
