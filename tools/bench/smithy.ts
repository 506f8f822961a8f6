/*
 * Readies the items once, then opens and closes each tab four times, setting the first opening
 * apart from the mean of the later three.
 */
import { sum } from '@/utils/sum';
import { onStage } from './inPage';
import { scriptTime } from './scriptTime';

const ITEMS = 1000;
const TIMES = 4;

/** Measures the tabs that work on items for a player who owns 1,000 of them. */
export function bench(): Promise<string[]> {
  return onStage('smithyPage.ts', async (page) => {
    const script = await scriptTime(page);
    await page.evaluate((count) => window.readyItems(count), ITEMS);
    const lines: string[] = [];
    for (const tab of await page.evaluate(() => window.tabs)) {
      const costs: number[] = [];
      for (let time = 0; time < TIMES; time++) {
        // Script time is read right around the opening, so the work of closing is not counted.
        const before = await script();
        await page.evaluate((name) => window.openTab(name), tab);
        costs.push((await script()) - before);
        await page.evaluate((name) => window.closeTab(name), tab);
      }
      const [first = 0, ...others] = costs;
      // TIMES must stay above one, or this divides by zero.
      const again = sum(others) / others.length;
      lines.push(
        `${tab}: ${first.toFixed(0)} ms of script (at most 100), again ${again.toFixed(0)} ms (at most 50)`,
      );
    }
    return lines;
  });
}
