import type { Crowd } from './battlePage';
import { onStage } from './inPage';
import { scriptTime } from './scriptTime';

const PARTS = 5;
/** Number of frames in each part. */
const FRAMES = 40;

/**
 * Measures a battle of two full armies in which nobody dies, with effects and numbers everywhere.
 */
export function bench(): Promise<string[]> {
  return onStage('battlePage.ts', async (page) => {
    const script = await scriptTime(page);
    // The second opening is measured, with pictures and prefabs in the cache.
    await page.evaluate(() => window.openBattle());
    await page.evaluate(() => window.fight(60));
    const before = await script();
    const arrival = await page.evaluate(() => window.openBattle());
    const opened = await script();
    await page.evaluate(() => window.fight(120));

    let cost = 0;
    const crowds: Crowd[] = [];
    for (let part = 0; part < PARTS; part++) {
      const start = await script();
      await page.evaluate((frames) => window.fight(frames), FRAMES);
      cost += ((await script()) - start) / FRAMES / PARTS;
      crowds.push(await page.evaluate(() => window.count()));
    }
    const most = (kind: 'figures' | 'effects' | 'numbers') =>
      Math.max(...crowds.map((crowd) => crowd[kind]));
    return [
      `from a report of 30 rounds to its battle: ${arrival.toFixed(0)} ms, of which script ${(opened - before).toFixed(0)} ms (at most 300)`,
      `up to ${most('figures')} figures, ${most('effects')} effects and ${most('numbers')} numbers at a time: ${cost.toFixed(2)} ms of script a frame (at most 3)`,
    ];
  });
}
