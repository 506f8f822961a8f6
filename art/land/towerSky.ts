/*
 * Paints the sky and hills around the tower for a name such as "ta003", which joins one of eight
 * heights with one of two views. A height gives colours, mist, clouds and light; a view gives the
 * places of the sun, the hills and the cranes. paintSky builds the picture from the back: air,
 * stars, sun or storm, far hills, mist, near hills, more mist, clouds, cranes and a dark rim. Each
 * layer covers the ones before it, so moving a step changes what is hidden.
 */
import { disc, type Pen, rays, screenPicture, softLight, veil } from '../brush';
import type { Drawing } from '../Drawing';
import { dice } from '../dice';
import { downwards, faint, mix, outwards, type Ramp, ramp } from '../ramp';
import {
  FAR,
  type MountainTones,
  NEAR,
  paintCloud,
  paintCranes,
  paintMassifs,
  tonesOf,
} from '../world/mountains';

/** Surroundings of the tower at a height. */
interface Height {
  /**
   * Colours of the air from the top of the picture downwards.
   */
  air: Ramp;
  /** The sun or the moon, its light, and how much of the usual size it has. */
  body?: { tone: Ramp; light: string; size: number; rays?: boolean };
  /**
   * Colours of the front hills; the far ones are usually paler, which gives depth.
   */
  near: MountainTones;
  far: MountainTones;
  /**
   * Colour of the bands of mist, and also part of the key for the dice, so a new colour moves the
   * stars and clouds too.
   */
  mist: string;
  /** The part of the hills that still rises above the mist. */
  hills: number;
  /**
   * Number of clouds; 0 leaves the hills bare.
   */
  clouds: number;
  /**
   * Number of stars. Any at all also keep the cranes away.
   */
  stars?: number;
  /**
   * Brings the storm, and keeps the cranes away.
   */
  lightning?: boolean;
}

/** Hills of two colours, in a mist of a third. */
function hillsOf(top: string, foot: string, mist: string, ridge = '#f2d58c'): MountainTones {
  // The slope goes from its top colour to the foot colour halfway down, then turns towards the
  // mist and fades out. The last stop is the mist colour at zero opacity, so the foot of a hill
  // melts away without an edge.
  return {
    slope: [
      [0, top],
      [0.5, foot],
      [0.84, faint(mix(foot, mist, 0.6), 0.8)],
      [1, faint(mist, 0)],
    ],
    ridge: faint(ridge, 0.6),
    strokes: [faint(mix(top, '#000000', 0.4), 0.36), faint(mix(foot, '#ffffff', 0.5), 0.34)],
  };
}

const RED_SUN = ramp('cf4329 → e2835a 70 % → f0bd8c');
const MOON = ramp('fffdf0 → f3e7bf');

/** Surroundings from the foot of the tower up to heaven. */
const HEIGHTS: readonly Height[] = [
  {
    air: ramp('2f6573 → 6c9d9a 24 % → d8c692 54 % → f1e3bb 72 % → e9dcb8'),
    body: { tone: RED_SUN, light: '#ffe8b0', size: 1 },
    near: NEAR,
    far: FAR,
    mist: '#f3ead0',
    hills: 1,
    clouds: 4,
  },
  {
    air: ramp('3d83a8 → 86bccb 30 % → cfe3d6 62 % → eef0d8'),
    body: { tone: ramp('fff6cf → ffe39a'), light: '#fffbe2', size: 0.56, rays: true },
    near: hillsOf('#1f6a58', '#6fa868', '#eef3dc'),
    far: hillsOf('#7fb3ac', '#b5d0b0', '#eef3dc'),
    mist: '#f4f5e4',
    hills: 1.1,
    clouds: 7,
  },
  {
    air: ramp('5a2b3c → b24d3a 26 % → ea8f4c 50 % → f8c878 70 % → f2d9a0'),
    body: { tone: ramp('ffd27a → f0703a 60 % → d8452c'), light: '#ffd08a', size: 1.25 },
    near: hillsOf('#6a3038', '#b8643c', '#f6d3a0', '#ffd27a'),
    far: hillsOf('#b46a58', '#e0a070', '#f6d3a0', '#ffd27a'),
    mist: '#f8dcae',
    hills: 1,
    clouds: 4,
  },
  {
    air: ramp('1a232f → 34444f 34 % → 63757a 64 % → 93a09a'),
    near: hillsOf('#1b2c36', '#3f5a5e', '#93a09a', '#a9c6cc'),
    far: hillsOf('#42555f', '#6c7f82', '#93a09a', '#a9c6cc'),
    mist: '#a6b2ac',
    hills: 1,
    clouds: 0,
    lightning: true,
  },
  {
    air: ramp('6f97ad → a9c6d1 34 % → dce8e6 62 % → f2f2e8'),
    body: { tone: ramp('fffbe8 → f6e2bc'), light: '#ffffff', size: 0.8 },
    ...tonesOf(true),
    mist: '#f4f5f0',
    hills: 1.1,
    clouds: 3,
  },
  {
    air: ramp('a8622e → e2a24c 28 % → f8d888 56 % → fff0c4'),
    body: { tone: ramp('fffbe0 → ffe08a'), light: '#fff2b8', size: 1.1, rays: true },
    near: hillsOf('#6b7a5a', '#c0a468', '#fff0c8'),
    far: hillsOf('#c9a468', '#e8cc90', '#fff0c8'),
    mist: '#fff3d2',
    hills: 0.62,
    clouds: 13,
  },
  {
    air: ramp('070d22 → 14244a 34 % → 2c4a76 66 % → 5d7fa0'),
    body: { tone: MOON, light: '#bcd3ee', size: 0.86 },
    near: hillsOf('#0e1c38', '#2a4668', '#6f90b0', '#cfe0f2'),
    far: hillsOf('#26406a', '#46688e', '#6f90b0', '#cfe0f2'),
    mist: '#86a3be',
    hills: 0.8,
    clouds: 0,
    stars: 170,
  },
  {
    air: ramp('1d1240 → 532f78 30 % → a65a90 56 % → eea68c 78 % → ffd8a8'),
    body: { tone: ramp('fff8dc → ffd38a'), light: '#ffe0b0', size: 1.4, rays: true },
    near: hillsOf('#4a2c68', '#a0608e', '#ffd6b0', '#ffe6a8'),
    far: hillsOf('#7d4a88', '#d08a98', '#ffd6b0', '#ffe6a8'),
    mist: '#ffe0c4',
    hills: 0.5,
    clouds: 12,
    stars: 90,
  },
];

/** Part of the sky behind a figure, with the sun behind his head. */
interface View {
  /**
   * The radius is the full size, which the body of a height then scales: 128 at a size of 1.25
   * gives 160.
   */
  sun: readonly [x: number, y: number, radius: number];
  far: Parameters<typeof paintMassifs>[2];
  near: Parameters<typeof paintMassifs>[2];
  cranes: Parameters<typeof paintCranes>[2];
}

/**
 * A hill is its x, the y of its foot, half its width and its height. The feet of the near row lie
 * lower in the picture than those of the far one.
 */
const FROM_TERRACE: View = {
  sun: [782, 258, 128],
  far: [
    [40, 470, 170, 210],
    [250, 480, 140, 150],
    [640, 470, 130, 90],
    [930, 470, 160, 190],
    [1180, 480, 200, 250],
    [1390, 480, 160, 200],
  ],
  near: [
    [110, 640, 180, 190],
    [1000, 640, 170, 170],
    [1260, 660, 190, 220],
  ],
  cranes: [
    [880, 150, 1.1],
    [918, 128, 0.8],
    [856, 122, 0.66],
  ],
};

/**
 * Here the sun stands further right and higher than from the terrace, and the hills leave other
 * gaps.
 */
const FROM_STAIRS: View = {
  sun: [1046, 140, 116],
  far: [
    [60, 420, 170, 200],
    [330, 430, 170, 170],
    [560, 420, 150, 130],
    [820, 420, 130, 110],
    [1330, 430, 160, 160],
  ],
  near: [
    [120, 600, 190, 170],
    [370, 610, 130, 110],
    [1180, 720, 230, 210],
  ],
  cranes: [
    [620, 130, 1.1],
    [660, 108, 0.8],
    [590, 102, 0.66],
  ],
};

/**
 * Sky round the tower: "ta001" to "ta008" from its terraces, "st001" to "st008" from its stairs.
 */
export function towerSky(name: string): Drawing | undefined {
  // The digits count from 1: "ta003" gives 3 and so index 2. A number outside 1 to 8, or text that
  // is no number, finds no height, and the result is undefined.
  const height = HEIGHTS[Number(name.slice(2)) - 1];
  // Any beginning other than "st" gets the view from the terrace.
  const view = name.startsWith('st') ? FROM_STAIRS : FROM_TERRACE;
  return height && screenPicture((pen) => paintSky(pen, height, view));
}

function paintSky(pen: Pen, height: Height, view: View): void {
  const { air, near, far, mist, hills } = height;
  // The x of the sun is part of the key, so the two views of one height roll under different
  // words. Stars and clouds share these dice in turn; another number of stars therefore shifts all
  // the clouds.
  const chance = dice(`${mist} ${view.sun[0]}`);
  veil(pen, downwards(pen, air, -40, 760));
  // Stars come before the moon or sun, which then covers those behind it.
  if (height.stars) {
    for (let star = 0; star < height.stars; star++) {
      const size = chance.between(0.6, 2.1);
      const place = [chance.between(-160, 1440), chance.between(-90, 380)] as const;
      disc(pen, ...place, size, faint('#fff8dc', chance.between(0.3, 0.95)));
    }
  }
  if (height.body) paintBody(pen, height.body, view);
  if (height.lightning) paintStorm(pen);
  // Scales only the height of a hill and leaves its foot in place: 250 high at 0.62 becomes 155.
  const rise = (massifs: View['far']) =>
    massifs.map(([x, y, half, high]) => [x, y, half, high * hills] as const);
  paintMassifs(pen, far, rise(view.far));
  // Mist between the two rows of hills pushes the far one back.
  softLight(pen, 640, 462, 1000, 0.95, mist, 0.08);
  paintMassifs(pen, near, rise(view.near));
  // Three more bands, two side by side and a wide one below, veil the feet of the near hills.
  softLight(pen, 260, 636, 760, 1, mist, 0.13);
  softLight(pen, 1060, 650, 700, 1, mist, 0.13);
  softLight(pen, 640, 760, 1300, 1, mist, 0.16);
  for (let cloud = 0; cloud < height.clouds; cloud++) {
    // One roll sets both height and size, so lower clouds are larger and seem nearer: 0.5 gives a
    // y of 430 and a size of 0.8.
    const low = chance.between(0, 1);
    paintCloud(pen, chance.between(-120, 1400), 210 + 440 * low, 0.4 + 0.8 * low);
  }
  if (!height.stars && !height.lightning) paintCranes(pen, '#3c5a58', view.cranes);
  // Clear up to 60 % of the way out, then darker up to an opacity of about 0.42 at the rim. It is
  // laid on last, so it dims all the layers alike.
  const dusk = ramp('2a1a1400 → 2a1a1400 60 % → 2a1a146b');
  veil(pen, outwards(pen, dusk, 660, 350, 860));
}

/**
 * Light first, then the rays, then the disc, which hides the point where the rays meet.
 */
function paintBody(pen: Pen, body: NonNullable<Height['body']>, { sun: [x, y, full] }: View): void {
  const radius = full * body.size;
  softLight(pen, x + 10, y + 12, 440, 0.94, body.light);
  if (body.rays) {
    // The rays start at half strength and fade to nothing in the same colour.
    const tone: Ramp = [
      [0, faint(body.light, 0.5)],
      [1, faint(body.light, 0)],
    ];
    rays(pen, x, y, { count: 14, reach: 620, half: 46, tone, turn: 0.12 });
  }
  disc(pen, x, y, radius, downwards(pen, body.tone, y - radius, y + radius));
}

/** Clouds like walls, and a bolt between them. */
function paintStorm(pen: Pen): void {
  // The bolt takes the terrace's sun as its point in both views, as no body is drawn at the height
  // with lightning.
  const [x, y] = FROM_TERRACE.sun;
  // Dice of its own, so the storm uses up none of the rolls of paintSky.
  const chance = dice('storm');
  for (let cloud = 0; cloud < 26; cloud++) {
    const place = [chance.between(-160, 1440), chance.between(-60, 210)] as const;
    softLight(
      pen,
      ...place,
      chance.between(120, 300),
      0.5,
      chance.pick(['#141c26', '#4b5d68']),
      0.4,
    );
  }
  softLight(pen, x, y + 40, 380, 0.5, '#d6ecff');
  // A closed outline, not a line: it runs down one side to a point 328 below the start and back up
  // the other, ending 30 to the right of where it began.
  const bolt = new Path2D(
    `M${x - 30} ${y - 190}l34 96l-30 10l46 92l-34 12l52 118l-22-96l32-12l-48-92l30-12l-30-116Z`,
  );
  // The saved state keeps the glow of the shadow from spreading to the hills and mist painted
  // afterwards.
  pen.save();
  pen.shadowColor = '#bfe4ff';
  pen.shadowBlur = 40;
  pen.fillStyle = '#f4fbff';
  pen.fill(bolt);
  pen.restore();
}
