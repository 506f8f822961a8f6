import type { Siege } from './countryWarPage';
import { frameCosts, perFrame } from './frameCosts';
import { inPage } from './inPage';

const FRAMES = 240;
/** Factor by which the processor of a common phone is slower than this one. */
const SLOWER = 4;

/** Measures a war for a city with two full troops in each lane, which fight constantly. */
export function bench(): Promise<string[]> {
  return inPage('dev.html', async (page) => {
    await page.waitForFunction(() => 'game' in window);
    await page.addScriptTag({ type: 'module', url: '/tools/bench/countryWarPage.ts' });
    await page.waitForFunction(() => 'besiege' in window);
    await page.evaluate(() => window.besiege());
    await page.evaluate((frames) => window.attackOn(frames), FRAMES);
    let siege: Siege = { soldiers: 0, draws: 0 };
    const costs = await frameCosts(page, async () => {
      siege = await page.evaluate((frames) => window.attackOn(frames), FRAMES);
    });
    const slow = costs[Math.floor(FRAMES / 20)];
    return [
      `up to ${siege.soldiers} soldiers fight for a city, on a phone: ${(perFrame(costs, FRAMES) * SLOWER).toFixed(2)} ms of script a frame (at most 8), ${(slow * SLOWER).toFixed(1)} ms in one of twenty, ${(costs[0] * SLOWER).toFixed(1)} ms at most`,
      `draw calls of a frame: up to ${siege.draws} (at most 30)`,
    ];
  });
}
