/*
 * Checks which chapters open as more enemies of chapter 1 are beaten: none after 10, a side
 * chapter after 11, and the following ones after 12.
 */
import { expect, test } from 'vitest';
import { chaptersAfter } from './chapters';

/** Ids of the first chapter's first enemies. */
const first = (count: number) => new Set(Array.from({ length: count }, (_, index) => 71 + index));

test.each([
  { beaten: 10, opens: [] },
  { beaten: 11, opens: [60], why: 'the hidden entrance can be seen' },
  { beaten: 12, opens: [2, 60, 201], why: 'the chapter is passed' },
])('after $beaten victories: $why', ({ beaten, opens }) => {
  expect(chaptersAfter(1, first(beaten))).toEqual(opens);
});
