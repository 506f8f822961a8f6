import { frameCosts, perFrame } from './frameCosts';
import { onStage } from './inPage';

const FRAMES = 240;
const JUMPS = 20;
/** Factor by which the processor of a common phone is slower than this one. */
const SLOWER = 4;

/** Measures a battle of two full corps, and jumps in the long lists of their window. */
export function bench(): Promise<string[]> {
  return onStage('corpsPage.ts', async (page) => {
    await page.evaluate(() => window.openCorpsBattle());
    await page.evaluate((frames) => window.fightOn(frames), FRAMES);
    const fight = await frameCosts(page, () =>
      page.evaluate((frames) => window.fightOn(frames), FRAMES),
    );
    const lines = [
      `a battle of 50 against 50 on a phone: ${(perFrame(fight, FRAMES) * SLOWER).toFixed(2)} ms of script a frame (at most 4), ${(fight[0] * SLOWER).toFixed(1)} ms when somebody comes or goes`,
    ];
    for (const [list, count] of [
      ['corps', 500],
      ['members', 200],
    ] as const) {
      await page.evaluate(([name, rows]) => window.openCorpsList(name, rows), [
        list,
        count,
      ] as const);
      await page.evaluate((jumps) => window.jump(jumps), JUMPS);
      const jumps = await frameCosts(page, () =>
        page.evaluate((times) => window.jump(times), JUMPS),
      );
      lines.push(
        `jumps in a list of ${count} ${list}: the longest frame ${jumps[0].toFixed(1)} ms of script (at most 8)`,
      );
    }
    return lines;
  });
}
