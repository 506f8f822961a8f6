import { glow, inked, line, type Pen, picture, shadowed } from '../brush';
import type { Country } from '../faces';
import { SIDES } from '../land/maps';
import { BRUSH_FONT, GOLD_EDGE, INK } from '../palette';
import { darker, downwards, faint, sideways } from '../ramp';
import { clothOf } from '../world/cloth';

/** The standards of those who fight for a cup. */

const SIZE = 96;
const CLOTH = new Path2D('M14 12H82V72L48 90L14 72Z');
const TRIM = new Path2D('M19 17H77V69L48 84L19 69Z');

function paintStandard(pen: Pen, colour: string, letter = ''): void {
  pen.lineJoin = 'round';
  inked(pen, CLOTH, sideways(pen, clothOf(colour), 14, 82), 3);
  line(pen, TRIM, 1.8, '#f0c878');
  pen.fillStyle = downwards(
    pen,
    [
      [0, faint(darker(colour, 0.7), 0.45)],
      [1, faint(darker(colour, 0.7), 0)],
    ],
    12,
    34,
  );
  pen.fill(CLOTH);
  pen.lineCap = 'round';
  line(pen, 'M6 11H90', 9, INK);
  line(pen, 'M6 11H90', 5, downwards(pen, GOLD_EDGE, 8, 14));
  for (const x of [6, 90])
    inked(pen, `M${x - 5} 11a5 5 0 1 0 10 0a5 5 0 1 0 -10 0`, '#f0c868', 1.6);
  if (!letter) return;
  pen.font = `44px ${BRUSH_FONT}`;
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  pen.lineWidth = 6;
  pen.strokeStyle = faint(darker(colour, 0.65), 0.95);
  pen.strokeText(letter, 48, 47);
  pen.fillStyle = '#fff3cf';
  pen.fillText(letter, 48, 47);
}

const GREY = '#5d6468';

/** Standard of a country, or of nobody. */
const standard = (side: Country | 'nobody') =>
  picture(SIZE, SIZE, (pen) => {
    if (side === 'nobody') paintStandard(pen, GREY);
    else paintStandard(pen, SIDES[side][1], SIDES[side][0]);
  });

const SEATS = {
  guard: [GREY, '守'],
  lord: ['#a23b2c', '擂'],
  rival: ['#c08a2c', '战'],
} as const;

/**
 * Sign over a seat of the cup: for a guard, a lord or a fighter who is still in the cup, such as
 * the player.
 */
export const seat = (holder: keyof typeof SEATS) =>
  picture(SIZE, SIZE, (pen) => {
    const [colour, letter] = SEATS[holder];
    paintStandard(pen, colour, letter);
  });

/** Light round the chosen one. */
export const chosen = picture(SIZE + 24, SIZE + 24, (pen) => {
  pen.translate(12, 12);
  glow(pen, 48, 52, 58, 0.5, '#ffd05a');
  shadowed(pen, 14, 0, () => line(pen, CLOTH, 6, '#ffd36a'), '#ffc24a');
  line(pen, CLOTH, 4, '#fff3b8');
});

export default { standard, chosen };
