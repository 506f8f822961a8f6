import type { ScreenName } from '@test/BrowserPlayer';
import { findChromium } from '@test/chromium';
import { screenOf, visit } from '@test/tour/visit';
import type { CDPSession, Page } from 'playwright-core';
import { lookRound } from './lookRound';

/** First openings that are not counted, as they may fill pools. */
const WARM_UP = 10;
/**
 * Numbers of openings. The first one shows most screens without a leak; the others get the second
 * one, as full caches may explain a first growth.
 */
const [SOME, MANY] = [40, 130];
/**
 * Tolerated growth for each opening: kilobytes of the browser's own data, textures for later texts,
 * and other objects.
 */
const [HEAP, TEXTURES, COUNT] = [20, 0.5, 0.1];
/** Smallest number of listed screens. */
const LINES = 10;

/** Growth with each opening: kilobytes of the heap, and numbers of other objects by kind. */
type Growth = Record<string, number>;

/** Opens each screen of the tour again and again, and lists those with a memory leak. */
export async function bench(): Promise<string[]> {
  if (!findChromium()) {
    return ['skipped: there is no Chromium on the PATH or in the setting CHROMIUM'];
  }
  const found = await lookRound(async (visitor, stop, stops) => {
    await visit(visitor, stop, stops);
    const { page } = visitor.player;
    const view = screenOf(stop);
    await openOften(page, view, WARM_UP);
    const growth = await growthOf(page, view, SOME);
    if (isFlat(growth)) return growth;
    await openOften(page, view, MANY);
    return growthOf(page, view, MANY);
  });
  const faults = [...found].filter(([, growth]) => growth instanceof Error);
  const screens = [...found]
    .flatMap(([name, growth]) => (growth instanceof Error ? [] : [{ name, growth }]))
    .sort((one, other) => other.growth.heap - one.growth.heap);
  const growing = screens.filter(({ growth }) => !isFlat(growth));
  const told = new Set([...growing, ...screens.slice(0, LINES)]);
  return [
    `${screens.length} screens opened again and again, ${growing.length} of them leave something behind each time`,
    ...[...told].map(({ name, growth }) => describe(name, growth)),
    ...faults.map(([name, fault]) => `${name}: ${String(fault).split('\n')[0]}`),
  ];
}

function isFlat({ heap, textures, ...counts }: Growth): boolean {
  return (
    heap < HEAP && textures < TEXTURES && Object.values(counts).every((count) => count < COUNT)
  );
}

function describe(name: string, { heap, ...counts }: Growth): string {
  const left = Object.entries(counts)
    .filter(([, count]) => count >= COUNT)
    .map(([kind, count]) => `${count.toFixed(1)} ${kind}`);
  const mark = isFlat({ heap, ...counts }) ? 'ok  ' : 'LEFT';
  return `${mark} ${heap.toFixed(1).padStart(6)} KB  ${[name, ...left].join(', ')}`;
}

function openOften(page: Page, view: ScreenName, times: number): Promise<void> {
  return page.evaluate(([name, count]) => globalThis.openings.openOften(name, count), [
    view,
    times,
  ] as const);
}

async function growthOf(page: Page, view: ScreenName, times: number): Promise<Growth> {
  const before = await held(page);
  await openOften(page, view, times);
  const after = await held(page);
  const kinds = Object.keys(after);
  return Object.fromEntries(kinds.map((kind) => [kind, (after[kind] - before[kind]) / times]));
}

/** Memory in use after all caches for later use have been emptied. */
async function held(page: Page): Promise<Record<string, number>> {
  await page.evaluate(() => globalThis.openings.letGo());
  const counts = await page.evaluate(() => globalThis.game.countHeld());
  const session = await page.context().newCDPSession(page);
  const living = {
    'living nodes': await countLiving(session, 'Node'),
    'living components': await countLiving(session, 'Component'),
  };
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  await session.detach();
  return { ...counts, ...living, heap: usedSize / 1024 };
}

/** Objects of a class that survive a forced garbage collection, in the scene or not. */
async function countLiving(session: CDPSession, kind: 'Node' | 'Component'): Promise<number> {
  const prototype = await session.send('Runtime.evaluate', {
    expression: `game.${kind}.prototype`,
  });
  const { objects } = await session.send('Runtime.queryObjects', {
    prototypeObjectId: prototype.result.objectId!,
  });
  const { result } = await session.send('Runtime.callFunctionOn', {
    objectId: objects.objectId,
    functionDeclaration: 'function () { return this.length; }',
    returnByValue: true,
  });
  return result.value;
}
