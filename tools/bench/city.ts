import type { CDPSession } from 'playwright-core';
import { inPage } from './inPage';

const FRAMES = 240;

/** Measures the main city with all its buildings, people and names in a headless browser. */
export function bench(): Promise<string[]> {
  return inPage('dev.html', async (page) => {
    await page.waitForFunction(() => 'game' in window);
    await page.addScriptTag({ type: 'module', url: '/tools/bench/cityPage.ts' });
    const session = await page.context().newCDPSession(page);
    // Counts only the time in which the script really ran, however busy the machine is.
    await session.send('Performance.enable', { timeDomain: 'threadTicks' });
    await page.evaluate(() => window.loadCity());
    const loaded = await scriptTime(session);
    const entry = await page.evaluate(() => window.enterCity());
    const entered = await scriptTime(session);
    await page.evaluate(() => window.live(60));

    const before = await scriptTime(session);
    const span = await page.evaluate((frames) => window.live(frames), FRAMES);
    const script = ((await scriptTime(session)) - before) / FRAMES;
    return [
      `from the loading bar to a city that takes taps: ${entry.toFixed(0)} ms, of which script ${(entered - loaded).toFixed(0)} ms (at most 300)`,
      `script time of a frame: ${script.toFixed(2)} ms (at most 3)`,
      `frames a second, drawn without a graphics card: ${((FRAMES * 1000) / span).toFixed(0)}`,
    ];
  });
}

/** Milliseconds of script so far. */
async function scriptTime(session: CDPSession): Promise<number> {
  const { metrics } = await session.send('Performance.getMetrics');
  return (metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? 0) * 1000;
}
