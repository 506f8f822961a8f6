/*
 * Paints the evening hall of a tower as one full-screen picture, built from back to front. The
 * wall comes first, then a large round window with its own small landscape, then the floor, flags,
 * columns, beam and lamps, and a veil that darkens the edges. WINDOW and FLOOR tie the layers
 * together: the first places the view and the veil, the second every part that meets the ground.
 */
import {
  disc,
  glow,
  inside,
  line,
  oval,
  type Pen,
  rect,
  screenPicture,
  shadowed,
  veil,
} from '../brush';
import { paintPagoda } from '../land/pagoda';
import {
  paintBeam,
  paintColumn,
  paintHangingFlag,
  paintHungLantern,
  paintLamp,
} from '../land/rooms';
import { weaveClouds } from '../paintShape';
import { GOLD_EDGE, INK } from '../palette';
import { downwards, faint, outwards, ramp } from '../ramp';
import { FAR, NEAR, paintCloud, paintMassifs, paintMist } from '../world/mountains';

/** Round window behind the shown person. */
const WINDOW = { x: 440, y: 306, radius: 176 };
/**
 * Height at which the wall ends and the floor begins; the columns reach 12 px lower, so they stand
 * on the floor and not on its edge.
 */
const FLOOR = 486;

/** The tower's other storeys climb out of the evening mist. */
function paintWindow(pen: Pen): void {
  const { x, y, radius } = WINDOW;
  glow(pen, x, y, 2 * radius, 0.4, '#ffc878');
  // The frame is made of ever smaller discs. Radii 196, 193, 185 and 176 leave 3 px of ink, 8 of
  // gold and 9 of red, so a disc out of order would cover the rings within it.
  shadowed(pen, 24, 6, () => disc(pen, x, y, radius + 20, INK));
  disc(pen, x, y, radius + 17, downwards(pen, GOLD_EDGE, y - radius, y + radius));
  disc(pen, x, y, radius + 9, '#5a1d14');
  inside(pen, oval(x, y, radius), () => {
    const sky = ramp('2f6573 → 8fab9c 34 % → f2cf94 62 % → f0a868 84 % → d98a58');
    rect(
      pen,
      x - radius,
      y - radius,
      2 * radius,
      2 * radius,
      downwards(pen, sky, y - radius, y + radius),
    );
    // The gradient spans exactly the disc, from y - 128 to y + 96.
    disc(pen, x, y - 16, 112, downwards(pen, ramp('d24a2c → ee9a5c'), y - 128, y + 96));
    paintMassifs(pen, FAR, [
      [x - 130, y + 132, 110, 130],
      [x + 150, y + 132, 110, 160],
    ]);
    paintMist(pen, x, y + 110, 260, 40, 0.9);
    paintMassifs(pen, NEAR, [[x - 170, y + 210, 120, 110]]);
    pen.save();
    // The pagoda is painted round its own origin, hence the move and the scale; without the
    // restore the mist after it would be shifted and shrunk too.
    pen.translate(x + 122, y + 96);
    pen.scale(0.42, 0.42);
    paintPagoda(pen, -3, 4);
    pen.restore();
    paintMist(pen, x, y + 196, 300, 60, 0.95);
    paintCloud(pen, x - 118, y - 96, 0.5);
    paintCloud(pen, x + 70, y + 150, 0.6);
  });
  line(pen, oval(x, y, radius), 5, INK);
  line(pen, oval(x, y, radius + 13), 1.6, faint('#f2d58c', 0.8));
}

/** A hall inside the trials tower, where those wait who have kept its floors. */
const hall = screenPicture((pen) => {
  veil(pen, downwards(pen, ramp('6a2a1c → 4a1a12 50 % → 2a0e09'), 40, FLOOR));
  weaveClouds(pen, { left: -160, top: 60, right: 1440, bottom: FLOOR });
  paintWindow(pen);
  rect(pen, -160, FLOOR, 1600, 340, downwards(pen, ramp('5a3220 → 2a140d'), FLOOR, 720));
  // Squaring the count widens the gaps towards the viewer, as in perspective: the joints lie at
  // 498, 507, 534, 579, 642 and 723.
  for (let board = 0; board < 6; board++)
    line(pen, `M-160 ${FLOOR + 12 + board * board * 9}H1440`, 1.6, 'rgba(16,6,4,0.5)');
  rect(pen, -160, FLOOR - 20, 1600, 22, downwards(pen, ramp('3a1a10 → 220d08'), FLOOR - 20, FLOOR));
  line(pen, `M-160 ${FLOOR - 20}H1440`, 2.4, '#d8a552');
  const cloth = ramp('2f6a63 → 1d4a48 60 % → 123230');
  for (const [x, letter] of [
    [694, '勇'],
    [852, '义'],
  ] as const)
    paintHangingFlag(pen, { x, top: 134, width: 74, height: 230, cloth, letter });
  for (const x of [116, 768, 1390, -130]) paintColumn(pen, x, 21, 60, FLOOR + 12, { clouds: true });
  // After the columns, to cover their heads, and before the lanterns, which hang in front of it.
  paintBeam(pen, -160, 1440, 74);
  for (const x of [262, 618, 910]) paintHungLantern(pen, x, 118, 0.8);
  paintLamp(pen, 60, FLOOR - 4);
  // Centred between window and flags at x 560, and clear for the first 450 px.
  veil(pen, outwards(pen, ramp('1a0a0600 → 1a0a0600 50 % → 1a0a06a0'), WINDOW.x + 120, 330, 900));
});

export default { hall };
