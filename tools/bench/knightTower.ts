import { onStage } from './inPage';
import { scriptTime } from './scriptTime';

const FRAMES = 600;

/** Measures the fight of a whole team before the knight tower. */
export function bench(): Promise<string[]> {
  return onStage('knightTowerPage.ts', async (page) => {
    const script = await scriptTime(page);
    // The second opening is measured, with pictures and prefabs in the cache.
    await page.evaluate(() => window.openTower());
    await page.evaluate(() => window.rideOut(30));
    const before = await script();
    const opening = await page.evaluate(() => window.openTower());
    const opened = await script();
    await page.evaluate(() => window.rideOut(60));
    const start = await script();
    await page.evaluate((frames) => window.rideOut(frames), FRAMES);
    const cost = ((await script()) - start) / FRAMES;
    return [
      `until the fight stands: ${opening.toFixed(0)} ms, of which script ${(opened - before).toFixed(0)} ms (at most 100)`,
      `eight knights who ride and strike: ${cost.toFixed(2)} ms of script a frame (at most 3)`,
    ];
  });
}
