import { inPage } from './inPage';

/** Runs the engine's bench in a headless browser. */
export function bench(): Promise<string[]> {
  return inPage('tools/bench/engine.html', async (page) => {
    await page.waitForFunction(() => 'bench' in window);
    return page.evaluate(() => window.bench());
  });
}
