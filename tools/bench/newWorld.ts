import { frameCosts, perFrame } from './frameCosts';
import { onStage } from './inPage';

const FRAMES = 300;
const DRAG_FRAMES = 200;
const MESSAGES = 1000;
/** Factor by which the processor of a common phone is slower than this one. */
const SLOWER = 4;

/**
 * Measures the map of the new world in the middle of a war, with two hundred armies on its roads.
 */
export function bench(): Promise<string[]> {
  return onStage('newWorldPage.ts', async (page) => {
    // The first opening is not measured, as the browser has to compile everything.
    await page.evaluate(() => window.openNewWorld());
    const opening = await frameCosts(page, () => page.evaluate(() => window.openNewWorld()));
    const figures = await page.evaluate(() => window.warOn(120));
    const war = await frameCosts(page, () =>
      page.evaluate((frames) => window.warOn(frames), FRAMES),
    );
    const drag = await frameCosts(page, () => page.evaluate(() => window.dragMap()));
    await page.evaluate((messages) => window.flood(messages), MESSAGES / 5);
    const news = await frameCosts(page, () =>
      page.evaluate((messages) => window.flood(messages), MESSAGES),
    );
    return [
      `opened on a phone: ${(perFrame(opening, 1) * SLOWER).toFixed(0)} ms of script (at most 600)`,
      `200 armies, ${figures} of them in the window, on a phone: ${(perFrame(war, FRAMES) * SLOWER).toFixed(2)} ms of script a frame (at most 6)`,
      `the same while a finger drags the map: ${(perFrame(drag, DRAG_FRAMES) * SLOWER).toFixed(2)} ms`,
      `${MESSAGES} messages in a second: the longest frame ${news[0].toFixed(1)} ms of script (at most 8)`,
    ];
  });
}
