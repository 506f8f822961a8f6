/*
 * Checks that screens are covered by the walks, and that they look right. The first test needs no
 * browser: it compares the names in the source of the screen list with the stops and the stated
 * reasons. The second needs Chromium and a build; it runs a case for each walk and gathers the
 * faults of all its stops before it fails. Its concurrent cases share the pool of idle tourists.
 */
import { existsSync, readFileSync } from 'node:fs';
import { afterAll, describe, expect, test, vi } from 'vitest';
import { ViewModule } from '@/core/enum/ViewModule';
import { findChromium } from './chromium';
import { findWalks } from './tour/findWalks';
import type { Tourist } from './tour/Tourist';

const hasBrowser = findChromium() !== undefined && existsSync('dist/index.html');
if (!hasBrowser) {
  console.log(
    'Skipped: the tests in the browser need Chromium (on the PATH or in CHROMIUM) and a build',
  );
}

const walks = await findWalks();
const stops = walks.flatMap((walk) => walk.stops);

test('every screen has a picture, or a reason for none', () => {
  // Only names before this marker count; were it renamed, the whole file would be searched.
  const [screens] = readFileSync('src/core/manager/Screens.ts', 'utf8').split('interface Overlaid');
  const names = [...screens.matchAll(/\[ViewModule\.(\w+)\]/g)].map(([, name]) => name);
  const isBuilt = (name: string) =>
    existsSync(`assets/${ViewModule[name as keyof typeof ViewModule]}.tsx`);
  const seen = stops.flatMap(({ see, as }) => [see, as]);
  const missed = walks.flatMap((walk) => walk.missed.map(({ miss }) => miss));
  const known = new Set<string | undefined>([...seen, ...missed]);
  expect(names.filter((name) => isBuilt(name) && !known.has(name))).toEqual([]);
});

describe.runIf(hasBrowser)('a player is shown', () => {
  /** Tourists who are free for the next walk. */
  const idle: Tourist[] = [];
  afterAll(() => Promise.all(idle.map((tourist) => tourist.leave())));

  test.concurrent.for(walks)('$place', { timeout: 600_000 }, async (walk) => {
    // The setup holds `Date` still before each test, but a tour needs time that passes.
    vi.useRealTimers();
    vi.stubEnv('PRACTICE_ACTIVITIES', 'all');
    // The server's calendar begins when its code is loaded.
    const { Tourist } = await import('./tour/Tourist');
    // Nothing is awaited between finding a tourist and taking him, so two walks cannot get the
    // same one.
    const tourist = idle.pop() ?? (await Tourist.send('phone', true));
    const faults: string[] = [];
    for (const stop of walk.stops) {
      const { name, errors, findings } = await tourist.see(stop, stops);
      faults.push(...errors.map((error) => `${name}: ${error}`));
      faults.push(
        ...findings.map(({ what, path, detail }) => `${name}: ${what} ${path} ${detail}`),
      );
    }
    // A player in the new world cannot open the old world's screens.
    if (tourist.lord.isAbroad) await tourist.leave();
    else idle.push(tourist);
    expect(faults).toEqual([]);
  });
});
