import type { Page } from 'playwright-core';

/** An entry of the browser's own records, in microseconds; of `dur`, the thread was at work for `tdur`. */
interface TraceEvent {
  name: string;
  ts: number;
  dur?: number;
  tdur?: number;
}

/** Milliseconds of script in each task of a frame meanwhile, the longest first; without the browser's clearing up in between. */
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

/** Milliseconds of script in a frame as a rule. The browser counts several short tasks besides the long one of each. */
export const perFrame = (costs: readonly number[], frames: number): number =>
  costs.reduce((sum, cost) => sum + cost, 0) / frames;
