import type { CDPSession, Page } from 'playwright-core';
import { KEPT_TEXTS } from '../../src/engine/pixi/keepTexts';
import { inPage } from './inPage';

const VISITS = 20;
/** What is kept on purpose, whichever screen has left it. */
const KEPT: Readonly<Record<string, number>> = { textures: KEPT_TEXTS };
/** A frame at 60 pictures a second. */
const FRAME_MS = 16;

/** Measures how fast screens open, what long lists cost, and whether closed screens leave anything behind. */
export function bench(): Promise<string[]> {
  return inPage('dev.html', async (page) => {
    await page.waitForFunction(() => 'game' in window);
    await page.addScriptTag({ type: 'module', url: '/tools/bench/screensPage.tsx' });
    return [await openingTime(page), await lists(page), ...(await visits(page))];
  });
}

async function openingTime(page: Page): Promise<string> {
  const time = await page.evaluate(() => window.openingTime());
  const mark = time <= FRAME_MS ? 'ok  ' : 'SLOW';
  return `${mark} a cached screen of 100 nodes opens in ${time.toFixed(1)} ms (at most ${FRAME_MS})`;
}

async function lists(page: Page): Promise<string> {
  const [few, many] = await page.evaluate(() => [100, 10_000].map(window.listNodes));
  const counts = Object.entries(few).map(([list, nodes]) => `${list} ${nodes} | ${many[list]}`);
  const isEqual = Object.entries(few).every(([list, nodes]) => many[list] === nodes);
  return `${verdict(isEqual)} nodes of a list for 100 and 10,000 rows: ${counts.join(', ')}`;
}

/**
 * The first visit may keep something for the next ones, such as pools and the panels over the screens. After it
 * counts change a little with what is shown by chance; something left behind would show once for each visit.
 */
async function visits(page: Page): Promise<string[]> {
  const views = await page.evaluate(() => window.visit(1, Object.keys(window.game.ViewModule)));
  const before = await count(page);
  await page.evaluate(([times, names]) => window.visit(times, names), [VISITS, views] as const);
  const after = await count(page);
  return [
    `counts before and after ${VISITS} visits to ${views.length} screens`,
    ...Object.entries(before).map(
      ([what, number]) =>
        `${verdict(after[what] < number + VISITS + (KEPT[what] ?? 0))}   ${what}: ${number} | ${after[what]}`,
    ),
  ];
}

async function count(page: Page): Promise<Record<string, number>> {
  const counts = await page.evaluate(() => window.countAll());
  const session = await page.context().newCDPSession(page);
  const living = {
    'living nodes': await countLiving(session, 'Node'),
    'living components': await countLiving(session, 'Component'),
  };
  await session.detach();
  return { ...counts, ...living };
}

/** Objects of a class that are still held by something, whether they are in the scene or not. */
async function countLiving(session: CDPSession, kind: 'Node' | 'Component'): Promise<number> {
  const prototype = await session.send('Runtime.evaluate', {
    expression: `window.kinds.${kind}.prototype`,
  });
  const { objects } = await session.send('Runtime.queryObjects', {
    prototypeObjectId: prototype.result.objectId ?? '',
  });
  const { result } = await session.send('Runtime.callFunctionOn', {
    objectId: objects.objectId,
    functionDeclaration: 'function () { return this.length; }',
    returnByValue: true,
  });
  return result.value;
}

function verdict(isGood: boolean): string {
  return isGood ? 'ok  ' : 'LEFT';
}
