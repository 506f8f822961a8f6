/*
 * Paints a table with two rows of cushions, and a study with a plinth before a red disc. The table
 * takes its measures from slotPlaces, so cushions, name boards and lights move together when those
 * numbers change. Silk, lacquered top and wooden front are shared by both scenes and must be laid
 * on in that order, as each hides an edge of the one before.
 */
import { BOARD, CORNER, FOOT, PAGE, SLOT, SLOTS_IN_ROW } from '@/modules/general/seal/slotPlaces';
import {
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
  type Tone,
} from '../brush';
import { paintPlatform } from '../land/platform';
import { paintHungLantern } from '../land/rooms';
import { paintTile } from '../paintShape';
import { INK } from '../palette';
import { downwards, faint, ramp, sideways } from '../ramp';
import { placeThing } from '../things/paintThing';

const SILK = ramp('2f5a55 → 1f403e 55 % → 142a2a');
const LACQUER = ramp('a5482f → 7a2c1c 45 % → 561a10');
const FRONT = ramp('4a2418 → 341710 50 % → 22100b');

/** The tent's wall of green silk, with the light of lamps on it. */
function paintSilk(pen: Pen, left: number, top: number, width: number, height: number): void {
  // The filling takes a width and a height, but the tile below wants the right and bottom edges,
  // hence the sums there.
  rect(pen, left, top, width, height, downwards(pen, SILK, top, top + height));
  pen.save();
  pen.globalAlpha = 0.16;
  paintTile(pen, 'tile.cloud', { left, top, right: left + width, bottom: top + height });
  pen.restore();
}

/** A lacquered top, seen a little from above, over its front. */
function paintTop(pen: Pen, left: number, right: number, back: number, front: number): void {
  rect(pen, left, back, right - left, front - back, downwards(pen, LACQUER, back, front));
  rect(pen, left, back, right - left, 5, faint(INK, 0.45));
  for (let y = back + 9; y < front - 4; y += 9) {
    rect(pen, left, y, right - left, 1.2, faint('#2a0d06', 0.28));
  }
  // The ink runs from 3 above the front edge to 6 below it. The gold lies inside that strip and
  // leaves about 1.7 of ink on either side as an outline.
  rect(pen, left, front - 3, right - left, 9, INK);
  rect(pen, left, front - 1.4, right - left, 5.6, downwards(pen, GOLD, front - 2, front + 5));
}

/**
 * Read when paintTop runs, not where that function is declared. It must stay above the pictures
 * that call paintTop.
 */
const GOLD = ramp('ffefb4 → e9bd69 40 % → a8722f');

/** A brocade cushion; its middle is that of the thing on it. */
function paintCushion(pen: Pen, x: number, y: number, size: number, silk: Tone): void {
  pen.fillStyle = 'rgba(20,6,3,0.45)';
  pen.fill(oval(x + 4, y + 10 * size, 96 * size, 17 * size));
  const [w, h] = [88 * size, 15 * size];
  inked(
    pen,
    `M${x - w} ${y}C${x - w - 8} ${y + h * 1.3} ${x - w * 0.6} ${y + h * 1.2} ${x} ${y + h * 1.2}S${x + w + 8} ${y + h * 1.3} ${x + w} ${y}C${x + w * 0.8} ${y - h} ${x - w * 0.8} ${y - h} ${x - w} ${y}Z`,
    silk,
    2.4,
  );
  line(pen, oval(x, y - 1, w * 0.86, h * 0.62), 1.8, faint('#f3cf7c', 0.85));
  for (const side of [-1, 1]) {
    inked(
      pen,
      `M${x + side * w} ${y + 3}l${side * 14} ${7 * size}l${-side * 5} ${9 * size}l${-side * 11} ${-9 * size}Z`,
      '#e0ae55',
      1.8,
    );
  }
}

/** The front below a row, with a board for the name of each seal. */
function paintFront(pen: Pen, top: number, boards: number): void {
  const height = SLOT.height - BOARD;
  // The filling goes 14 beyond the gradient, and that part keeps the gradient's last colour.
  rect(pen, 0, top, PAGE.width, height + 14, downwards(pen, FRONT, top, top + height));
  for (let slot = 0; slot < boards; slot++) {
    const x = CORNER.left + slot * SLOT.width + 7;
    // Seven is left free at either side, so neighbouring boards stand 14 apart. With the top that
    // the table passes, the foot comes out exactly at the start of the next row: top + BOARD + 5 +
    // SLOT.height - BOARD - 5.
    const [right, foot] = [x + SLOT.width - 14, top + height - 5];
    const frame = `M${x + 8} ${top + 10}H${right - 8}L${right} ${top + 18}V${foot - 8}L${right - 8} ${foot}H${x + 8}L${x} ${foot - 8}V${top + 18}Z`;
    inked(pen, frame, faint('#0d0604', 0.72), 3.4, '#0d0604');
    line(pen, frame, 1.6, '#a8722f');
  }
}

/** The commander's table with its two rows of seals. */
const table = picture(PAGE.width, PAGE.height, (pen) => {
  paintSilk(pen, 0, 0, PAGE.width, PAGE.height);
  const cushions = ['#8d2419', '#1f4f74', '#6a2f7a', '#8a5a1e', '#2c5f3c'];
  for (const row of [0, 1]) {
    const top = CORNER.top + row * SLOT.height;
    // The second row holds one seal fewer, so its last place has neither board nor cushion.
    const slots = SLOTS_IN_ROW - row;
    paintTop(pen, 0, PAGE.width, top + FOOT - 34, top + BOARD);
    paintFront(pen, top + BOARD + 5, slots);
    for (let slot = 0; slot < slots; slot++) {
      const x = CORNER.left + (slot + 0.5) * SLOT.width;
      // The light is cut off at the back edge of the lacquered top, so that it falls on the silk
      // and not on the table.
      inside(pen, `M0 ${top - 12}H${PAGE.width}V${top + FOOT - 34}H0Z`, () =>
        glow(pen, x, top + 80, 140, 0.26, '#ffe2a0'),
      );
      // Moving on by two for the second row keeps a cushion from having the colour of the one
      // above it: slot 0 takes colour 0 in the first row and colour 2 in the second.
      paintCushion(pen, x, top + FOOT - 6, 0.92, cushions[(slot + 2 * row) % cushions.length]!);
    }
  }
});

/** The lord's study at night: the seal that he works on stands on a plinth, under the lanterns. */
const study = screenPicture((pen) => {
  const { left, top, width, height } = SCREEN;
  paintSilk(pen, left, top, width, height);
  const [x, floor] = [632, 470];
  inked(pen, oval(x, 260, 214), downwards(pen, ramp('d8583a → a52f20'), 40, 470), 0);
  line(pen, oval(x, 260, 214), 7, '#7a4a16');
  line(pen, oval(x, 260, 214), 3.4, '#f0c878');
  softLight(pen, x, 250, 300, 0.6, '#ffdf9c');
  // The top begins at y 410 and hides the lowest part of the disc, which reaches down to 474. Its
  // ink edge ends at 522, just where the wooden front starts.
  paintTop(pen, left, left + width, floor - 60, floor + 46);
  rect(pen, left, floor + 52, width, 400, downwards(pen, FRONT, floor + 50, floor + 250));
  const plinth = { x, y: floor - 40, halfWidth: 176, halfDepth: 34, height: 30 } as const;
  paintPlatform(pen, { ...plinth, top: ramp('f6e6bc → cfa868'), ring: [16, 7] });
  for (const side of [-1, 1]) {
    paintHungLantern(pen, x + side * 262, 40, 1.2);
    glow(pen, x + side * 262, 100, 170, 0.5);
  }
  placeThing(pen, 'inkstone', { x: x - 228, y: floor - 20, scale: 0.86 });
  placeThing(pen, 'closed', { x: x + 262, y: floor - 28, scale: 1 });
  pen.fillStyle = sideways(
    pen,
    ramp('0a0504a0 → 0a050400 30 % → 0a050400 70 % → 0a0504a0'),
    left,
    left + width,
  );
  // Comes last so that it darkens both sides over everything else; the middle 40 % stays clear.
  pen.fillRect(left, top, width, height);
});

export default { table, study };
