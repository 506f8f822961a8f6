/*
 * Paints three things for a festival: a night square full of lights and falling packets, a paper
 * envelope in a shut and an open state, and a round gold seal. The layers go on from back to
 * front, so the order of the calls decides what hides what. Both envelope states are built on one
 * frame and one body, which keeps them the same size and in the same place when one replaces the
 * other. The ramp PAPER colours the envelope as well as the packets that fall over the square.
 */
import {
  at,
  disc,
  glow,
  inked,
  inside,
  line,
  type Pen,
  picture,
  rays,
  SCREEN,
  screenPicture,
  veil,
  write,
} from '../brush';
import { dice } from '../dice';
import { paintFirework, paintGarland, paintHoard, paintSkyLantern } from '../land/festive';
import { weaveClouds } from '../paintShape';
import { CINNABAR, GOLD_EDGE } from '../palette';
import { downwards, faint, outwards, type Ramp, ramp } from '../ramp';
import { BUILDINGS, buildingPiece } from '../world/buildings';
import { type MountainTones, paintMassifs, paintMist } from '../world/mountains';
import { paintPlaced, scaled } from '../world/Piece';

const PAPER: Ramp = ramp('e8503a → c22c20 45 % → 8a1712');
const HILLS: MountainTones = {
  slope: ramp('5a2440 → 481a38f2 50 % → 30102a00'),
  ridge: faint('#ffd28a', 0.5),
  strokes: ['rgba(30,6,24,0.4)', 'rgba(255,190,160,0.14)'],
};

/** A small packet that falls out of the sky. */
function paintFalling(pen: Pen, x: number, y: number, size: number, turn: number): void {
  at(pen, x, y, size, () => {
    pen.rotate(turn);
    inked(pen, 'M-15-21H15V21H-15Z', downwards(pen, PAPER, -21, 21), 2, '#4a0c08');
    line(pen, 'M-15-8Q0 3 15-8', 1.8, '#f6c96a');
    disc(pen, 0, -2, 5.4, '#f6c96a');
  });
}

/** The heads of those who wait for the packets, and their hands. */
function paintCrowd(pen: Pen, y: number, size: number, tone: string, seed: string): void {
  const { between } = dice(seed);
  const rim = faint('#ffb45a', 0.5);
  // The step grows with the size, 52.8 at size 0.8 and 75.9 at 1.15, so a near row is as dense for
  // its figures as a far one. Bodies run 260 × size downwards, past y 720, where the sky's
  // gradient ends.
  for (let x = SCREEN.left - 20; x < 1460; x += 66 * size) {
    at(pen, x + between(-14, 14), y + between(-10, 10), size, () => {
      const body = 'M-42 260C-42 30-26 14-12 10V2H12V10C26 14 42 30 42 260Z';
      inked(pen, body, tone, 1.6, rim);
      // The light disc is one larger and sits one higher than the dark disc that follows. What
      // stays visible is a lit edge, 2 wide at the crown and nothing at the chin.
      disc(pen, 0, -12, 20, rim);
      disc(pen, 0, -11, 19, tone);
      disc(pen, 0, -34, 8.5, tone);
      const side = between(-1, 1) > 0 ? 1 : -1;
      if (between(0, 1) < 0.55) {
        pen.lineCap = 'round';
        line(pen, `M${side * 25} 36L${side * 37}-14L${side * 30}-46`, 14, tone);
        disc(pen, side * 30, -53, 8.5, tone);
      }
    });
  }
}

/** The square before the palace, in the night of the festival. */
const square = screenPicture((pen) => {
  veil(
    pen,
    downwards(pen, ramp('1a0a2c → 46143c 34 % → 9a3040 58 % → 3a1024 74 % → 1a0612'), 0, 720),
  );
  glow(pen, 640, 400, 620, 0.6, '#ff8a4a');
  paintMassifs(pen, HILLS, [
    [40, 470, 260, 200],
    [1240, 470, 260, 220],
    [320, 470, 170, 120],
    [980, 470, 170, 110],
  ]);
  for (const [x, y, radius, colour] of [
    [210, 150, 84, '#ffcf6a'],
    [372, 96, 50, '#ff7a5a'],
    [1066, 128, 90, '#8fe0c0'],
    [918, 88, 44, '#ffcf6a'],
    [1280, 190, 60, '#ff9a8a'],
  ] as const)
    paintFirework(pen, x, y, radius, colour);
  const houses = [
    ['main_city', 640, 440, 1.7],
    ['pub', 300, 456, 1],
    ['mall_center', 980, 456, 1.05],
    ['trials_tower', 1180, 450, 0.95],
    ['general_stage', 96, 456, 0.9],
  ] as const;
  paintPlaced(
    pen,
    houses.map(([name, x, y, size]) => ({
      piece: scaled(buildingPiece(BUILDINGS[name]!), size),
      x,
      y,
    })),
    'autumn',
  );
  // Multiplying tints whatever is already there, from sky to houses, into one night tone. The mode
  // must go back to source-over before the lights, or the glows and lanterns below would darken
  // the scene too.
  pen.globalCompositeOperation = 'multiply';
  veil(pen, downwards(pen, ramp('6a4a7a → c07a78 50 % → a05a60 66 % → 6a3448'), 60, 720));
  pen.globalCompositeOperation = 'source-over';
  // Reads the same list as the houses, so a house that is moved or resized takes its light along;
  // main_city at 1.7 gets a radius of 221.
  for (const [, x, y, size] of houses) glow(pen, x, y - 20, 130 * size, 0.55, '#ffb14e');
  paintMist(pen, 640, 500, 900, 36, 0.2);
  for (const [x, y, size] of [
    [130, 320, 22],
    [470, 180, 18],
    [830, 190, 22],
    [1150, 300, 26],
    [700, 120, 14],
    [1010, 250, 15],
    [250, 250, 15],
  ] as const)
    paintSkyLantern(pen, x, y, size);
  paintGarland(pen, [SCREEN.left, 20], [330, 60], 44, 9, 44);
  paintGarland(pen, [950, 60], [1440, 20], 44, 9, 44);
  const { between } = dice('rain');
  for (let one = 0; one < 38; one++)
    paintFalling(pen, between(-140, 1420), between(70, 500), between(0.6, 1.3), between(-0.9, 0.9));
  // The far row must come first: the near one is larger, darker and lower, and overlaps it.
  paintCrowd(pen, 590, 0.8, '#3a1428', 'behind');
  paintCrowd(pen, 668, 1.15, '#260b1a', 'before');
  veil(pen, outwards(pen, ramp('10040c00 → 10040c00 58 % → 10040cb8'), 640, 330, 860));
});

const [WIDTH, HEIGHT] = [300, 390];
const BODY = `M14 0H${WIDTH - 14}Q${WIDTH} 0 ${WIDTH} 14V${HEIGHT - 14}Q${WIDTH} ${HEIGHT} ${WIDTH - 14} ${HEIGHT}H14Q0 ${HEIGHT} 0 ${HEIGHT - 14}V14Q0 0 14 0Z`;
/**
 * The curve's control point lies at 214, but its lowest point is (104 + 2 × 214 + 104) / 4 = 159,
 * which is why the flap's gradient ends at 160.
 */
const FLAP = `M4 4H${WIDTH - 4}V104Q${WIDTH / 2} 214 4 104Z`;

function paintBody(pen: Pen): void {
  inked(pen, BODY, downwards(pen, PAPER, 0, HEIGHT), 4, '#4a0c08');
  inside(pen, BODY, () => {
    pen.globalAlpha = 0.55;
    weaveClouds(pen, { left: 0, top: 0, right: WIDTH, bottom: HEIGHT });
    pen.globalAlpha = 1;
  });
  line(pen, `M16 12H${WIDTH - 16}V${HEIGHT - 12}H16Z`, 2, downwards(pen, GOLD_EDGE, 0, HEIGHT));
}

const envelope = (paint: (pen: Pen) => void) =>
  picture(WIDTH + 80, HEIGHT + 120, (pen) => {
    // Leaves 40 on either side, 100 above and 20 below the body. The raised flap needs the room
    // above, since its tip reaches y -82.
    pen.translate(40, 100);
    paint(pen);
  });

const shut = envelope((pen) => {
  paintBody(pen);
  pen.shadowColor = 'rgba(50,4,2,0.6)';
  // Canvas shadows ignore the current transform, so the blur is multiplied by the horizontal
  // scale; at a scale of 2 it becomes 24. This holds as long as the pen isn't rotated here.
  pen.shadowBlur = 12 * pen.getTransform().a;
  inked(pen, FLAP, downwards(pen, CINNABAR, 0, 160), 3, '#4a0c08');
  pen.shadowBlur = 0;
  line(pen, `M6 104Q${WIDTH / 2} 212 ${WIDTH - 6} 104`, 4, '#f6c96a');
});

/** Open envelope with light and gold. */
const open = envelope((pen) => {
  at(pen, 0, 8, 1, () => {
    inked(
      pen,
      `M4 0H${WIDTH - 4}Q${WIDTH / 2}-180 4 0Z`,
      downwards(pen, ramp('8d2419 → 5f140f'), -90, 0),
      3,
      '#4a0c08',
    );
  });
  rays(pen, WIDTH / 2, 30, {
    count: 16,
    reach: 126,
    half: 18,
    tone: ramp('fff0b0b0 → ffc24e00'),
  });
  glow(pen, WIDTH / 2, 20, 150, 0.8, '#ffc24e');
  paintHoard(pen, WIDTH / 2, 44, 230, 3);
  // The body comes after the gold and is clipped to a curved mouth, from about y 22 at the sides
  // to 49 in the middle. So its front covers the lower part of the hoard, while the rest rises
  // behind the edge.
  inside(pen, `M-10 22Q${WIDTH / 2} 76 ${WIDTH + 10} 22V${HEIGHT + 10}H-10Z`, () => paintBody(pen));
  line(pen, `M2 22Q${WIDTH / 2} 76 ${WIDTH - 2} 22`, 4, '#f6c96a');
});

/** Golden seal that breaks when the packet is opened. */
const seal = picture(150, 150, (pen) => {
  glow(pen, 75, 75, 74, 0.6, '#ffc24e');
  disc(pen, 75, 78, 58, 'rgba(60,8,4,0.6)');
  disc(pen, 75, 75, 57, '#7c4d1f');
  disc(pen, 75, 75, 55, downwards(pen, ramp('fff4c0 → f4c65c 45 % → b8762a'), 20, 130));
  // A full circle of radius 48 round (75, 75). The end lies 0.1 beside the start because an arc
  // whose two ends coincide isn't drawn at all.
  line(pen, 'M75 27a48 48 0 1 0 .1 0Z', 2.4, faint('#8a5420', 0.8));
  write(pen, '抢', 75, 77, 66, '#a3241a');
});

export default { square, envelope: { shut, open }, seal };
