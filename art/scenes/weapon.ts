/*
 * Paints the pictures for looking at a weapon and putting its drawing together. The hall and the
 * desk are two backgrounds of one size, each built from back to front and darkened at the edges
 * last; the hall is centred on X and Y, the desk on SHEET. The other pictures lie over them: the
 * weapon itself, looked up by recipe, the torn cover for a quarter of the sheet, and a beam of
 * light. Covers are drawn on squares of 150, so that four of them make up a sheet's middle.
 */
import { disc, fading, glow, inked, line, oval, type Pen, picture, rect } from '../brush';
import { paintPlatform } from '../land/platform';
import { paintBeam, paintColumn, paintLamp } from '../land/rooms';
import { paintTile, weaveClouds } from '../paintShape';
import { GOLD_EDGE, INK } from '../palette';
import { downwards, outwards, ramp, sideways } from '../ramp';
import { thingPicture } from '../things/itemPicture';
import { placeThing } from '../things/paintThing';

const [WIDTH, HEIGHT] = [1232, 576];
/** Position of the weapon, and upper edge of the floor. */
const [X, Y, FLOOR] = [462, 214, 404];

/** A round opening into the night, in a ring of bronze. */
function paintMoonGate(pen: Pen): void {
  // The ring is a stack of shrinking discs, each covering the middle of the one before, so their
  // order matters. Ink at 204, 194 and 172 shows as rims of 3 units; bronze is left visible from
  // 194 to 201 and the green band from 172 to 191.
  disc(pen, X, Y, 204, INK);
  disc(pen, X, Y, 201, downwards(pen, GOLD_EDGE, Y - 201, Y + 201));
  disc(pen, X, Y, 194, INK);
  disc(pen, X, Y, 191, downwards(pen, ramp('3f7a74 → 245350 50 % → 123230'), Y - 191, Y + 191));
  line(pen, oval(X, Y, 181), 3.4, '#e2b45e');
  for (let stud = 0; stud < 24; stud++) {
    // Studs are 15 degrees apart and start at 7.5, so that none sits exactly at the top, the
    // bottom or the sides.
    const angle = ((stud + 0.5) / 12) * Math.PI;
    disc(pen, X + 181 * Math.cos(angle), Y + 181 * Math.sin(angle), 5, INK);
    disc(pen, X + 181 * Math.cos(angle), Y + 181 * Math.sin(angle), 3.6, '#f2d58c');
  }
  disc(pen, X, Y, 172, INK);
  const night = ramp('ffe9a8 → f0a94a 24 % → 8a3a24 58 % → 2a1020');
  disc(pen, X, Y, 169, outwards(pen, night, X, Y, 172));
  pen.save();
  // Clip and opacity both end with the restore below; without it the rest of the hall would be
  // faint and cut to this circle.
  pen.clip(oval(X, Y, 169));
  pen.globalAlpha = 0.3;
  paintTile(pen, 'tile.cloud', { left: X - 170, top: Y - 170, right: X + 170, bottom: Y + 170 });
  pen.restore();
}

function paintWall(pen: Pen): void {
  const lacquer = ramp('5a2318 → 431810 55 % → 2a0e09');
  rect(pen, 0, 0, WIDTH, FLOOR, downwards(pen, lacquer, 0, FLOOR));
  // The clouds end at 364, 4 units below the upper edge of the skirting, which is painted next and
  // covers their end.
  weaveClouds(pen, { left: 0, top: 40, right: WIDTH, bottom: FLOOR - 40 }, 2);
  rect(pen, 0, FLOOR - 44, WIDTH, 44, downwards(pen, ramp('3a1a10 → 220d08'), FLOOR - 44, FLOOR));
  line(pen, `M0 ${FLOOR - 44}H${WIDTH}`, 5, INK);
  line(pen, `M0 ${FLOOR - 44}H${WIDTH}`, 2.4, '#d8a552');
}

/** Arms that stand along the wall. */
function paintRack(pen: Pen, x: number): void {
  for (const [place, parts] of [
    [-40, ['pole', 'plume', 'spear']],
    [0, ['pole', 'halberd']],
    [40, ['pole', 'glaive']],
  ] as const) {
    // Parts are laid over one another in the order of the list, so the pole comes first and the
    // head on top.
    for (const figure of parts) placeThing(pen, figure, { x: x + place, y: 262, scale: 2.1 });
  }
  for (const y of [292, 352]) {
    rect(pen, x - 76, y - 2, 152, 16, INK);
    rect(pen, x - 74, y, 148, 12, downwards(pen, ramp('a8653a → 5a2f1a'), y, y + 12));
  }
}

function paintFloor(pen: Pen): void {
  const wood = ramp('7a4a2e → 4a2a1a 40 % → 1c0e09');
  rect(pen, 0, FLOOR, WIDTH, HEIGHT - FLOOR, downwards(pen, wood, FLOOR, HEIGHT));
  let joints = '';
  // Joints spread from far to 2.1 times far on their way down: the one at 60 runs from 522 to 588.
  // Extended upwards they would meet at about 248, behind the weapon. The 576 is HEIGHT written
  // out and has to follow it.
  for (let far = -900; far <= 900; far += 60) joints += `M${X + far} ${FLOOR}L${X + far * 2.1} 576`;
  // The gaps between the cross joints grow from 16 to 24, 36 and 48 towards the viewer, which
  // gives the floor its depth.
  for (const y of [420, 444, 480, 528]) joints += `M0 ${y}H${WIDTH}`;
  line(pen, joints, 1.5, 'rgba(24,10,6,0.5)');
  line(pen, `M0 ${FLOOR}H${WIDTH}`, 4, INK);
}

/** The hall in which a general's own weapon hangs over its stand. */
const hall = picture(WIDTH, HEIGHT, (pen) => {
  paintWall(pen);
  for (const x of [196, 736]) paintRack(pen, x);
  paintMoonGate(pen);
  // The gate reaches down to 418, 14 units past the floor's edge, so the floor must come after it
  // to cut it off.
  paintFloor(pen);
  for (const x of [286, 638]) paintLamp(pen, x, FLOOR + 22);
  const top = ramp('f0d8a0 → c99a5a');
  const stand = { x: X, y: FLOOR + 26, halfWidth: 150, halfDepth: 25, height: 20, top } as const;
  paintPlatform(pen, { ...stand, ring: [16, 7] });
  glow(pen, X, FLOOR + 22, 210, 0.55, '#ffd07a', 0.2);
  glow(pen, X, Y, 330, 0.3, '#ffb85a');
  for (const x of [112, 818, 1214]) paintColumn(pen, x, 22, 40, FLOOR + 20, { clouds: true });
  paintBeam(pen, 0, WIDTH, -4, { height: 40 });
  rect(
    pen,
    0,
    0,
    WIDTH,
    HEIGHT,
    outwards(pen, ramp('0f070500 → 0f070500 50 % → 0f0705b8'), X, Y, 760),
  );
});

const PAPER = ramp('f6e7bf → e8d3a0 60 % → cdb078');

/** The table on which drawings are put together, with a great sheet in the middle. */
const desk = picture(WIDTH, HEIGHT, (pen) => {
  const wood = ramp('6a3a24 → 4c2617 50 % → 2a130b');
  rect(pen, 0, 0, WIDTH, HEIGHT, downwards(pen, wood, 0, HEIGHT));
  paintTile(pen, 'grain', { left: 0, top: 0, right: WIDTH, bottom: HEIGHT });
  for (const y of [118, 262, 412]) {
    line(pen, `M0 ${y}H${WIDTH}`, 3, 'rgba(20,8,4,0.55)');
    line(pen, `M0 ${y + 2.4}H${WIDTH}`, 1, 'rgba(255,210,150,0.16)');
  }
  // SHEET is declared further down, so this callback may only run once the whole module has been
  // evaluated. The sheet spans 482 to 1002 and 22 to 366, whose middle is SHEET's 742, 194.
  const [left, top, right, bottom] = [SHEET.x - 260, 22, SHEET.x + 260, 366];
  rect(pen, left + 8, top + 12, right - left, bottom - top, 'rgba(12,4,2,0.5)');
  inked(
    pen,
    `M${left} ${top}H${right}V${bottom}H${left}Z`,
    downwards(pen, PAPER, top, bottom),
    2.4,
  );
  let grid = '';
  for (let x = left + 30; x < right; x += 23) grid += `M${x} ${top + 12}V${bottom - 12}`;
  for (let y = top + 22; y < bottom; y += 23) grid += `M${left + 18} ${y}H${right - 18}`;
  line(pen, grid, 1, 'rgba(150,70,40,0.17)');
  line(pen, oval(SHEET.x, SHEET.y, 150), 1.6, 'rgba(140,50,30,0.36)');
  for (const x of [left, right]) {
    const rod = sideways(pen, ramp('b8643a → 6a2f1a 60 % → 3a170c'), x - 13, x + 13);
    inked(pen, `M${x - 13} ${top - 10}H${x + 13}V${bottom + 10}H${x - 13}Z`, rod, 2.4);
    for (const y of [top - 12, bottom + 12]) {
      disc(pen, x, y, 12, INK);
      disc(pen, x, y, 9.6, '#e0ae55');
    }
  }
  placeThing(pen, 'inkstone', { x: 1086, y: 84, scale: 1.3, turn: 12 });
  placeThing(pen, 'brush', { x: 1160, y: 190, scale: 1.5, turn: 24 });
  glow(pen, SHEET.x, 150, 430, 0.22);
  rect(
    pen,
    0,
    0,
    WIDTH,
    HEIGHT,
    outwards(pen, ramp('0f070500 → 0f070500 55 % → 0f0705c0'), SHEET.x, 200, 760),
  );
});
/** The middle of the sheet. */
const SHEET = { x: 742, y: 194 } as const;

/** A weapon as large as it is shown, by the number of its recipe. */
const great = (id: string) => {
  // Number drops leading zeros, so "07" asks for "x7". If no drawing comes back, that empty result
  // is returned in place of a picture, and callers have to allow for it.
  const drawing = thingPicture(`x${Number(id)}`, { quality: 7 }, true);
  return (
    drawing &&
    picture(GREAT, GREAT, (pen) => {
      // Width and height are scaled separately to fill the square, so a drawing that is not square
      // is stretched.
      pen.scale(GREAT / drawing.width, GREAT / drawing.height);
      drawing.paint(pen);
    })
  );
};
const GREAT = 288;

/** Tears of the sheet: the inner edges of a missing quarter. */
const TEARS = [
  'M0 0H154L146 26L157 50L147 78L158 104L148 128L152 150L124 146L98 156L72 147L44 157L20 148L0 152Z',
  'M150 0H0L8 24L-2 52L7 76L-3 102L7 130L0 152L28 146L54 157L80 147L106 156L130 147L150 152Z',
  'M0 150H152L144 122L156 98L146 74L157 48L148 22L152 0L126 6L96 -3L70 7L46 -2L22 6L0 0Z',
  'M150 150H0L7 126L-3 100L8 74L-2 50L7 24L0 0L26 6L52 -3L80 7L104 -2L128 6L150 0Z',
] as const;

/** Cover of a drawing's quarter whose piece the player lacks. */
const missing = (quarter: string) =>
  picture(160, 160, (pen) => {
    // Torn edges reach as far as -3; the shift keeps those points and their outline inside the
    // picture.
    pen.translate(5, 5);
    // Quarters count from 1, the table from 0. "1" takes the first tear, ragged on the right and
    // below, which makes it the upper left quarter; 2 is upper right, 3 lower left and 4 lower
    // right.
    const tear = TEARS[Number(quarter) - 1]!;
    inked(pen, tear, downwards(pen, ramp('8a6a48 → 6a4c32'), 0, 150), 2);
    pen.setLineDash([9, 7]);
    line(pen, 'M34 34H116V116H34Z', 2.4, 'rgba(246,231,191,0.4)');
    // Back to solid lines, or the plus sign would be dashed as well.
    pen.setLineDash([]);
    line(pen, 'M75 56V94M56 75H94', 5, 'rgba(246,231,191,0.55)');
  });

/** Beam that rises from the stand while a weapon gains a rank. */
const beam = picture(220, 318, (pen) => {
  const light = sideways(pen, ramp('ffe9a000 → ffe9a0b0 50 % → ffe9a000'), 0, 220);
  rect(pen, 0, 0, 220, 318, light);
  // From here on painting only keeps what is already there, in proportion to the new alpha; the
  // white of the mask does not show. The light thus varies along its height as well as across.
  // Anything added later would act as a mask too.
  pen.globalCompositeOperation = 'destination-in';
  rect(pen, 0, 0, 220, 318, downwards(pen, fading('#ffffff', 0, 1), 0, 318));
});

export default { hall, desk, great, missing, beam };
