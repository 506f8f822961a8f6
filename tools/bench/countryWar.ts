import { frameCosts, perFrame } from './frameCosts';
import { inPage } from './inPage';

const FRAMES = 240;
/** Number of tries; the best one counts, as other programs can only slow the phone down. */
const TRIES = 3;
/** Factor by which the processor of a common phone is slower than this one. */
const SLOWER = 4;

/** Measures a war for a city with two full troops in each lane, which fight constantly. */
export function bench(): Promise<string[]> {
  return inPage('dev.html', async (page) => {
    await page.waitForFunction(() => 'game' in window);
    await page.addScriptTag({ type: 'module', url: '/tools/bench/countryWarPage.ts' });
    await page.waitForFunction(() => 'besiege' in window);
    await page.evaluate(() => window.besiege());
    let [soldiers, draws] = [0, 0];
    const attack = async (frames: number) => {
      draws = Math.max(draws, await page.evaluate((count) => window.attackOn(count), frames));
    };
    for (let frames = 0; frames < FRAMES; frames += FRAMES / 8) {
      await attack(FRAMES / 8);
      soldiers = Math.max(soldiers, await page.evaluate(() => window.countSoldiers()));
    }
    const tries: number[][] = [];
    for (let time = 0; time < TRIES; time++) {
      tries.push(await frameCosts(page, () => attack(FRAMES)));
    }
    const least = (cost: (costs: number[]) => number) => Math.min(...tries.map(cost)) * SLOWER;
    const frame = least((costs) => perFrame(costs, FRAMES));
    const slow = least((costs) => costs[Math.floor(FRAMES / 20)]);
    const slowest = least(([first]) => first);
    return [
      `up to ${soldiers} soldiers fight for a city, on a phone: ${frame.toFixed(2)} ms of script a frame, ${slow.toFixed(1)} ms in one of twenty, ${slowest.toFixed(1)} ms in the slowest (at most 8)`,
      `draw calls of a frame: up to ${draws} (at most 30)`,
    ];
  });
}
