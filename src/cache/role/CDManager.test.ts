/*
 * Checks the countdowns of CDManager by moving the engine's clock and the frames by hand. Each
 * test gets its own manager, and a mock listener counts the events that ask for a redraw.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { clock } from '@/engine';
import { CDManager } from './CDManager';

let countdowns: CDManager;
const redraw = vi.fn();

beforeEach(() => {
  // Comes before the new CDManager, whose constructor registers with UpdateManager.instance.
  new UpdateManager().onLoad();
  countdowns = new CDManager();
  redraw.mockClear();
  EventCenter.instance.on(EventEnum.CD_TIME_UPDATE, redraw, 'test');
  vi.spyOn(console, 'log').mockReturnValue();
});

/** Lets ten frames pass, after which the countdowns are counted. */
function step(milliseconds: number): void {
  for (let i = 0; i < 10; i++) {
    // The clock moves first, so the tenth update already sees the full time.
    clock.tick(milliseconds / 10_000);
    UpdateManager.instance.update(milliseconds / 10_000);
  }
}

test('counts whole seconds, keeps the rest, and ends after 0', () => {
  countdowns.setCD('k', 5);
  countdowns.setCD('k', 9);
  expect(console.log).toHaveBeenCalledOnce();
  expect(countdowns.getCDTime('k')).toBe(5);

  // 900 ms take nothing off; 2500 take 2 and keep 500; 500 more take 1; 2100 take the last 2. The
  // final step removes the entry without a redraw, hence three.
  const left = [900, 1600, 500, 2100, 100].map((passed) => {
    step(passed);
    return countdowns.getCDTime('k');
  });
  expect(left).toEqual([5, 3, 2, 0, 0]);
  expect(redraw).toHaveBeenCalledTimes(3);
});

test('a countdown that has run out makes way for the next', () => {
  countdowns.setCD('k', 5);
  countdowns.setCDTime('k', 0);
  expect(countdowns.getCDTime('k')).toBe(0);
  countdowns.setCD('k', 3);
  step(1000);
  expect(countdowns.getCDTime('k')).toBe(2);
  countdowns.updateCD('k', 7);
  // 0 is turned away before the old countdown is removed, so 7 stays.
  countdowns.updateCD('k', 0);
  expect(countdowns.getCDTime('k')).toBe(7);
  countdowns.clearCD();
  expect(countdowns.getCDTime('k')).toBe(0);
});
