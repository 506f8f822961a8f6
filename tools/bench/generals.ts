import type { Page } from 'playwright-core';
import { frameCosts, perFrame } from './frameCosts';
import { onStage } from './inPage';
import { scriptTime } from './scriptTime';

const FRAMES = 120;

/** Measures the window of the generals for a player who owns 200 of them. */
export function bench(): Promise<string[]> {
  return onStage('generalsPage.ts', async (page) => {
    const script = await scriptTime(page);
    await page.evaluate(() => window.readyGenerals(200));
    // The first rounds load pictures and the prefab, and let the browser compile the script.
    for (let time = 0; time < 3; time++) {
      await page.evaluate(() => window.openGenerals());
      await page.evaluate(() => window.closeGenerals());
    }
    const opening = await costOf(page, script, () => window.openGenerals());
    const filling = await costOf(page, script, () => window.fillGenerals());
    await page.evaluate(() => window.scrollGenerals(1));
    const frames = await frameCosts(page, () =>
      page.evaluate((count) => window.scrollGenerals(count), FRAMES),
    );
    return [
      `opens, 200 generals: ${opening.toFixed(0)} ms of script (at most 100), and ${filling.toFixed(0)} ms until all heads are there`,
      `a frame of scrolling: ${perFrame(frames, FRAMES).toFixed(1)} ms of script, the longest ${frames[0].toFixed(1)} ms (at most 8)`,
    ];
  });
}

/** Milliseconds of script that an action on the page takes. */
async function costOf(page: Page, script: () => Promise<number>, act: () => Promise<unknown>) {
  const before = await script();
  await page.evaluate(act);
  return (await script()) - before;
}
