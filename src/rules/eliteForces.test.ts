/*
 * Checks that `skillAt` puts a list's last id at the top level and repeats its first below.
 */
import { expect, test } from 'vitest';
import { skillAt } from './eliteForces';

test.each([
  { pos: 0, levels: [11, 11, 12, 13, 14, 15] },
  { pos: 1, levels: [11, 12, 13, 14, 15] },
])('the skill at place $pos ends its levels with the last of its list', ({ pos, levels }) => {
  expect(levels.map((_, level) => skillAt('11|12|13|14|15', pos, level))).toEqual(levels);
});
