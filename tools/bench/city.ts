import { type CDPSession, chromium } from 'playwright-core';
import { createServer } from 'vite';
import { findChromium } from '../../test/chromium';

const FRAMES = 240;

/** Measures the main city with all its buildings, people and names in a headless browser. */
export async function bench(): Promise<string[]> {
  const executablePath = findChromium();
  if (!executablePath) {
    return ['skipped: there is no Chromium on the PATH or in the setting CHROMIUM'];
  }
  const server = await createServer({
    server: { port: 5391, hmr: false },
    logLevel: 'error',
  });
  await server.listen();
  const browser = await chromium.launch({ executablePath });
  try {
    const page = await browser.newPage({ viewport: { width: 1280, height: 720 } });
    page.on('pageerror', (error) => console.error(error));
    await page.goto('http://localhost:5391/dev.html');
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
  } finally {
    await browser.close();
    await server.close();
  }
}

/** Milliseconds of script so far. */
async function scriptTime(session: CDPSession): Promise<number> {
  const { metrics } = await session.send('Performance.getMetrics');
  return (metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? 0) * 1000;
}
