/*
 * Feeds ten seconds of slightly uneven frame times to a limit of 60 and compares the average taken
 * per second.
 */
import { expect, test } from 'vitest';
import { FrameLimit } from './FrameLimit';

test.each([
  [30, 30],
  [60, 60],
  [75, 60],
  [90, 60],
  [120, 60],
  [144, 60],
  [240, 60],
])('of a display with %i frames a second, %i are drawn', (display, drawn) => {
  const limit = new FrameLimit(60);
  let taken = 0;
  for (let frame = 0; frame < display * 10; frame++) {
    // Browsers give the time a little unevenly.
    const late = frame % 3 === 0 ? 0.7 : 0;
    taken += limit.takes(5_000 + (frame * 1_000) / display + late) ? 1 : 0;
  }
  // Rounding absorbs a single frame more or less over the ten seconds.
  expect(Math.round(taken / 10)).toBe(drawn);
});
