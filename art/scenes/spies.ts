/*
 * Paints a notice board on a city wall, with a guard at its left and a barrel at its right from
 * which two eyes look out. Wall and ground come first, then the board, the two figures and the
 * lanterns, and a dark edge closes the picture. The board itself stays bare. Barrel and guard are
 * drawn in their own coordinates and put in place by `at`.
 */
import { at, disc, glow, inked, line, type Pen, picture, rect } from '../brush';
import { dice } from '../dice';
import { lookOf } from '../faces';
import { paintBoard, paintHungLantern } from '../land/rooms';
import { INK } from '../palette';
import { paintFigure } from '../people/figure';
import { downwards, mix, outwards, ramp, sideways } from '../ramp';

/** Inside a city's wall, where those are posted up who have been seen through. */

const [WIDTH, HEIGHT] = [980, 400];
const STONE = '#6d6154';

function paintWall(pen: Pen): void {
  rect(pen, 0, 0, WIDTH, HEIGHT, '#2a2420');
  const { between } = dice('spies');
  const [long, high] = [58, 27];
  // Fourteen rows are laid, and the last ends at y 378, below the wall's foot at 356. The ground
  // has to be painted afterwards, since it hides the surplus.
  for (let y = 0, row = 0; y < HEIGHT - 44; y += high, row++) {
    for (let x = -((row % 2) * long) / 2; x < WIDTH; x += long) {
      const stone = mix(STONE, between(0, 1) > 0.5 ? '#8a7b66' : '#4c443d', between(0, 0.5));
      // The stone is 3 smaller than its place, so the dark filling shows through as mortar.
      rect(pen, x + 1.5, y + 1.5, long - 3, high - 3, stone);
      rect(pen, x + 1.5, y + 1.5, long - 3, 2.5, 'rgba(255,236,200,0.14)');
    }
  }
  rect(
    pen,
    0,
    HEIGHT - 44,
    WIDTH,
    44,
    downwards(pen, ramp('4a3c2e → 6a573f'), HEIGHT - 44, HEIGHT),
  );
}

/** The board between its posts, under a roof of its own. */
function paintPostings(pen: Pen): void {
  const [left, right] = [184, 796];
  for (const x of [left, right])
    rect(
      pen,
      x - 9,
      30,
      18,
      HEIGHT - 56,
      sideways(pen, ramp('3a2114 → 8a5530 40 % → 4a2a18'), x - 9, x + 9),
    );
  // The planks fill the space between the inner faces of the posts, from x 193 to 787. They are 47
  // high at a distance of 49, which leaves a gap of 2. The roof comes later and covers the upper
  // edge of the first.
  for (let plank = 0; plank < 6; plank++)
    paintBoard(pen, left + 9, 48 + plank * 49, right - left - 18, 47, ramp('7a5232 → 5c3a22'));
  const roof = `M${left - 46} 52L${left - 10} 14H${right + 10}L${right + 46} 52Z`;
  inked(pen, roof, downwards(pen, ramp('4f6f74 → 2c454c'), 14, 52), 2.4);
  // The upper ends move 7 % towards the middle at 490, so the ridges lean inwards like the roof's
  // sides: from 154 at the eaves to about 177 at the top.
  for (let x = left - 30; x < right + 34; x += 17)
    line(pen, `M${x} 50L${490 + (x - 490) * 0.93} 17`, 1.4, 'rgba(16,26,30,0.6)');
  line(pen, `M${left - 12} 13H${right + 12}`, 7, INK);
  line(pen, `M${left - 12} 13H${right + 12}`, 3.6, '#d8a04c');
}

/** Paints a barrel with a hidden spy. */
function paintBarrel(pen: Pen): void {
  const body = 'M-44-92C-56-62-56-30-44 0H44C56-30 56-62 44-92Z';
  inked(pen, 'M-44-92C-30-102 30-102 44-92C30-84-30-84-44-92Z', '#120b08', 2.4);
  // The eyes come before the staves, whose upper edge at -92 cuts off their lower part. The tilted
  // lid sits higher and leaves the gap through which they look.
  for (const x of [-13, 13]) {
    disc(pen, x, -95, 6.4, '#f4ead2');
    disc(pen, x + 2.4, -95, 2.9, '#1a0b07');
  }
  inked(pen, body, sideways(pen, ramp('4a2a18 → a06a3c 45 % → 5a3420'), -52, 52), 2.6);
  for (const x of [-30, -10, 10, 30])
    line(pen, `M${x}-88C${x * 1.2}-60 ${x * 1.2}-30 ${x}-2`, 1.4, 'rgba(30,14,8,0.6)');
  for (const y of [-76, -18]) line(pen, `M-50 ${y}C-30 ${y + 8} 30 ${y + 8} 50 ${y}`, 7, '#2c2a2e');
  pen.save();
  pen.translate(0, -108);
  pen.rotate(-0.1);
  inked(pen, 'M-47-4C-30-14 30-14 47-4C30 5-30 5-47-4Z', '#8a5a34', 2.4);
  pen.restore();
}

const board = picture(WIDTH, HEIGHT, (pen) => {
  paintWall(pen);
  paintPostings(pen);
  at(pen, 870, HEIGHT - 18, 1.02, () => paintBarrel(pen));
  at(pen, 92, 118, 1.02, () => {
    // Brings x 104 of the figure's own space to the point given to `at`, so that the guard is
    // placed by that line and not by his left edge.
    pen.translate(-104, 0);
    paintFigure(pen, lookOf('tan teal mail helm steel strong moustache spear'));
  });
  for (const x of [176, 804]) {
    paintHungLantern(pen, x, 40, 0.62);
    glow(pen, x, 80, 190, 0.5);
  }
  rect(
    pen,
    0,
    0,
    WIDTH,
    HEIGHT,
    outwards(pen, ramp('140a0600 → 140a0600 55 % → 140a06b0'), 490, 190, 640),
  );
});

export default { board };
