/*
 * Paints two full-screen rooms, one with an open gate and a rack, one with a cupboard beside a
 * round floor pattern, and a rail one stand wide. The places of rack, cupboard, stone and pattern
 * come from hallPlaces, while the gate, its columns and its lanterns have fixed numbers here. Both
 * rooms go from back to front: wall, then gate or pattern, columns, compartment, and the beam
 * last. The compartment painter serves both and differs only in place and silk.
 */
import { CUPBOARD, RACK, SHOWN, STAND, TRIGRAMS } from '@/modules/equipment/flag/hallPlaces';
import {
  disc,
  glow,
  inside,
  line,
  oval,
  type Pen,
  picture,
  rect,
  SCREEN,
  screenPicture,
  shadowed,
  softLight,
  veil,
} from '../brush';
import { paintPlatform } from '../land/platform';
import { paintBeam, paintBoard, paintColumn, paintHungLantern } from '../land/rooms';
import { paintTile, weaveClouds } from '../paintShape';
import { GOLD_EDGE, INK, SILK, SUN } from '../palette';
import { downwards, faint, outwards, type Ramp, ramp, sideways } from '../ramp';
import { FAR, NEAR, paintCloud, paintMassifs, paintMist } from '../world/mountains';

const { left: LEFT, width: WIDTH } = SCREEN;
const WOOD = ramp('9a5432 → 6b3620 45 % → 43200f');
/** Height of the strip below the compartments for numbers and buttons. */
const DRAWER = 62;

interface Compartment {
  left: number;
  top: number;
  width: number;
  height: number;
}

function paintWall(pen: Pen, lacquer: Ramp): void {
  veil(pen, downwards(pen, lacquer, 60, 640));
  weaveClouds(pen, { left: LEFT, top: 60, right: LEFT + WIDTH, bottom: 700 });
}

/** A compartment lined with silk, in a frame of wood, and the drawer below it. */
function paintCompartment(pen: Pen, { left, top, width, height }: Compartment, silk: Ramp): void {
  // The frame is 16 wide on each side, with the drawer's height added below. A compartment at 100,
  // 200 that measures 300 by 400 gets a frame at 84, 184 of 332 by 494, which ends at 678: the
  // compartment's foot at 600, plus 62 and 16.
  const [x, y, outer, low] = [left - 16, top - 16, width + 32, height + 32 + DRAWER];
  shadowed(pen, 24, 6, () => rect(pen, x, y, outer, low, INK));
  rect(pen, x, y, outer, low, sideways(pen, WOOD, x, x + outer));
  inside(pen, `M${x} ${y}h${outer}v${low}h${-outer}Z`, () =>
    paintTile(pen, 'grain', { left: x, top: y, right: x + outer, bottom: y + low }),
  );
  const rim = `M${x + 3} ${y + 3}h${outer - 6}v${low - 6}h${6 - outer}Z`;
  line(pen, rim, 5, INK);
  line(pen, rim, 2.4, downwards(pen, GOLD_EDGE, y, y + low));
  rect(pen, left - 4, top - 4, width + 8, height + 8, INK);
  rect(
    pen,
    left,
    top,
    width,
    height,
    outwards(pen, silk, left + width / 2, top + 140, width * 0.8),
  );
  // The weaker alpha is meant for the cloud pattern alone; without the restore the shade and the
  // drawer's board would turn pale too.
  pen.save();
  pen.globalAlpha = 0.35;
  paintTile(pen, 'tile.cloud', { left, top, right: left + width, bottom: top + height });
  pen.restore();
  rect(pen, left, top, width, 30, downwards(pen, ramp('120604c0 → 12060400'), top, top + 30));
  paintBoard(pen, left, top + height + 10, width, DRAWER - 6, ramp('6e3c24 → 502a1a'));
}

/** The gate stands open: hills at sunrise, before them the stone on which a flag is set up. */
function paintGate(pen: Pen): void {
  // Only the sill follows SHOWN; the sides and the top are fixed. The columns in the hall stand 14
  // outside these sides and the lanterns hang 28 inside them, so a shift of the gate has to be
  // repeated there.
  const [left, right, top, bottom] = [862, 1222, 132, SHOWN.y + 10];
  const opening = `M${left} ${top}H${right}V${bottom}H${left}Z`;
  // Painted before the clip, so that the light also falls on the wall round the opening.
  glow(pen, SHOWN.x, 240, 330, 0.5, '#ffcf78');
  inside(pen, opening, () => {
    rect(pen, left, top, right - left, bottom - top, downwards(pen, SILK, top, bottom));
    disc(pen, SHOWN.x, 222, 88, downwards(pen, SUN, 130, 320));
    paintMassifs(pen, FAR, [
      [left + 30, bottom - 24, 120, 124],
      [right - 40, bottom - 24, 130, 136],
    ]);
    paintMist(pen, SHOWN.x, bottom - 40, 220, 26, 0.85);
    paintMassifs(pen, NEAR, [
      [left - 10, bottom + 8, 120, 84],
      [right + 10, bottom + 8, 120, 92],
    ]);
    paintMist(pen, SHOWN.x, bottom - 6, 220, 22, 0.8);
    paintCloud(pen, left + 66, top + 52, 0.5);
    paintCloud(pen, right - 110, top + 34, 0.4);
    softLight(pen, SHOWN.x, 222, 190, 0.4, '#fff4cf');
  });
  line(pen, opening, 7, INK);
  line(pen, opening, 3, downwards(pen, GOLD_EDGE, top, bottom));
  const stone = { x: SHOWN.x, y: SHOWN.y, halfWidth: 150, halfDepth: 20, height: 18 };
  paintPlatform(pen, { ...stone, ring: [14, 6] });
}

/** The hall of battle flags. */
const flags = screenPicture((pen) => {
  paintWall(pen, ramp('5a2318 → 431810 55 % → 240c08'));
  paintGate(pen);
  for (const x of [848, 1236]) paintColumn(pen, x, 15, 112, 800, { base: false });
  for (const x of [890, 1194]) paintHungLantern(pen, x, 126, 0.62);
  paintCompartment(pen, RACK, ramp('7a3524 → 4c1c12 55 % → 2a0e09'));
  paintBeam(pen, LEFT, LEFT + WIDTH, 92, { height: 30 });
});

/** Three lines, each whole or broken, by the bits of a number. */
function paintTrigram(pen: Pen, lines: number): void {
  // The lowest bit is the first line, at y 0, which the caller turns towards the rim. For 3 the
  // bits are 1, 1, 0: the two outer lines are whole and the inner one is broken.
  for (let place = 0; place < 3; place++) {
    const y = place * 11;
    const isWhole = (lines >> place) % 2 === 1;
    line(pen, isWhole ? `M-26 ${y}H26` : `M-26 ${y}H-5M5 ${y}H26`, 6, '#e9bf6b');
  }
}

/** The floor of the room: the eight trigrams round yin and yang. */
function paintTrigrams(pen: Pen): void {
  const { x, y, radius } = TRIGRAMS;
  glow(pen, x, y, radius * 1.5, 0.45, '#ffb85a');
  disc(pen, x, y, radius + 10, INK);
  disc(pen, x, y, radius + 7, downwards(pen, GOLD_EDGE, y - radius, y + radius));
  disc(pen, x, y, radius, INK);
  disc(pen, x, y, radius - 3, outwards(pen, ramp('2f6a66 → 1c4846 55 % → 0d2625'), x, y, radius));
  line(pen, oval(x, y, radius - 58), 2.4, faint('#e9bf6b', 0.8));
  // Starts at the top and goes clockwise in steps of 45 degrees. Numbers that face each other add
  // up to 7, such as 3 and 4, so each whole line faces a broken one.
  [7, 3, 5, 1, 0, 4, 2, 6].forEach((lines, place) => {
    pen.save();
    pen.translate(x, y);
    pen.rotate((place * Math.PI) / 4);
    // Comes after the rotation, so the shift runs along the turned axis: the first line lies 18
    // inside the rim and the third 40, clear of the ring at 58.
    pen.translate(0, 18 - radius);
    paintTrigram(pen, lines);
    pen.restore();
  });
  const [core, half] = [64, 32];
  pen.save();
  pen.globalAlpha = 0.5;
  disc(pen, x, y, core, '#f3e6c4');
  pen.fillStyle = '#123230';
  pen.beginPath();
  // The dark shape begins as the right half of the disc. The next arc runs back up to the centre
  // round the right of the lower small circle and cuts it out; the last one bulges left and adds
  // the upper small circle. Both have half the radius, so they meet in the centre.
  pen.arc(x, y, core, -Math.PI / 2, Math.PI / 2);
  pen.arc(x, y + half, half, Math.PI / 2, -Math.PI / 2, true);
  pen.arc(x, y - half, half, Math.PI / 2, -Math.PI / 2);
  pen.fill();
  disc(pen, x, y - half, 9, '#123230');
  disc(pen, x, y + half, 9, '#f3e6c4');
  line(pen, oval(x, y, core), 3, '#e9bf6b');
  pen.restore();
}

/** The room in which the lord keeps his weapons for single combat. */
const duel = screenPicture((pen) => {
  paintWall(pen, ramp('2c4a46 → 1d3432 50 % → 0f1d1c'));
  paintTrigrams(pen);
  for (const x of [428, 932]) paintColumn(pen, x, 15, 112, 800, { base: false });
  paintCompartment(pen, CUPBOARD, ramp('3a5c56 → 203c38 55 % → 0f2220'));
  paintBeam(pen, LEFT, LEFT + WIDTH, 92, { height: 30 });
});

/** The rail that holds a flag; side by side they are a rack. */
const rail = picture(STAND.width, 34, (pen) => {
  // Each stripe runs the full width with no outline at the ends, so neighbouring rails join
  // without a seam.
  rect(pen, 0, 0, STAND.width, 34, INK);
  rect(pen, 0, 2, STAND.width, 29, downwards(pen, ramp('b0683c → 7c4126 50 % → 4a2212'), 2, 31));
  rect(pen, 0, 2, STAND.width, 2, 'rgba(255,226,170,0.5)');
  rect(pen, 0, 28, STAND.width, 2, downwards(pen, GOLD_EDGE, 28, 30));
});

export default { flags, duel, rail };
