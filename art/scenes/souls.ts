/*
 * Paints the roof of a tower by night with a weapon above its platform, and apart from it five
 * beasts, a halo and a spark. The beasts aren't part of the roof scene but pictures of their own,
 * in one common size. ALTAR and BLADE from soulPlaces give the places of platform and light, and
 * HAUNTS the ends of the bonds, so whatever is laid over the scene has to use the same points.
 */
import { ALTAR, BLADE, HAUNTS } from '@/modules/tower/soul/soulPlaces';
import { AZURE, bodyOf, type Joint, paintBody, paintDragonHead } from '../beasts/dragon';
import { paintBeast } from '../beasts/game';
import { paintGreatBird } from '../beasts/greatBird';
import {
  at,
  disc,
  glow,
  line,
  oval,
  type Pen,
  picture,
  rays,
  screenPicture,
  softLight,
  veil,
} from '../brush';
import { dice } from '../dice';
import { paintFireBowl } from '../land/fire';
import { paintPlatform } from '../land/platform';
import { downwards, faint, outwards, ramp } from '../ramp';
import { placeThing } from '../things/paintThing';
import { type MountainTones, paintCloud, paintMassifs, paintMist } from '../world/mountains';

// The souls

const beast = (paint: (pen: Pen) => void) => picture(300, 280, paint);

/** Joints from the tip of the tail to the neck. */
const COILS: readonly Joint[] = [
  [560, 96, 10],
  [574, 170, 30],
  [520, 236, 50],
  [430, 262, 64],
  [352, 312, 72],
  [362, 420, 76],
  [452, 470, 76],
  [528, 420, 76],
  [500, 330, 76],
  [418, 270, 78],
  [346, 232, 80],
  [318, 186, 80],
];

/**
 * The coils are drawn in a larger space and shrunk to 0.52, which puts x 560 at about 291 of the
 * 300 available. The head follows the body in order to cover the open end of the neck.
 */
const dragon = beast((pen) =>
  at(pen, 0, 0, 0.52, () => {
    const body = bodyOf(COILS);
    paintBody(pen, body, 0, body.length, 1, AZURE);
    paintDragonHead(pen, 304, 178, 1, AZURE);
  }),
);

/** A beast that walks on a cloud. */
const walker = (kind: string, x: number) =>
  beast((pen) => {
    // Two clouds lie behind the beast. The third is painted after it and lower down, so that the
    // feet sink into it.
    paintCloud(pen, 92, 240, 0.72);
    paintCloud(pen, 208, 242, 0.72);
    at(pen, x, 226, 1.16, () => paintBeast(pen, kind));
    paintCloud(pen, 150, 256, 0.86);
  });

const flier = (kind: 'vermilion' | 'golden', y: number) =>
  beast((pen) => at(pen, 150, y, 0.84, () => paintGreatBird(pen, kind)));

/**
 * The keys are the names that callers use and differ from the kinds handed to the painters:
 * basaltic is painted as a tortoise. The export offers this list as `beast`, which isn't the
 * helper of that name above.
 */
const souls = {
  dragon,
  tiger: walker('white_tiger', 150),
  suzaku: flier('vermilion', 136),
  basaltic: walker('tortoise', 142),
  roc: flier('golden', 146),
};

/** Light round a soul, in the colour of its node. */
const halo = picture(300, 300, (pen) => {
  // White throughout, with only the opacity changing, so that the picture brings no hue of its
  // own.
  const tone = ramp('ffffffb0 → ffffff00');
  rays(pen, 150, 150, { count: 16, reach: 148, half: 15, tone });
  softLight(pen, 150, 150, 150, 0.85, '#ffffff');
});

/** Spark that flies from the weapon to a soul, in its colour. */
const spark = picture(48, 48, (pen) => {
  softLight(pen, 24, 24, 24, 1, '#ffffff');
  disc(pen, 24, 24, 6, '#ffffff');
});

// The roof of the tower

const NIGHT: MountainTones = {
  slope: ramp('123a50 → 2c6470 50 % → 86a09480 84 % → d8b88c00'),
  ridge: faint('#f2d58c', 0.5),
  strokes: ['rgba(4,22,40,0.4)', 'rgba(190,226,214,0.2)'],
};

function paintStars(pen: Pen): void {
  const { between } = dice('souls');
  for (let star = 0; star < 260; star++) {
    const [x, y] = [between(-160, 1440), between(-90, 420)];
    // One star in five is warm. The factor dims stars towards the horizon: at y 420 it is about
    // 0.19. It would turn negative beyond 520, so the range of y must stay above that.
    const tone = faint(star % 5 ? '#e4f4ff' : '#ffe9b0', between(0.2, 0.9) * (1 - y / 520));
    disc(pen, x, y, between(0.5, 1.7), tone);
  }
}

/** Lines of light that tie the souls to the weapon and to one another. */
function paintBonds(pen: Pen): void {
  const { x, y } = BLADE;
  pen.lineCap = 'round';
  line(pen, oval(x, y, 218), 9, 'rgba(255,214,130,0.1)');
  line(pen, oval(x, y, 218), 1.8, 'rgba(255,226,160,0.62)');
  line(pen, oval(x, y, 206), 1, 'rgba(255,226,160,0.4)');
  // Pairs every point with every other in both directions. They are joined into a single path, so
  // a line that occurs twice doesn't become brighter than the rest.
  const star = HAUNTS.map((one) =>
    HAUNTS.map((other) => `M${one.x} ${one.y}L${other.x} ${other.y}`),
  );
  line(pen, star.flat().join(''), 1.1, 'rgba(255,226,160,0.24)');
  for (const { x: left, y: top } of HAUNTS) {
    // A wide faint stroke under a narrow bright one makes the line seem to shine.
    line(pen, `M${x} ${y}L${left} ${top}`, 8, 'rgba(255,226,160,0.12)');
    line(pen, `M${x} ${y}L${left} ${top}`, 2, 'rgba(255,240,200,0.5)');
  }
}

function paintWeapon(pen: Pen): void {
  const made = { shaft: 'ebony', blade: 'steel', trim: 'gold', tassel: 'red', gold: 'gold' };
  // Three figures at one place and scale make up the weapon; moving one alone would pull it apart.
  for (const figure of ['pole', 'plume', 'glaive'])
    placeThing(pen, figure, { x: ALTAR.x, y: ALTAR.y - 118, scale: 2.4, made });
}

const altar = screenPicture((pen) => {
  const { x, y } = ALTAR;
  const sky = ramp('081428 → 113450 34 % → 2f6474 56 % → b08868 72 % → c9a87c');
  veil(pen, downwards(pen, sky, -90, 720));
  paintStars(pen);
  veil(pen, outwards(pen, ramp('ffe0a0a0 → ffb46040 46 % → ffb46000'), BLADE.x, BLADE.y, 470));
  paintMassifs(pen, NIGHT, [
    [60, 560, 200, 230],
    [330, 570, 180, 150],
    [1180, 560, 190, 190],
    [1390, 570, 190, 240],
  ]);
  paintMist(pen, 640, 560, 1000, 74, 0.8);
  paintBonds(pen);
  for (const [left, top, size] of [
    [430, 596, 0.9],
    [1200, 590, 1],
    [250, 620, 1.2],
  ] as const)
    paintCloud(pen, left, top, size);
  paintPlatform(pen, {
    x,
    y,
    halfWidth: 226,
    halfDepth: 56,
    height: 90,
    ring: [26, 13],
    paved: true,
  });
  paintFireBowl(pen, x - 176, y + 6);
  paintFireBowl(pen, x + 176, y + 6);
  glow(pen, x, y, 130, 0.8, '#ffe0a0', 0.3);
  glow(pen, BLADE.x, BLADE.y, 190, 0.55, '#ffd890');
  paintWeapon(pen);
  // A second, much weaker light goes over the weapon, so that the blade seems to stand in the glow
  // and not merely before it.
  glow(pen, BLADE.x, BLADE.y, 110, 0.16, '#ffe2a8');
  paintMist(pen, 640, 700, 1000, 60, 0.7);
});

export default { altar, halo, spark, beast: souls };
