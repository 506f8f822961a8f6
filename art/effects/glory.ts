import { faint, outwards } from '../ramp';
import type { Effect } from './Effect';
import { glow, scatter, spark, swell, TURN } from './strokes';

const RAYS = 14;

/** Rays that turn behind whoever has been won, with glints that rise. */
export const glory: Effect = {
  width: 200,
  height: 200,
  frames: 10,
  paint(pen, t) {
    glow(pen, 0, 0, 70, '#ffe6a0', 0.75);
    pen.save();
    // One step on lies the next ray: so the last frame leads to the first.
    pen.rotate((t * TURN) / RAYS);
    pen.fillStyle = outwards(
      pen,
      [
        [0, faint('#fff4c4', 0.7)],
        [0.6, faint('#ffd05a', 0.3)],
        [1, faint('#ffb43c', 0)],
      ],
      0,
      0,
      98,
    );
    const ray = new Path2D('M0 0L-9 -98H9Z');
    for (let one = 0; one < RAYS; one++) {
      pen.fill(ray);
      pen.rotate(TURN / RAYS);
    }
    pen.restore();
    scatter('glory', 12, (x, y, moment) => {
      const rise = (t + moment) % 1;
      spark(pen, x * 84, 60 - 120 * rise + y * 16, 4 * swell(rise), '#fff6d8');
    });
  },
};
