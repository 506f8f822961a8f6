/*
 * Times the opening of the main city and its steady frames through functions that cityPage.ts puts
 * on the window, and reports both as text.
 */
import { onStage } from './inPage';
import { scriptTime } from './scriptTime';

const FRAMES = 240;

/** Measures the main city with all its buildings, people and names in a headless browser. */
export function bench(): Promise<string[]> {
  return onStage('cityPage.ts', async (page) => {
    const script = await scriptTime(page);
    await page.evaluate(() => window.loadCity());
    const loaded = await script();
    const entry = await page.evaluate(() => window.enterCity());
    const entered = await script();
    // These frames stay unmeasured, so that work left over from the opening does not count as
    // steady cost.
    await page.evaluate(() => window.live(60));

    const before = await script();
    const span = await page.evaluate((frames) => window.live(frames), FRAMES);
    const cost = ((await script()) - before) / FRAMES;
    return [
      `from the loading bar to a city that takes taps: ${entry.toFixed(0)} ms, of which script ${(entered - loaded).toFixed(0)} ms (at most 300)`,
      `script time of a frame: ${cost.toFixed(2)} ms (at most 3)`,
      `frames a second, drawn without a graphics card: ${((FRAMES * 1000) / span).toFixed(0)}`,
    ];
  });
}
