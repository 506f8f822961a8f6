/*
 * Paints the marks that show a hurt or beaten boss, each drawn round 0, 0. The shared helper moves
 * that origin to the middle of the picture and enlarges by 1.4, so a picture 56 wide shows only 20
 * units to either side.
 */
import { at, inked, line, type Pen, picture, softLight, write } from '../brush';
import { spark } from '../effects/strokes';
import { INK } from '../palette';
import { downwards, ramp } from '../ramp';

/** Wound of the world boss, round the middle of its picture. */
const wound = (width: number, height: number, paint: (pen: Pen) => void) =>
  picture(width, height, (pen) => at(pen, width / 2, height / 2, 1.4, () => paint(pen)));

const LINEN = ramp('fffaf0 → e2d2b4');

/** Three turns of linen with a bow. */
const bandage = wound(84, 64, (pen) => {
  // Turns are 8 apart but at least 10 high, so each overlaps the one above it.
  for (const down of [-8, 0, 8])
    inked(
      pen,
      `M-15 ${down - 5}Q0 ${down - 1} 15 ${down - 5}V${down + 5}Q0 ${down + 9}-15 ${down + 5}Z`,
      downwards(pen, LINEN, down - 6, down + 8),
      1.8,
    );
  inked(pen, 'M15 0l12-11v9l7 2-7 5v9Z', '#fff4dc', 1.8);
});

const plaster = wound(56, 56, (pen) => {
  for (const turn of [-0.76, 0.76]) {
    // Without saving and restoring, the second turn would add to the first and cancel it, and the
    // strips would not cross.
    pen.save();
    pen.rotate(turn);
    inked(pen, 'M-14-4.5H14V4.5H-14Z', downwards(pen, ramp('ffe6c0 → e0a878'), -5, 5), 1.6);
    pen.restore();
  }
});

const tear = wound(36, 48, (pen) =>
  inked(
    pen,
    'M0-11C-9 4-6 11 0 11S9 4 0-11Z',
    downwards(pen, ramp('f0fcff → 6ab8e0'), -11, 11),
    1.8,
  ),
);

const bruise = wound(84, 72, (pen) => {
  // The smaller, darker patch lies over the larger one, which deepens the middle.
  softLight(pen, 0, 0, 25, 1, '#4a1a5c');
  softLight(pen, 0, 0, 18, 0.9, '#2c0c3c');
  line(pen, 'M-11 1Q-1 5 11-3', 2.4, '#ffcf60');
});

const star = wound(56, 56, (pen) => spark(pen, 0, 0, 18, '#ffe27a'));

/** White flag of a general who gives up. */
const flag = wound(130, 200, (pen) => {
  // The dark stroke is 3 units wider than the wood and leaves an outline of 1.5 on both sides.
  line(pen, 'M-30 62L-8-54', 8, INK);
  line(pen, 'M-30 62L-8-54', 5, '#a06a3c');
  inked(pen, 'M-8-54C12-64 22-46 42-54L34-8C16 0 2-16-17-10Z', '#fff6e0', 2.4);
  write(pen, '降', 13, -22, 34, '#a8281c');
});

export default { bandage, plaster, tear, bruise, star, flag };
