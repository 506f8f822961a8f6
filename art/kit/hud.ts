import { line } from '../brush';
import { paintTile } from '../paintShape';
import { GOLD_EDGE, LACQUER } from '../palette';
import { downwards, faint, ramp, sideways } from '../ramp';
import { part } from './KitDrawing';
import { disc, fill } from './layers';
import { paintSign } from './signs';

/** The board of the main menu, which rises at its left end. */
export const menuBoard = part({ width: 400, height: 84, slice: [90, 10, 20, 10] }, (pen, box) => {
  const edge = (by: number) => {
    const top = 3 + by;
    return `M${by * 1.2} ${box.height}L${38 + by} ${top + 9}Q${43 + by} ${top} ${54 + by} ${top}H${box.width}`;
  };
  const board = new Path2D(`${edge(2)}V${box.height}Z`);
  fill(pen, board, box, LACQUER);
  pen.save();
  pen.clip(board);
  paintTile(pen, 'grain', { left: 0, top: 0, right: box.width, bottom: box.height });
  pen.restore();
  line(pen, new Path2D(edge(0)), 5, '#150a07');
  line(pen, new Path2D(edge(1)), 2.6, downwards(pen, GOLD_EDGE, 0, box.height));
  line(pen, new Path2D(edge(7)), 1.2, faint('#d6a257', 0.4));
});

/** Carries the player's name beside his portrait. */
export const nameBand = part({ width: 230, height: 40, slice: [8, 4, 30, 4] }, (pen, box) => {
  const band = new Path2D(`M0 0H${box.width - 22}L${box.width} 20L${box.width - 22} 40H0Z`);
  pen.fillStyle = sideways(
    pen,
    [
      [0, faint('#24140d', 0.94)],
      [0.7, faint('#24140d', 0.82)],
      [1, faint('#24140d', 0.45)],
    ],
    0,
    box.width,
  );
  pen.fill(band);
});

/** The player's experience on the left of his portrait; it fills from the foot up. */
export const expArc = part({ width: 100, height: 100 }, (pen, box) => {
  const arc = new Path2D();
  arc.arc(50, 50, 40, Math.PI * 0.7, Math.PI * 1.5);
  pen.lineCap = 'round';
  line(pen, arc, 6, '#0d0604');
  line(pen, arc, 3.6, downwards(pen, ramp('d6ffe0 → 4fbf7a 50 % → 1f6a42'), 0, box.height));
});

/** Darkens the edge of a picture behind texts; dark at the top. */
export const shade = part({ width: 16, height: 120, slice: [4, 0, 4, 0] }, (pen, box) => {
  pen.fillStyle = downwards(
    pen,
    [
      [0, faint('#0f0705', 0.5)],
      [0.45, faint('#0f0705', 0.2)],
      [1, faint('#0f0705', 0)],
    ],
    0,
    box.height,
  );
  pen.fillRect(0, 0, box.width, box.height);
});

const EYE = 'M3 17Q20 1 37 17Q20 33 3 17Z';

/** Shows what is hidden, and hides what is shown. */
export const eyeOpen = part({ width: 40, height: 34 }, (pen, box) => {
  paintSign(pen, new Path2D(EYE), box, 4);
  fill(pen, disc(20, 17, 6.6), box, '#2a130a');
  fill(pen, disc(18, 15, 2), box, '#fff4c8');
});
export const eyeShut = part({ width: 40, height: 34 }, (pen) => {
  const lid = new Path2D(
    'M4 13Q20 28 36 13M8 19L4 25M20 22.5V29M32 19L36 25M13.6 21.5L11 28M26.4 21.5L29 28',
  );
  pen.lineCap = 'round';
  line(pen, lid, 8, '#2a130a');
  line(pen, lid, 4, downwards(pen, ramp('fff4c8 → efc878 45 % → b57a34'), 8, 30));
});
