/*
 * Paints the backgrounds for a list of rewards: rows 756 by 88 in three states, the light round a
 * row or a cell, lanterns, a column header, and a side board with its entries. The drawings are
 * plain objects whose paint works on a pen handed to it, so nothing is drawn while the module
 * loads. The two with ROW_MARGIN round them must be laid 14 to the left of and above their row.
 * Some painters leave a shadow or a shift set on the pen, so a caller has to shield its own state.
 */
import { line } from '../brush';
import type { Drawing } from '../Drawing';
import { hollow, inset } from '../kit/layers';
import { paintLantern } from '../land/festive';
import { paintTile } from '../paintShape';
import { GOLD_EDGE, WELL_RIM } from '../palette';
import { downwards, faint, outwards, type Ramp, ramp, sideways } from '../ramp';

const [WIDTH, HEIGHT] = [756, 88];
/** Room for the light round a row that can be claimed. */
const ROW_MARGIN = 14;

/**
 * Makes a flat row from a gradient and a rim. The rim is 1.5 wide and its path is inset by half of
 * that, 0.75, so its outer edge meets the box and none of it is cut off.
 */
function board(ground: Ramp, rim: string): Drawing {
  const box = { x: 0, y: 0, width: WIDTH, height: HEIGHT };
  return {
    width: WIDTH,
    height: HEIGHT,
    paint(pen) {
      pen.fillStyle = downwards(pen, ground, 0, HEIGHT);
      pen.fill(hollow(box, 8));
      line(pen, hollow(inset(box, 0.75), 8), 1.5, rim);
    },
  };
}

const rowWaiting = board(
  [
    [0, faint('#3a251a', 0.96)],
    [1, faint('#241610', 0.96)],
  ],
  WELL_RIM,
);
const rowGot = board(
  [
    [0, faint('#1e1411', 0.9)],
    [1, faint('#150d0b', 0.9)],
  ],
  faint('#8a6034', 0.35),
);

/**
 * Draws a star with four tips. The curves all take the middle as control point, which pulls the
 * sides inwards. Size runs from the middle to a tip, so 7 at x 566 spans 559 to 573.
 */
function paintGlint(pen: CanvasRenderingContext2D, x: number, y: number, size: number): void {
  pen.fillStyle = '#fff8dc';
  pen.fill(
    new Path2D(
      `M${x} ${y - size}Q${x} ${y} ${x + size} ${y}Q${x} ${y} ${x} ${y + size}Q${x} ${y} ${x - size} ${y}Q${x} ${y} ${x} ${y - size}Z`,
    ),
  );
}

/** The light round a row that can be claimed; it alone swells and fades. */
const rowLight: Drawing = {
  width: WIDTH + 2 * ROW_MARGIN,
  height: HEIGHT + 2 * ROW_MARGIN,
  paint(pen) {
    const edge = hollow({ x: ROW_MARGIN, y: ROW_MARGIN, width: WIDTH, height: HEIGHT }, 8);
    pen.shadowColor = '#ffc24e';
    // Canvas shadows ignore the transform, so the blur is multiplied by the pen's horizontal
    // scale: at scale 2 it becomes 28 device pixels. This holds while the pen is not rotated.
    pen.shadowBlur = 14 * pen.getTransform().a;
    pen.fillStyle = '#ffcf68';
    pen.fill(edge);
    // A second fill leaves the opaque shape as it was, but lays its soft shadow again and so
    // strengthens the light.
    pen.fill(edge);
  },
};

/** A reward that waits to be taken: cinnabar silk with golden clouds. */
const rowReady: Drawing = {
  width: WIDTH + 2 * ROW_MARGIN,
  height: HEIGHT + 2 * ROW_MARGIN,
  paint(pen) {
    pen.translate(ROW_MARGIN, ROW_MARGIN);
    const box = { x: 0, y: 0, width: WIDTH, height: HEIGHT };
    const edge = hollow(box, 8);
    pen.fillStyle = downwards(pen, ramp('c8402c → 9c2618 45 % → 6d150e'), 0, HEIGHT);
    pen.fill(edge);
    // The clip has to end before the borders and glints are drawn: the glint at (748, 80) with
    // size 12 reaches x 760 and y 92, past the row but within the margin.
    pen.save();
    pen.clip(edge);
    pen.globalAlpha = 0.8;
    paintTile(pen, 'tile.cloud', { left: 0, top: 0, right: WIDTH, bottom: HEIGHT });
    pen.globalAlpha = 1;
    const shine = [
      [0, faint('#ffb24e', 0.5)],
      [1, faint('#ffb24e', 0)],
    ] as const;
    pen.fillStyle = outwards(pen, shine, WIDTH - 96, HEIGHT / 2, 190);
    pen.fillRect(0, 0, WIDTH, HEIGHT);
    pen.fillStyle = outwards(pen, shine, 40, HEIGHT / 2, 120);
    pen.fillRect(0, 0, WIDTH, HEIGHT);
    pen.restore();
    line(pen, hollow(inset(box, 1.4), 8), 2.8, downwards(pen, GOLD_EDGE, 0, HEIGHT));
    line(pen, hollow(inset(box, 5.5), 8), 1.1, faint('#ffd98a', 0.6));
    for (const [x, y, size] of [
      [8, 5, 11],
      [566, 16, 7],
      [554, 66, 5],
      [748, 80, 12],
      [738, 8, 7],
    ] as const) {
      paintGlint(pen, x, y, size);
    }
  },
};

const lantern = (lit: boolean): Drawing => ({
  width: 130,
  height: 130,
  paint: (pen) => paintLantern(pen, 65, 28, 50, lit),
});
const lanternLit = lantern(true);
const lanternOut = lantern(false);

/** Carries the titles of the columns. */
const columns: Drawing = {
  width: WIDTH,
  height: 30,
  paint(pen) {
    // Opacity climbs over the first 12 %, about 91 of 756 pixels, and falls likewise at the far
    // end, so the strip has no hard sides.
    const fade = (colour: string, most: number) =>
      [
        [0, faint(colour, 0)],
        [0.12, faint(colour, most)],
        [0.88, faint(colour, most)],
        [1, faint(colour, 0)],
      ] as const;
    pen.fillStyle = sideways(pen, fade('#1a0d0a', 0.8), 0, WIDTH);
    pen.fillRect(0, 0, WIDTH, 30);
    pen.fillStyle = sideways(pen, fade('#f0c974', 0.8), 0, WIDTH);
    pen.fillRect(0, 0, WIDTH, 1.3);
  },
};

/** The board on which the activities are listed. */
const sideBoard: Drawing = {
  width: 226,
  height: 660,
  paint(pen) {
    pen.fillStyle = sideways(pen, ramp('2a1811 → 1d110c'), 0, 224);
    pen.fillRect(0, 0, 224, 660);
    paintTile(pen, 'grain', { left: 0, top: 0, right: 224, bottom: 660 });
    pen.fillStyle = '#0d0604';
    pen.fillRect(220, 0, 6, 660);
    pen.fillStyle = downwards(pen, ramp('ffefb4 → e9bd69 30 % → a8722f 70 % → d8a552'), 0, 660);
    pen.fillRect(221.5, 0, 2.6, 660);
  },
};

/** An entry of a list, or a channel of the chat; the chosen one points to what it shows. */
export function entry(selected: boolean, width: number, height: number): Drawing {
  return {
    width,
    height,
    paint(pen) {
      const box = { x: 0, y: 0, width, height };
      if (!selected) {
        pen.fillStyle = downwards(pen, ramp('3d2419 → 29170f'), 0, height);
        pen.fill(hollow(box, 7));
        line(pen, hollow(inset(box, 0.75), 7), 1.5, WELL_RIM);
        return;
      }
      const tip = height * 0.3;
      // Outline drawn in by a given amount, more at the point than at the shoulder. For 222 by 60
      // the tip is 18 long: at 0 the shoulder lies at 204 and the point at 222, at 4.2 they lie at
      // 201.9 and about 215.3.
      const shape = (by: number) => {
        const shoulder = width - tip - by / 2;
        return new Path2D(
          `M${by} ${by}H${shoulder}L${width - by * 1.6} ${height / 2}L${shoulder} ${height - by}H${by}Z`,
        );
      };
      // Largest first: each smaller shape covers the middle of the one before and leaves a border
      // of it showing.
      for (const [by, colour] of [
        [0, '#0d0604'],
        [1.6, downwards(pen, GOLD_EDGE, 0, height)],
        [4.2, '#2a0906'],
        [5.4, downwards(pen, ramp('c8442f → 9a2a1c 50 % → 64140e'), 0, height)],
      ] as const) {
        pen.fillStyle = colour;
        pen.fill(shape(by));
      }
    },
  };
}
const entryChosen = entry(true, 222, 60);
const entryResting = entry(false, 200, 56);

/** Light behind a cell that can be claimed. */
const cellLight: Drawing = {
  width: 132,
  height: 132,
  paint(pen) {
    const box = { x: 22, y: 22, width: 88, height: 88 };
    pen.shadowColor = '#ffc24e';
    // A blur of 18 fits into the 22 pixels left round the cell of 88.
    pen.shadowBlur = 18 * pen.getTransform().a;
    pen.fillStyle = '#ffcf68';
    pen.fill(hollow(box, 8));
    pen.fill(hollow(box, 8));
  },
};

export default {
  rowWaiting,
  rowGot,
  rowLight,
  rowReady,
  lanternLit,
  lanternOut,
  columns,
  sideBoard,
  entryChosen,
  entryResting,
  cellLight,
};
