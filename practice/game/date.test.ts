/*
 * Checks that the calendar starts at the current date, whatever speed is set after loading.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { today } from './date';

afterEach(() => vi.unstubAllEnvs());

test.each(['1', '1440', '8640'])(
  'the calendar begins today, also at a speed of %s that is set later',
  (speed) => {
    vi.stubEnv('PRACTICE_SPEED', speed);
    expect(today()).toEqual(new Date());
  },
);
