import type { Effect } from './Effect';
import { arcStroke, easeOut, type Pen, scatter, span, spark, swell, TURN } from './strokes';

const STREAKS = 26;
const WHITE_GOLD = '#fff4c8';

/** Solid strokes only: this is shown several times larger, and soft light would show steps. */
function paintStreak(pen: Pen, angle: number, from: number, to: number, half: number): void {
  if (to - from < 1) return;
  pen.save();
  pen.rotate(angle);
  pen.fillStyle = WHITE_GOLD;
  pen.fill(
    new Path2D(`M${from} 0L${(from + to) / 2} ${-half}L${to} 0L${(from + to) / 2} ${half}Z`),
  );
  pen.restore();
}

/** Streaks of light gather in the middle, and break out as a ring. */
export const reveal: Effect = {
  width: 180,
  height: 180,
  frames: 10,
  paint(pen, t) {
    const gathered = span(t, 0, 0.6);
    const out = easeOut(span(t, 0.5, 1));
    scatter('streaks', STREAKS, (_x, _y, moment, index) => {
      const angle = ((index + moment * 0.6) / STREAKS) * TURN;
      const head = 84 * (1 - easeOut(gathered * (0.7 + moment * 0.5)));
      if (gathered < 1) paintStreak(pen, angle, head, Math.min(86, head + 34), 1.1 + moment);
    });
    spark(pen, 0, 0, 40 * swell(span(t, 0.35, 0.9)), '#ffffff');
    arcStroke(pen, { radius: 86 * out, width: 9 * (1 - out), from: 0.1, sweep: 1 }, '#ffe08a');
    scatter('reveal', 16, (x, y, moment) => {
      const angle = Math.atan2(y, x);
      const reach = 82 * out * (0.5 + moment / 2);
      const size = 7 * swell(span(t, 0.5, 1.1));
      spark(pen, Math.cos(angle) * reach, Math.sin(angle) * reach, size, WHITE_GOLD);
    });
  },
};

/** Endless glints that rise round a won person. */
export const glints: Effect = {
  width: 180,
  height: 180,
  frames: 10,
  paint(pen, t) {
    scatter('glints', 18, (x, y, moment) => {
      const rise = (t + moment) % 1;
      spark(pen, x * 84, 70 - 130 * rise + y * 16, 5 * swell(rise), WHITE_GOLD);
    });
  },
};
