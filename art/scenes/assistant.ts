/*
 * Paints an office as a full-screen background, and apart from it a table, a lady, a wooden tally
 * and a hanging scroll. Sizes and places come from officePlaces, and the window's edges are shared
 * by the view, its lattice and its frame. The room is layered from back to front: wall, light,
 * view, lattice, beam, columns, a darkening veil and the tally board. The table is worked out in
 * screen coordinates like the room and then shifted into its own small picture.
 */
import { BOARD, RECORD, RIM, SECRETARY, TABLE, TALLY } from '@/modules/assistant/officePlaces';
import {
  at,
  disc,
  inked,
  inside,
  line,
  type Pen,
  picture,
  rect,
  SCREEN,
  screenPicture,
  shadowed,
  softLight,
  veil,
} from '../brush';
import { dice } from '../dice';
import { paintBeam, paintBoard, paintColumn } from '../land/rooms';
import { paintTile } from '../paintShape';
import { GOLD_EDGE, INK, SUN } from '../palette';
import { ladyLook } from '../people/ladies';
import { paintLady } from '../people/lady';
import { paintRelief } from '../people/relief';
import { downwards, faint, outwards, ramp, sideways } from '../ramp';
import '../things/desk';
import { FAR, NEAR, paintCloud, paintMassifs, paintMist } from '../world/mountains';

const { left: LEFT, top: TOP, width: WIDTH } = SCREEN;
const RIGHT = LEFT + WIDTH;
const ROSEWOOD = ramp('8a4030 → 5e251b 45 % → 35120d');

/** The window behind the table. */
const WINDOW = { left: 42, top: 150, right: 392, bottom: 470 } as const;

/** Morning over the hills beyond the mansion, and a plum tree in its garden. */
function paintMorning(pen: Pen): void {
  // The view is clipped to the window, so hills, mist and branches may reach past its edges. The
  // plum comes last and stands before the hills.
  const { left, top, right, bottom } = WINDOW;
  const [middle, width] = [(left + right) / 2, right - left];
  inside(pen, `M${left} ${top}H${right}V${bottom}H${left}Z`, () => {
    const sky = ramp('7fb0ac → b9cfb0 45 % → f3dca6 80 % → f6e6bc');
    rect(pen, left, top, width, bottom - top, downwards(pen, sky, top, bottom));
    disc(pen, left + 66, top + 70, 30, downwards(pen, SUN, top + 40, top + 100));
    paintMassifs(pen, FAR, [
      [left + 40, bottom - 70, 110, 120],
      [middle + 30, bottom - 74, 120, 92],
      [right - 10, bottom - 70, 110, 150],
    ]);
    paintMist(pen, middle, bottom - 84, width * 0.7, 26, 0.8);
    paintMassifs(pen, NEAR, [
      [left, bottom - 20, 110, 84],
      [right - 30, bottom - 20, 120, 74],
    ]);
    paintMist(pen, middle, bottom - 34, width * 0.7, 24, 0.8);
    paintCloud(pen, right - 120, top + 56, 0.5);
    paintPlum(pen, right - 6, bottom);
  });
}

/** A blossoming branch that reaches into the window from the right. */
function paintPlum(pen: Pen, x: number, y: number): void {
  const { between } = dice('plum');
  pen.lineCap = 'round';
  // The second and third branch start at points on the first, about halfway and four fifths of the
  // way up. Whoever bends the first must move those starting points too, or the forks come apart.
  const branches = [
    [`M${x} ${y}C${x - 20} ${y - 90} ${x - 6} ${y - 170} ${x - 66} ${y - 236}`, 13],
    [`M${x - 16} ${y - 130}C${x - 60} ${y - 150} ${x - 92} ${y - 142} ${x - 128} ${y - 178}`, 8],
    [`M${x - 34} ${y - 196}C${x - 30} ${y - 236} ${x - 10} ${y - 250} ${x + 4} ${y - 290}`, 7],
  ] as const;
  // The ink of all three goes down before any brown; otherwise the outline of one branch would cut
  // across another at the fork.
  for (const [path, wide] of branches) line(pen, path, wide + 3, INK);
  for (const [path, wide] of branches) line(pen, path, wide, '#6a4230');
  // Offsets from the foot of the tree, with up as negative. They follow the branches by hand: -66,
  // -236 is the tip of the first and -128, -178 that of the second.
  const twigs = [
    [-66, -236],
    [-58, -224],
    [-40, -200],
    [-128, -178],
    [-108, -160],
    [-84, -146],
    [-54, -146],
    [0, -286],
    [-14, -250],
    [-28, -218],
    [-12, -120],
  ] as const;
  for (const [across, up] of twigs) {
    for (let flower = 0; flower < 3; flower++) {
      const [fx, fy] = [x + across + between(-13, 13), y + up + between(-12, 12)];
      const size = between(4.4, 6.6);
      for (let petal = 0; petal < 5; petal++) {
        // Petals stand 72 degrees apart. Adding the flower's number, in radians, turns the three
        // flowers of a twig differently.
        const turn = (petal / 5) * Math.PI * 2 + flower;
        const [px, py] = [fx + Math.cos(turn) * size * 0.8, fy + Math.sin(turn) * size * 0.8];
        // Each petal is finished before the next one, which overlaps it; the dark rim of the later
        // petal is what keeps the two apart.
        disc(pen, px, py, size * 0.72, '#c9525e');
        disc(pen, px, py, size * 0.54, '#f4a9ae');
      }
      disc(pen, fx, fy, size * 0.3, '#ffe9a0');
    }
  }
}

/** Lattice along the edges of the window; its middle stays open. */
function paintLattice(pen: Pen): void {
  const { left, top, right, bottom } = WINDOW;
  let lattice = '';
  // Cells are 35 wide, so the 350 of the window take ten, the last one starting at 357. A cell has
  // a post on its right, a small box, and two stubs beside it: 9 + 17 + 9 makes 35, so the stubs
  // of neighbouring cells meet.
  for (let x = left; x < right - 4; x += 35)
    lattice += `M${x + 35} ${top}v34M${x + 9} ${top + 9}h17v16h-17ZM${x} ${top + 17}h9m17 0h9`;
  lattice += `M${left} ${top + 34}H${right}`;
  line(pen, lattice, 6.4, INK);
  line(pen, lattice, 3.4, '#8a3a24');
  line(pen, lattice, 1, faint('#f6b084', 0.7));
  const frame = `M${left} ${top}H${right}V${bottom}H${left}Z`;
  // The stroke is centred on the window's edge, so half of it lies inside and covers the cut ends
  // of view and lattice.
  line(pen, frame, 17, INK);
  line(pen, frame, 12, '#8a3a24');
  line(pen, `M${left - 4} ${top - 4}H${right + 4}`, 1.8, faint('#f6b084', 0.8));
}

/** Warm boards, and light that falls in. */
function paintWall(pen: Pen): void {
  const planks = ramp('a8724a → 8a5636 45 % → 5a3420');
  rect(pen, LEFT, TOP, WIDTH, SCREEN.height, downwards(pen, planks, 40, 600));
  for (let x = LEFT; x < RIGHT; x += 66) {
    line(pen, `M${x} ${TOP}V810`, 2, 'rgba(40,16,8,0.42)');
    line(pen, `M${x + 2} ${TOP}V810`, 1, 'rgba(255,214,160,0.22)');
  }
  paintTile(pen, 'grain', { left: LEFT, top: TOP, right: RIGHT, bottom: 810 });
}

/** A framed board of dark lacquer, with hooks for the tallies of two columns. */
function paintTallyBoard(pen: Pen): void {
  const { left, top, right, bottom } = BOARD;
  const [width, height] = [right - left, bottom - top];
  shadowed(pen, 26, 6, () => rect(pen, left, top, width, height, INK));
  rect(pen, left + 2, top + 2, width - 4, height - 4, sideways(pen, ROSEWOOD, left, right));
  inside(pen, `M${left} ${top}H${right}V${bottom}H${left}Z`, () =>
    paintTile(pen, 'grain', { left, top, right, bottom }),
  );
  const rim = `M${left + 4} ${top + 4}H${right - 4}V${bottom - 4}H${left + 4}Z`;
  line(pen, rim, 5, INK);
  line(pen, rim, 2.4, downwards(pen, GOLD_EDGE, top, bottom));
  const [x, y, wide, high] = [left + RIM, top + RIM, width - 2 * RIM, height - 2 * RIM];
  rect(pen, x - 3, y - 3, wide + 6, high + 6, INK);
  const felt = ramp('10211f → 1a3431 14 % → 1d3a36 60 % → 142826');
  rect(pen, x, y, wide, high, downwards(pen, felt, y, y + high));
  inside(pen, `M${x} ${y}H${x + wide}V${y + high}H${x}Z`, () => {
    // Not reset here: the rim drawn afterwards relies on inside to give the pen back as it was.
    pen.globalAlpha = 0.4;
    paintTile(pen, 'tile.cloud', { left: x, top: y, right: x + wide, bottom: y + high });
  });
  line(
    pen,
    `M${x - 4} ${y - 4}H${x + wide + 4}V${y + high + 4}H${x - 4}Z`,
    1.6,
    faint('#e9bf6b', 0.8),
  );
}

/** The table along the foot of the room, and what she works with. */
function paintTable(pen: Pen): void {
  const end = BOARD.left - 12;
  shadowed(pen, 22, -4, () => rect(pen, LEFT, TABLE, end - LEFT, 400, INK));
  const wood = ramp('c07a4a → 8a4c2e 12 % → 6a3622 50 % → 3a1c12');
  // Starts 3 lower and ends 3 earlier than the ink beneath, which leaves a dark edge along the top
  // and the right end.
  rect(pen, LEFT, TABLE + 3, end - LEFT - 3, 400, downwards(pen, wood, TABLE, 740));
  paintTile(pen, 'grain', { left: LEFT, top: TABLE + 4, right: end - 3, bottom: 800 });
  line(pen, `M${LEFT} ${TABLE + 4.5}H${end - 3}`, 2, 'rgba(255,214,150,0.7)');
  paintBoard(pen, LEFT, TABLE + 34, end - LEFT, 7, ramp('d8a552 → 8a5a28'));
}

/**
 * Name, x, y and scale, in screen coordinates. The heights are counted from TABLE, so the things
 * move with the table.
 */
const TOOLS = [
  ['pile', 330, TABLE + 14, 0.92],
  ['brushes', 412, TABLE + 12, 0.8],
  ['inkstone', 52, TABLE + 10, 0.6],
] as const;

/** The mansion's office in the morning. The secretary herself comes on top, her table before her. */
const office = screenPicture((pen) => {
  paintWall(pen);
  // Goes before the window, so that it brightens the wall around it while the view covers the
  // light's middle.
  softLight(pen, 216, 300, 420, 0.5, '#ffe2a8');
  paintMorning(pen);
  paintLattice(pen);
  paintBeam(pen, LEFT, RIGHT, 74, { height: 36 });
  for (const x of [-14, 446]) paintColumn(pen, x, 13, 108, 800, { rings: [14, 26], base: false });
  // Clear up to 60 % of the radius, that is 540 from the centre, then darkening to an alpha of 0.6
  // at 900. The tally board comes after it and so keeps its full brightness.
  veil(pen, outwards(pen, ramp('12060400 → 12060400 60 % → 12060499'), SECRETARY + 60, 330, 900));
  paintTallyBoard(pen);
});

/** Table that hides the secretary from the waist down. */
const table = picture(640, 240, (pen) => {
  // Moves the screen point LEFT, TABLE to 0, 30 in this picture. The 30 above the edge leave room
  // for what rises over the table, and 210 of the table itself remain below it. Without this shift
  // the screen coordinates of paintTable and TOOLS would miss the picture.
  pen.translate(-LEFT, 30 - TABLE);
  paintTable(pen);
  for (const [thing, x, y, scale] of TOOLS)
    at(pen, x, y, scale, () => paintRelief(pen, `desk.${thing}`));
});

/** Secretary who keeps the player's books. */
const secretary = picture(420, 620, (pen) => {
  pen.translate(212, 208);
  pen.scale(0.9, 0.9);
  paintLady(pen, ladyLook('女官'));
});

/** A chore's tally of light wood, on two cords. */
const tally = picture(TALLY.width, TALLY.height, (pen) => {
  const { width, height } = TALLY;
  // The cords come first and reach down to 20, while the board begins at 9 and hides their ends.
  // The studs painted last sit at the same x and 20, as if they held the cords.
  for (const x of [44, width - 44]) {
    line(pen, `M${x} 0V20`, 5, INK);
    line(pen, `M${x} 0V20`, 2.6, '#c23a34');
  }
  const board = `M12 9H${width - 12}L${width - 4} 17V${height - 12}L${width - 12} ${height - 4}H12L4 ${height - 12}V17Z`;
  shadowed(pen, 7, 4, () => inked(pen, board, INK, 1));
  const wood = ramp('f3dcaa → e3c084 46 % → c99c5e');
  inked(pen, board, downwards(pen, wood, 9, height), 2.4);
  inside(pen, board, () => {
    const { between } = dice('tally');
    for (let y = 15; y < height; y += 7) {
      const bend = between(-4, 4);
      // The two control points bend in opposite directions, which gives a slight wave. With y 15
      // and a bend of 4 they lie at 19 and 11, and the line ends at 17.
      const grain = `M0 ${y}C${width * 0.3} ${y + bend} ${width * 0.6} ${y - bend} ${width} ${y + bend / 2}`;
      line(pen, grain, between(0.8, 2), 'rgba(122,72,34,0.24)');
    }
    line(pen, `M8 12H${width - 8}`, 2, 'rgba(255,250,224,0.8)');
  });
  for (const x of [44, width - 44]) {
    disc(pen, x, 20, 5.4, INK);
    disc(pen, x, 20, 3.4, '#d8a552');
  }
});

/** Record of the secretary: an open hanging scroll, paper on green silk between two rods. */
const record = picture(RECORD.width, RECORD.height, (pen) => {
  const { width, height } = RECORD;
  // The rods are centred on the silk's top and bottom and reach 14 beyond. The upper one therefore
  // starts at 6, and the lower one ends 12 above the picture's foot.
  const [left, right, top, bottom] = [34, width - 34, 20, height - 26];
  const silk = `M${left} ${top}H${right}V${bottom}H${left}Z`;
  shadowed(pen, 18, 6, () => inked(pen, silk, INK, 3));
  inked(pen, silk, sideways(pen, ramp('2b5a54 → 3f7a70 50 % → 2b5a54'), left, right), 2.4);
  inside(pen, silk, () => {
    pen.globalAlpha = 0.6;
    paintTile(pen, 'tile.cloud', { left, top, right, bottom });
  });
  const paper = `M${left + 34} ${top + 34}H${right - 34}V${bottom - 34}H${left + 34}Z`;
  inked(pen, paper, downwards(pen, ramp('fbf2d8 → f3e4bd 60 % → e6d09c'), top, bottom), 2);
  line(pen, paper, 5, '#d8a552');
  line(pen, paper, 1.4, INK);
  for (const y of [top, bottom]) {
    for (const [from, to] of [
      [4, 30],
      [width - 30, width - 4],
    ] as const) {
      rect(pen, from - 2, y - 14, to - from + 4, 28, INK);
      rect(pen, from, y - 12, to - from, 24, downwards(pen, GOLD_EDGE, y - 12, y + 12));
    }
    // Follows the gold caps and overlaps their inner ends, since it starts at 24 and the left cap
    // runs to 30. The caps seem to sit behind the rod for that reason.
    rect(pen, 24, y - 12, width - 48, 24, INK);
    const wood = ramp('a8503a → 7a2a1d 50 % → 4c140e');
    rect(pen, 26, y - 10, width - 52, 20, downwards(pen, wood, y - 10, y + 10));
    line(pen, `M28 ${y - 6}H${width - 28}`, 2, 'rgba(255,220,170,0.5)');
  }
});

export default { office, table, secretary, tally, record };
