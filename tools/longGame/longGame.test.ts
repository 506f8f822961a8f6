/*
 * Plays thirteen simulated days with a fixed start time and speed and seeded dice, then holds the
 * lord's growth, his victories and his unspent goods against limits.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Dice } from '../../practice/battle/Dice';
import { Weeks } from './Weeks';

const DAYS = 13;

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllEnvs();
});

test('in thirteen days a city grows steadily, its lord wins something every other day, and nothing piles up', async () => {
  vi.stubEnv('PRACTICE_SPEED', '1');
  const dice = new Dice(1);
  vi.spyOn(Math, 'random').mockImplementation(() => dice.next());
  vi.setSystemTime(new Date('2027-01-04T12:00:00'));
  // The callback moves the mocked date forward by the seconds it is given, so days pass without
  // real waiting.
  const weeks = await Weeks.begin((seconds) => vi.setSystemTime(Date.now() + seconds * 1000));
  while (weeks.levels.length < DAYS) await weeks.playDay();
  const [[, longestStop]] = weeks.stops;
  expect(weeks.lord.player.level).toBeGreaterThan(80);
  expect(longestStop).toBeLessThanOrEqual(8);
  expect(weeks.longestLull).toBeLessThan(2);
  // Measured in days of costs; in early weeks a single large expense changes it by two or three.
  expect(Math.max(...weeks.idle.values())).toBeLessThan(14);
}, 90_000);
