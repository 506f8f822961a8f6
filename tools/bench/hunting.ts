import { frameCosts, perFrame } from './frameCosts';
import { onStage } from './inPage';

const FRAMES = 600;
/** Factor by which the processor of a common phone is slower than this one. */
const SLOWER = 4;

/** Measures a hunt with a full field and constant shots. */
export function bench(): Promise<string[]> {
  return onStage('huntingPage.ts', async (page) => {
    await page.evaluate(() => window.openHunt());
    await page.evaluate((frames) => window.hunt(frames), FRAMES);
    const costs = await frameCosts(page, () =>
      page.evaluate((frames) => window.hunt(frames), FRAMES),
    );
    return [
      `hunting on a phone: ${(perFrame(costs, FRAMES) * SLOWER).toFixed(2)} ms of script a frame (at most 4), the longest ${(costs[0] * SLOWER).toFixed(1)} ms`,
    ];
  });
}
