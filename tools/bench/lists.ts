import { onStage } from './inPage';

/** Milliseconds of a frame at 60 frames a second. */
const FRAME_MS = 16;

/** Measures the opening of a screen with many nodes, and the costs of long lists. */
export function bench(): Promise<string[]> {
  return onStage('listsPage.tsx', async (page) => {
    const time = await page.evaluate(() => window.openingTime());
    const [few, many] = await page.evaluate(() => [100, 10_000].map(window.listNodes));
    const counts = Object.entries(few).map(([list, nodes]) => `${list} ${nodes} | ${many[list]}`);
    return [
      `a cached screen of 100 nodes opens in ${time.toFixed(1)} ms (at most ${FRAME_MS})`,
      `nodes of a list for 100 and 10,000 rows: ${counts.join(', ')}`,
    ];
  });
}
