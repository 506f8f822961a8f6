import type { Page } from 'playwright-core';
import { sum } from '@/utils/sum';

/**
 * Entry of the browser's trace, with times in microseconds. `dur` is the whole duration, `tdur` the
 * working time of the thread.
 */
interface TraceEvent {
  name: string;
  ts: number;
  dur?: number;
  tdur?: number;
}

/**
 * Milliseconds of script in each task while `act` runs, the longest first, without garbage
 * collection.
 */
export async function frameCosts(page: Page, act: () => Promise<unknown>): Promise<number[]> {
  const browser = page.context().browser()!;
  await browser.startTracing(page, { categories: ['devtools.timeline'] });
  await act();
  const { traceEvents }: { traceEvents: TraceEvent[] } = JSON.parse(
    (await browser.stopTracing()).toString(),
  );
  const clearing = traceEvents.filter(({ name }) => /^M(aj|in)orGC$/.test(name));
  return traceEvents
    .filter(({ name }) => name === 'FireAnimationFrame')
    .map(({ ts: start, dur = 0, tdur = 0 }) => {
      const within = clearing.filter(({ ts }) => ts >= start && ts < start + dur);
      return within.reduce((rest, clear) => rest - (clear.tdur ?? 0), tdur) / 1000;
    })
    .sort((one, other) => other - one);
}

/**
 * Typical milliseconds of script in a frame. The browser counts several short tasks besides the
 * long one of each frame.
 */
export const perFrame = (costs: readonly number[], frames: number): number => sum(costs) / frames;
