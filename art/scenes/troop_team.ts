/*
 * Builds two scene layers in one set of coordinates, and a family of small labels. The tent is a
 * full screen picture painted from back to front: evening sky, canvas sides, posts, roof edge,
 * table, and last a darkening towards the edges. The fence is a picture of its own that shifts its
 * origin, so that it is laid out in the same screen coordinates and meets the posts and the table
 * edge. TABLE is the height that ties the two together; the labels depend on neither.
 */
import {
  disc,
  glow,
  inked,
  inside,
  line,
  oval,
  type Pen,
  picture,
  rect,
  SCREEN,
  screenPicture,
  softLight,
  writeEdged,
} from '../brush';
import { dice } from '../dice';
import { flame, smoke } from '../land/fire';
import { watchTower } from '../land/fort';
import { paintColumn, paintHungLantern } from '../land/rooms';
import { paintStockade } from '../land/stockade';
import { GOLD_EDGE, INK } from '../palette';
import { downwards, outwards, type Ramp, ramp, sideways } from '../ramp';
import { man, standard } from '../troops/ranks';
import { FAR, NEAR, paintMassifs, paintMist } from '../world/mountains';
import { type Placed, paintPlaced, stand } from '../world/Piece';
import { crates, drum, tent as shelter, weaponRack } from '../world/props';

const [RIGHT, BOTTOM] = [SCREEN.left + SCREEN.width, SCREEN.top + SCREEN.height];
/** Upper edge of the table, and positions of the tent's posts. */
const TABLE = 536;
/**
 * The fence picture runs from 354 to 926 and so begins 10 units inside each post's middle; a post
 * that moves needs FENCE to move with it.
 */
const POSTS = [344, 936] as const;
/** Position of the fence round the enemy's camp, which covers the people behind it. */
const FENCE = { left: 354, top: 300, width: 572, height: TABLE - 300 } as const;
/** Heights of the points, and of the ground. */
const POINTS = 402;
/**
 * The trunks stand from 402 to 490; the 46 units from there down to TABLE are bare ground.
 */
const FOOT = 490;

/** The sky over the enemy's camp in the evening. */
function paintOutside(pen: Pen): void {
  const sky = ramp('b9583c → e08a54 30 % → f2c07c 62 % → f6e0ae');
  // The sky reaches from 300 to 980 because the tied canvas swings back as far as 330 on the left
  // and 950 on the right; a narrower sky would leave a gap beside it.
  rect(pen, 300, SCREEN.top, 680, 640, downwards(pen, sky, SCREEN.top, 420));
  softLight(pen, 640, 200, 420, 0.8, '#ffe9b4');
  disc(pen, 640, 196, 168, downwards(pen, ramp('c9341f → e0714a 70 % → ecb183'), 28, 364));
  paintMassifs(pen, FAR, [
    [420, 360, 150, 150],
    [860, 360, 150, 170],
  ]);
  paintMassifs(pen, NEAR, [
    [350, 400, 130, 150],
    [930, 400, 130, 130],
  ]);
  paintMist(pen, 640, 372, 460, 56, 0.95);
  smoke(pen, 430, 350, 18, 120, 'camp', 0.5);
  smoke(pen, 872, 350, 16, 140, 'fires', 0.5);
}

/** Canvas hangs in folds; the light falls on it from the opening. */
const CANVAS = ramp('2c130d → 5a2a1a 30 % → 8a4a2a 72 % → c07a46');

function paintSide(pen: Pen, isLeft: boolean): void {
  pen.save();
  // The right side is the left one mirrored: x becomes 1280 - x, so the tied edge at 330 lands at
  // 950. The coordinates below are written for the left side alone.
  if (!isLeft) {
    pen.translate(1280, 0);
    pen.scale(-1, 1);
  }
  const cloth = `M${SCREEN.left} ${SCREEN.top}H500C470 60 392 150 372 300Q364 372 330 396Q352 450 356 ${TABLE + 4}H${SCREEN.left}Z`;
  inked(pen, cloth, sideways(pen, CANVAS, SCREEN.left, 400), 3);
  inside(pen, cloth, () => {
    const { between } = dice('canvas');
    for (let x = SCREEN.left + 20; x < 480; x += between(34, 52)) {
      // Folds are gathered at the band and released below it. From x 400 a fold goes to min(400,
      // 314) = 314 at the tie and to 384 at the foot; from x 200 the minimum keeps 200, so folds
      // left of about 304 hang almost straight.
      const [tie, foot] = [Math.min(x, 322 - (480 - x) * 0.1), x * 0.96];
      const fold = `M${x} ${SCREEN.top}C${x - 6} 120 ${tie} 260 ${tie} 392Q${tie + 6} 460 ${foot} 560`;
      line(pen, fold, 15, 'rgba(24,6,4,0.3)');
      line(pen, `${fold}`, 3, 'rgba(255,206,150,0.16)');
    }
  });
  // The band that holds it back, with its tassel
  inked(
    pen,
    'M286 384Q318 404 350 386L352 404Q318 424 284 402Z',
    downwards(pen, GOLD_EDGE, 384, 420),
  );
  line(pen, 'M342 402V436', 7, INK);
  line(pen, 'M342 402V436', 4, '#e0ae55');
  pen.restore();
}

const PELMET = ramp('7a1f16 → a8382a 55 % → 6a1a12');

/** Along the roof hangs a red edge of cloth in scallops. */
function paintPelmet(pen: Pen): void {
  const [step, foot] = [80, 34];
  let edge = `M${SCREEN.left} ${SCREEN.top}V${foot}`;
  // A scallop starts where the last one ended and hangs down to 56, half way to its control point
  // at 78. The loop goes on until the hem reaches or passes RIGHT, so no gap is left at that end.
  for (let x = SCREEN.left; x < RIGHT; x += step)
    edge += `Q${x + step / 2} ${foot + 44} ${x + step} ${foot}`;
  inked(pen, `${edge}V${SCREEN.top}Z`, downwards(pen, PELMET, -40, 60), 3);
  pen.save();
  pen.translate(0, -7);
  // The gold trim follows the scallops only, 7 units above the hem. The slice drops everything up
  // to and including "V34", and the replacement puts a new start at the hem's left end, so that no
  // gold runs down the side.
  line(
    pen,
    edge
      .slice(edge.indexOf('V') + 3 + `${foot}`.length - 2)
      .replace(/^/, `M${SCREEN.left} ${foot}`),
    3.4,
    '#e9bd69',
  );
  pen.restore();
}

/** The board with the map of the war, on which the summons lie. */
function paintTable(pen: Pen): void {
  const wood = ramp('6a3d22 → 8a5430 12 % → 5a3019 60 % → 3a1d0f');
  rect(pen, SCREEN.left, TABLE, SCREEN.width, BOTTOM - TABLE, downwards(pen, wood, TABLE, BOTTOM));
  const { between } = dice('table');
  for (let one = 0; one < 46; one++) {
    const [x, y] = [between(SCREEN.left, RIGHT), between(TABLE + 10, BOTTOM)];
    line(pen, `M${x} ${y}q60 ${between(-3, 3)} ${between(90, 200)} 0`, 1.2, 'rgba(30,12,6,0.35)');
  }
  line(pen, `M${SCREEN.left} ${TABLE}H${RIGHT}`, 8, INK);
  line(
    pen,
    `M${SCREEN.left} ${TABLE}H${RIGHT}`,
    4.6,
    downwards(pen, GOLD_EDGE, TABLE - 3, TABLE + 3),
  );
  // The sheet widens from 1040 units at its far edge to 1180 at the bottom, which makes it lie
  // flat on the table. Roads, rivers and hills run past it in places and are cut by the clip
  // below.
  const map = `M120 556L1160 556L1230 ${BOTTOM}H50Z`;
  inked(pen, map, downwards(pen, ramp('e6d3a0 → d3ba80 50 % → b4945c'), 556, BOTTOM), 2.4);
  inside(pen, map, () => {
    const road = 'M90 700C260 620 380 690 520 640S760 590 900 650S1100 690 1220 610';
    line(pen, road, 5, 'rgba(110,62,34,0.35)');
    line(
      pen,
      'M300 556C330 620 250 680 320 810M820 556C800 620 900 700 860 810',
      9,
      'rgba(70,120,124,0.4)',
    );
    for (let one = 0; one < 26; one++) {
      const [x, y] = [between(120, 1170), between(580, 800)];
      line(pen, `M${x - 18} ${y}q8 -22 18 -24q10 4 18 24`, 2.2, 'rgba(58,33,20,0.4)');
    }
  });
}

/** A candle in a bronze dish. */
function paintCandle(pen: Pen, x: number, y: number): void {
  inked(pen, oval(x, y, 26, 9), '#8a5a2a', 2);
  inked(pen, oval(x, y - 4, 18, 6), '#c9964a', 1.6);
  inked(pen, `M${x - 7} ${y - 6}V${y - 40}H${x + 7}V${y - 6}Z`, '#f3e2bc', 1.8);
  flame(pen, x, y - 40, 7, 24);
  glow(pen, x, y - 50, 150, 0.5);
}

/** The council tent, open towards the enemy's camp. */
const tent = screenPicture((pen) => {
  paintOutside(pen);
  paintSide(pen, true);
  paintSide(pen, false);
  for (const x of POSTS)
    paintColumn(pen, x, 9, SCREEN.top, TABLE, {
      wood: ramp('4a2412 → a8683a 30 % → 6a3a1e 60 % → 34180c'),
      rings: [150, 166],
      base: false,
    });
  paintPelmet(pen);
  paintHungLantern(pen, 404, 40, 0.8);
  paintHungLantern(pen, 876, 40, 0.8);
  paintTable(pen);
  paintCandle(pen, 40, 572);
  paintCandle(pen, 1240, 572);
  // Comes last, so that it darkens all the layers before it; up to 46 % of 900, which is 414 units
  // from the middle, it is fully transparent.
  rect(
    pen,
    SCREEN.left,
    SCREEN.top,
    SCREEN.width,
    SCREEN.height,
    outwards(pen, ramp('1a080400 → 1a080400 46 % → 1a0804a0'), 640, 330, 900),
  );
});

const WOOD: Ramp = ramp('b98a58 → 96663e 45 % → 5e3d26');

/** The enemy's camp before him: tents and guards behind a fence of pointed trunks. */
const fence = picture(FENCE.width, FENCE.height, (pen) => {
  // From here on screen coordinates hold: the tower at 412, 420 lands at 58, 120 of this picture.
  pen.translate(-FENCE.left, -FENCE.top);
  const guard = { weapon: 'spear', livery: 'red', shield: true } as const;
  const placed: Placed[] = [
    stand(watchTower, 412, 420, 1),
    stand(watchTower, 868, 420, 1),
    stand(shelter('#c9b58a'), 476, 414, 1.5),
    stand(shelter('#b99f74'), 806, 414, 1.5),
    stand(standard('帅', '#a5281b', 1.9), 520, 424),
    stand(standard('帅', '#a5281b', 1.9), 770, 424),
    stand(man(guard, true, 1.5), 566, 430),
    stand(man(guard, true, 1.5), 718, 430),
  ];
  // The guards stand at 430, lower than the points at 402, so the fence has to be painted after
  // them to hide their feet.
  paintPlaced(pen, placed, 'autumn');
  paintStockade(pen, {
    from: FENCE.left,
    to: FENCE.left + FENCE.width,
    top: POINTS,
    foot: FOOT,
    step: 16,
    wood: WOOD,
    rails: [434, 468],
  });
  const evening = downwards(pen, ramp('2a0f0800 → 2a0f0878'), POINTS, FOOT);
  // The shade starts 12 units below the points, so that it does not fill the gaps between them.
  rect(pen, FENCE.left, POINTS + 12, FENCE.width, FOOT - POINTS - 12, evening);
  // The ground between the two camps
  const earth = downwards(pen, ramp('8a6a3c → b08c52 40 % → 8f6c3c'), FOOT, TABLE);
  rect(pen, FENCE.left, FOOT, FENCE.width, TABLE - FOOT, earth);
  line(pen, `M${FENCE.left} ${FOOT}H${FENCE.left + FENCE.width}`, 3, INK);
  paintPlaced(
    pen,
    [
      stand(drum, 430, 530, 1.9),
      stand(weaponRack, 548, 528, 1.7),
      stand(weaponRack, 736, 528, 1.7),
      stand(crates, 846, 526, 1.6),
    ],
    'autumn',
  );
});

/** Chances of a find, from almost never to always. */
const RATES = [
  ['极低', '8f9aa0'],
  ['较低', '48a5ed'],
  ['一般', '3ab683'],
  ['较高', 'ffb03a'],
  ['必得', 'e73f5e'],
] as const;

const rate = (name: string) =>
  picture(52, 26, (pen) => {
    // The name is an index from "0" to "4": "3" gives 较高 on ffb03a. The exclamation mark checks
    // nothing at run time, so a number beyond the table throws when it is taken apart here.
    const [word, colour] = RATES[Number(name)]!;
    inked(pen, 'M2 3H50L45 13L50 23H2Z', '#1a0b07', 1.4);
    inked(pen, 'M4 5H46L42 13L46 21H4Z', `#${colour}`, 0);
    writeEdged(pen, word, 24, 14, 16, '#fff6dc', 3.4);
  });

export default { tent, fence, rate };
