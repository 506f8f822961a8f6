import type { Page } from 'playwright-core';

/** An entry of the browser's own records, in microseconds; of `dur`, the thread was at work for `tdur`. */
interface TraceEvent {
  name: string;
  ts: number;
  dur?: number;
  tdur?: number;
}

/** Milliseconds of script in each frame meanwhile, the longest first; without the browser's clearing up in between. */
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
