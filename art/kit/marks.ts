/*
 * Defines the small marks of the interface, such as stars, arrows, dots, seals and tags, each as a
 * part with a fixed size and a function that paints it. Most are built from the outside in: a dark
 * shape first, then smaller ones over it, so the order of calls decides which rims stay visible.
 * The kit's index registers the exported parts under "ui/kit/" by their export names, so renaming
 * one changes its path.
 */
import { line } from '../brush';
import { CINNABAR, CINNABAR_FLAT, GOLD_EDGE } from '../palette';
import { downwards, faint, outwards, ramp } from '../ramp';
import { type KitDrawing, part } from './KitDrawing';
import { disc, fill, hollow, hollowLayers, inset } from './layers';
import { INK_LINE, paintPadlock, paintSign } from './signs';

/**
 * Ten corners, 36 degrees apart, alternate between the full radius and 0.45 of it. Corner 0 is at
 * -90 degrees, so a tip points up; corner 5 is the notch straight below.
 */
function starPath(x: number, y: number, radius: number): Path2D {
  const path = new Path2D();
  for (let point = 0; point < 10; point++) {
    const reach = point % 2 ? radius * 0.45 : radius;
    const angle = (point / 5 - 0.5) * Math.PI;
    path.lineTo(x + reach * Math.cos(angle), y + reach * Math.sin(angle));
  }
  path.closePath();
  return path;
}

/**
 * A star reaches further up than down from its centre, hence 12.8 instead of 12: it spans about
 * 1.2 to 22.2.
 */
export const star = part({ width: 24, height: 24, margin: 1 }, (pen, box) => {
  paintSign(pen, starPath(12, 12.8, 11.6), box, 3, ramp('fff3b8 → ffcf55 50 % → d98a26'));
});
/**
 * Same path and box as the full star, so exchanging the two moves nothing.
 */
export const starEmpty = part({ width: 24, height: 24, margin: 1 }, (pen, box) => {
  paintSign(pen, starPath(12, 12.8, 11.6), box, 3, ramp('5c4636 → 3a2a20'));
});

/**
 * Also returned for "warehouse/ui_d_3012", so a change here shows there too.
 */
export const padlock = part({ width: 30, height: 36 }, (pen) => paintPadlock(pen, 15, 19, 1));

/** Adds to a resource. */
export const plusDisc = part({ width: 20, height: 20, margin: 1 }, (pen, box) => {
  // At 10.4 it passes the box of 20 by 0.4 on each side, which the margin of 1 takes up.
  fill(pen, disc(10, 10, 10.4), box, INK_LINE);
  fill(pen, disc(10, 10, 9.2), box, ramp('ffeeb6 → f1c56c 46 % → c98a36'));
  line(pen, new Path2D('M5 10H15M10 5V15'), 2.8, '#6b3a16');
});

export const tick = part({ width: 28, height: 24 }, (pen, box) => {
  const path = new Path2D('M4 12L11 19L24 4');
  pen.lineJoin = 'round';
  pen.lineCap = 'round';
  // The wide dark stroke leaves a rim of 1.6 round the light one. Its half width of 3.7 just fits,
  // as the path stays 4 from the left, top and right edges.
  line(pen, path, 7.4, INK_LINE);
  line(pen, path, 4.2, downwards(pen, ramp('fff4c8 → f3c25a'), 0, box.height));
});

/** Arrow to the right; turn or mirror it for other directions. */
export const arrow = part({ width: 32, height: 44, margin: 2 }, (pen, box) => {
  // Lies evenly about the box's centre at 16, 22, so mirroring or turning it there needs no shift.
  paintSign(pen, new Path2D('M3 3L29 22L3 41L10.5 22Z'), box, 4.4);
});

/** Unfolds a list; points down. */
export const triangle = part({ width: 18, height: 12, margin: 2 }, (pen, box) => {
  paintSign(pen, new Path2D('M1 1H17L9 11Z'), box, 3);
});

/**
 * Three discs leave two rings: for radius 7 they measure 7.6, 6.5 and 5.1. The largest needs the
 * margin, and the gradient's centre above the middle gives the shine.
 */
function dot(radius: number): KitDrawing {
  return part({ width: 2 * radius, height: 2 * radius, margin: 1 }, (pen, box) => {
    fill(pen, disc(radius, radius, radius + 0.6), box, '#2d0906');
    fill(pen, disc(radius, radius, radius - 0.5), box, '#ffe2c0');
    pen.fillStyle = outwards(
      pen,
      ramp('ff7a5c → d9301f 55 % → a51d12'),
      radius,
      radius * 0.7,
      radius * 1.1,
    );
    pen.fill(disc(radius, radius, radius - 1.9));
  });
}
export const redDot = dot(7);
/** Holds a number. */
export const redBadge = dot(10);

/** The double frame of a stamp such as "claimed". */
export const stampFrame = part({ width: 92, height: 40, slice: 12 }, (pen, box) => {
  // Half transparent, so the ground stays visible through the stamp.
  fill(pen, hollow(inset(box, 1), 5), box, faint('#2a0906', 0.55));
  line(pen, hollow(inset(box, 1.6), 5), 2.4, '#d8492f');
  line(pen, hollow(inset(box, 5.4), 5), 1.2, '#d8492f');
});

/** A small seal for one character, such as the country's. */
export const seal = part({ width: 26, height: 26, slice: 6 }, (pen, box) => {
  // Corners keep radius 3 at each depth; the innermost end at 2.4 + 3 = 5.4, within the slice of
  // 6.
  const cut = (by: number) => {
    const path = new Path2D();
    path.roundRect(by, by, box.width - 2 * by, box.height - 2 * by, 3);
    return path;
  };
  fill(pen, cut(0), box, '#3a0d08');
  fill(pen, cut(1), box, '#f0c898');
  fill(pen, cut(2.4), box, ramp('c23a28 → a02a1a'));
});

/** A seal with a double frame for upright lettering. */
export const sealTall = part({ width: 50, height: 176, slice: 12 }, (pen, box) => {
  fill(pen, hollow(box, 5), box, CINNABAR_FLAT);
  line(pen, hollow(inset(box, 3.4), 5), 1.6, '#f8d9a8');
});

/** Carries the level at the left end of a name plate. */
export const levelDiamond = part({ width: 34, height: 34, margin: 2 }, (pen, box) => {
  // Tips move in by the full amount but the slanted edges only by about 0.7 of it, so 1.6 leaves a
  // rim of roughly 1.1.
  const diamond = (by: number) => new Path2D(`M17 ${by}L${34 - by} 17L17 ${34 - by}L${by} 17Z`);
  fill(pen, diamond(0), box, INK_LINE);
  fill(pen, diamond(1.6), box, GOLD_EDGE);
  fill(pen, diamond(4.2), box, CINNABAR);
});

/** Plate for the level or a title under a round portrait. */
export const levelPlate = part(
  { width: 62, height: 22, margin: 1, slice: [12, 4, 12, 4] },
  (pen, box) => {
    // Only the width follows the box; 11 and 22 are tied to the declared height. The innermost
    // slant ends at 9 + 1.6 = 10.6, inside the slice of 12.
    const plate = (by: number) =>
      new Path2D(
        `M${by} 11L${9 + by / 2} ${by}H${box.width - 9 - by / 2}L${box.width - by} 11L${box.width - 9 - by / 2} ${22 - by}H${9 + by / 2}Z`,
      );
    fill(pen, plate(0), box, INK_LINE);
    fill(pen, plate(1.4), box, GOLD_EDGE);
    fill(pen, plate(3.2), box, CINNABAR);
  },
);

/** A gold tag for short letters such as the VIP level. */
export const goldTag = part({ width: 54, height: 26, slice: 8 }, (pen, box) => {
  // The deepest corner ends at 2.6 + 5 = 7.6, so a larger radius or inset would outgrow the slice
  // of 8.
  hollowLayers(pen, box, 5, [
    [0, INK_LINE],
    [1.4, '#8a5a24'],
    [2.6, ramp('ffeeb6 → f1c56c 46 % → d5983f')],
  ]);
});
