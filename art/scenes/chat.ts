import { inked, line, type Pen, picture, rect, shadowed } from '../brush';
import type { Drawing } from '../Drawing';
import { hollow, inset } from '../kit/layers';
import { paintTile } from '../paintShape';
import { LACQUER, LACQUER_DARKEST } from '../palette';
import { downwards, faint, ramp, sideways } from '../ramp';
import { entry } from './offers';

const [WIDTH, HEIGHT] = [584, 720];
/** Right edge of the channels' column, and upper edge of the input area. */
const COLUMN = 90;
const DESK = 641;
const RIM = ramp('ffefb4 → e9bd69 30 % → a8722f 70 % → d8a552');

/** A lacquered board that slides in from the left, with its shadow on the world. */
const board = picture(WIDTH + 26, HEIGHT, (pen) => {
  rect(pen, WIDTH, 0, 26, HEIGHT, sideways(pen, ramp('0f070599 → 0f070500'), WIDTH, WIDTH + 26));
  const ground = downwards(pen, ramp('2a1912 → 21140e 40 % → 1b100c'), 0, HEIGHT);
  rect(pen, 0, 0, WIDTH, HEIGHT, ground);
  pen.save();
  pen.beginPath();
  pen.rect(0, 0, COLUMN, DESK);
  pen.rect(0, DESK, WIDTH, HEIGHT - DESK);
  pen.clip();
  rect(pen, 0, 0, WIDTH, HEIGHT, downwards(pen, LACQUER, -40, HEIGHT));
  paintTile(pen, 'grain', { left: 0, top: 0, right: WIDTH, bottom: HEIGHT });
  pen.restore();
  line(pen, `M${COLUMN} 0V${DESK}M0 ${DESK}H${WIDTH}`, 2, LACQUER_DARKEST);
  line(pen, `M${COLUMN + 1.6} 0V${DESK - 1}M0 ${DESK + 1.6}H${WIDTH}`, 1.2, faint('#d6a257', 0.4));
  rect(pen, WIDTH - 6, 0, 6, HEIGHT, LACQUER_DARKEST);
  rect(pen, WIDTH - 4.4, 0, 2.8, HEIGHT, downwards(pen, RIM, 0, HEIGHT));
});

/** Higher windows have more room for lines. */
const drawer: Drawing = { ...board, slice: [100, 20, 40, HEIGHT - DESK + 4] };

/** Pulls the drawer back to the left. */
const handle = picture(42, 108, (pen) => {
  const grip = (by: number) =>
    `M0 ${by}H${18 - by / 2}L${34 - by} ${18 + by / 3}V${84 - by / 3}L${18 - by / 2} ${102 - by}H0Z`;
  shadowed(pen, 6, 2, () => inked(pen, grip(0), LACQUER_DARKEST, 0));
  inked(pen, grip(1.8), downwards(pen, RIM, 0, 102), 0);
  inked(pen, grip(4.6), downwards(pen, ramp('b83a28 → 8d2419 50 % → 5a120d'), 0, 102), 0);
});

function paintBubble(pen: Pen, ground: string, rim: string): void {
  const box = { x: 9, y: 0, width: 111, height: 56 };
  const silk = downwards(pen, ramp(ground), 0, 56);
  inked(pen, 'M11 12.4L-1 20L11 28.6Z', rim, 0);
  inked(pen, hollow(box, 6), silk, 0);
  line(pen, hollow(inset(box, 0.7), 6), 1.4, rim);
  inked(pen, 'M11 14L1 20L11 27Z', silk, 0);
}

/** Speech bubble of others; the tail points at the head on the left. */
const said: Drawing = {
  ...picture(120, 56, (pen) => paintBubble(pen, '45301f → 38251a', '#7a5a38')),
  slice: [26, 30, 16, 16],
};

/** Speech bubble of the player, whose head is on the right. */
const own: Drawing = {
  ...picture(120, 56, (pen) => {
    pen.translate(120, 0);
    pen.scale(-1, 1);
    paintBubble(pen, '33605a → 264a46', '#5f8f84');
  }),
  slice: [16, 30, 26, 16],
};

const channelChosen = entry(true, 96, 58);
const channelResting = entry(false, 78, 54);

export default { drawer, handle, said, own, channelChosen, channelResting };
