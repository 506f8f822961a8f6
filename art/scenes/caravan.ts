/*
 * Paints a landscape with a road that winds up to the hills under a low sun, and three smaller
 * pictures: a standing man, a loaded cart and a stack of bales. The landscape is built in a fixed
 * order: the sky, then the land that covers whatever the sky left below HORIZON, then city, trees
 * and wares, and at the end light and a dark edge over everything. The man is chosen by a string
 * from '0' to '3', his place in BUSINESSMEN.
 */
import {
  at,
  disc,
  glow,
  inked,
  line,
  oval,
  type Pen,
  picture,
  rect,
  SCREEN,
  screenPicture,
  softLight,
  veil,
} from '../brush';
import { dice } from '../dice';
import { faceOf, lookOf } from '../faces';
import { cart } from '../land/cart';
import { walledCity } from '../land/landmarks';
import { paintStanding } from '../people/figure';
import { downwards, faint, outwards, ramp } from '../ramp';
import { FAR, NEAR, paintCloud, paintCranes, paintMassifs, paintMist } from '../world/mountains';
import { paintPlaced, scaled } from '../world/Piece';
import { pine, tree } from '../world/plants';
import { crates, jars, stall } from '../world/props';

const { left: LEFT, top: TOP, width: WIDTH } = SCREEN;
const HORIZON = 292;

function paintSky(pen: Pen): void {
  const air = ramp('6fa9a6 → c4d8b8 32 % → f6e2b0 70 % → f4c98c');
  rect(pen, LEFT, TOP, WIDTH, 420, downwards(pen, air, 50, HORIZON));
  glow(pen, 700, 214, 340, 0.5, '#ffd58a');
  disc(pen, 700, 214, 62, downwards(pen, ramp('f8e2a0 → f39a52 55 % → dd5a34'), 152, 276));
  // These hills and the nearer ones are set a little below HORIZON, at 304 to 326, so the ground
  // painted later hides their feet and no gap shows.
  paintMassifs(pen, FAR, [
    [-70, 304, 200, 190],
    [200, 304, 170, 150],
    [420, 304, 150, 176],
    [560, 304, 100, 92],
    [860, 304, 130, 130],
    [1040, 304, 190, 196],
    [1300, 304, 200, 170],
  ]);
  paintMist(pen, 640, 296, 900, 34, 0.9);
  paintMassifs(pen, NEAR, [
    [-90, 324, 140, 130],
    [960, 322, 120, 96],
    [1190, 326, 150, 140],
    [1400, 326, 130, 100],
  ]);
  paintCloud(pen, 430, 150, 0.66);
  paintCloud(pen, 900, 130, 0.54);
  paintCranes(pen, '#3c5a58', [
    [560, 168, 0.9],
    [596, 152, 0.7],
    [620, 176, 0.6],
  ]);
}

/** Edges of the road from the viewer to the pass. */
const ROAD =
  'M440 830C700 620 830 560 800 470C776 410 640 398 640 352C640 326 690 312 694 296L706 296C712 314 676 328 682 352C690 392 900 396 940 470C980 560 1040 640 1300 830Z';

function paintLand(pen: Pen): void {
  const earth = ramp('dfd2a0 → c8bf86 24 % → a9ab70 60 % → 8a915c');
  rect(pen, LEFT, HORIZON, WIDTH, 640, downwards(pen, earth, HORIZON, 760));
  paintMist(pen, 640, HORIZON + 8, 900, 24, 0.8);
  const { between } = dice('steppe');
  for (let tuft = 0; tuft < 240; tuft++) {
    // A power below 1 pushes the values up, so more tufts land near the viewer, where they are
    // also larger. A draw of 0.5 becomes about 0.62, which puts the tuft at y 583 with a size of
    // 8.5.
    const near = between(0, 1) ** 0.7;
    const [x, y] = [between(LEFT, LEFT + WIDTH), HORIZON + 26 + near * 430];
    const size = 3 + near * 9;
    // Three blades from one root, the middle one tallest. The minus signs are written into the
    // path, so size must stay positive; here it is at least 3.
    line(
      pen,
      `M${x} ${y}q-${size * 0.4}-${size * 0.6} -${size * 0.7}-${size}M${x} ${y}v-${size * 1.2}M${x} ${y}q${size * 0.4}-${size * 0.6} ${size * 0.7}-${size}`,
      1 + near,
      faint('#5f6f3c', 0.35),
    );
  }
  // Comes after the tufts and hides those that fall on it. The two faint strokes reach 13 and 6
  // beyond the edge and soften it, while the fill covers their inner halves.
  const road = new Path2D(ROAD);
  line(pen, road, 26, faint('#ceb27a', 0.35));
  line(pen, road, 12, faint('#ceb27a', 0.6));
  pen.fillStyle = downwards(pen, ramp('f0dfae → e4cc94 40 % → d2b47a'), HORIZON, 740);
  pen.fill(road);
  for (const rut of [
    'M700 300C700 316 656 330 660 352C668 396 840 400 852 470C866 560 800 640 640 830',
    'M702 300C706 316 668 330 672 352C680 392 868 398 894 470C920 560 980 660 1120 830',
  ])
    line(pen, rut, 4, 'rgba(140,104,58,0.38)');
}

/** The country road that the caravans take, from the city to the pass in the west. */
const road = screenPicture((pen) => {
  paintSky(pen);
  paintLand(pen);
  paintPlaced(
    pen,
    [
      { piece: scaled(walledCity, 0.72), x: 196, y: 356 },
      { piece: pine(1.1), x: 432, y: 372 },
      { piece: tree('round', 0.3, 1.1), x: 478, y: 388 },
      { piece: pine(0.9), x: 548, y: 346 },
      { piece: tree('round', 0.7, 0.8), x: 806, y: 346 },
      { piece: pine(1.2), x: 986, y: 404 },
      { piece: tree('tall', 0.5, 1.3), x: 1040, y: 420 },
      { piece: scaled(stall('#b5402c'), 1.9), x: 24, y: 520 },
      { piece: scaled(crates, 1.7), x: 96, y: 560 },
      { piece: scaled(jars, 1.7), x: -30, y: 580 },
    ],
    'autumn',
  );
  softLight(pen, 700, 280, 320, 0.3, '#fff0c8', 0.4);
  // Clear up to 528 from the centre, 60 % of 880, and darker from there on. As the last layer it
  // dims the wares at the edges together with the land.
  veil(pen, outwards(pen, ramp('2a160800 → 2a160800 60 % → 2a160890'), 640, 330, 880));
});

/** Rich men who have given the lords of these times horses, iron and money. */
const BUSINESSMEN = [
  lookOf('tan red robe band broad strong full'),
  lookOf('light blue robe scholar slim moustache scroll'),
  faceOf('糜竺', { name: '糜竺' }),
  lookOf('fair purple robe guan broad hair:grey soft long fan'),
];

/** Possible companion by his number from 0. */
const man = (index: string) =>
  picture(190, 270, (pen) =>
    paintStanding(pen, BUSINESSMEN[Number(index)]!, { x: 96, y: 258, scale: 0.6 }),
  );

/** The cart as it leaves, and what lies on it when it comes home. */
const wagon = picture(250, 150, (pen) => {
  // The shadow goes down before the cart, so that the wheels stand on it.
  pen.fillStyle = 'rgba(40,24,10,0.35)';
  pen.fill(oval(130, 138, 108, 9));
  at(pen, 152, 136, 1.5, () => cart('chest').paint(pen, 'autumn'));
});
const goods = picture(120, 80, (pen) => {
  // Middle and colours of each bale, which is 36 wide and 28 high. The lower two span 8 to 44 and
  // 44 to 80, so they touch, and the third is centred on that seam. Its foot at 38 overlaps their
  // tops at 36, so it must be painted last to rest on them.
  for (const [x, y, colour] of [
    [26, 50, 'b7563f → 7a2a1c'],
    [62, 50, '4b8a82 → 24524e'],
    [44, 24, 'd9ab4e → 8f6322'],
  ] as const) {
    inked(
      pen,
      `M${x - 18} ${y - 14}H${x + 18}V${y + 14}H${x - 18}Z`,
      downwards(pen, ramp(colour), y - 14, y + 14),
      2.4,
    );
    line(pen, `M${x} ${y - 14}V${y + 14}M${x - 18} ${y}H${x + 18}`, 2.4, '#f0cd7c');
  }
});

export default { road, man, wagon, goods };
