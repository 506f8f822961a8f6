import { existsSync, mkdirSync } from 'node:fs';
import { expect, test, vi } from 'vitest';
import { BrowserPlayer } from './BrowserPlayer';
import { findChromium } from './chromium';
import { PLACES, TOUR } from './tour';

const hasBrowser = findChromium() !== undefined && existsSync('dist/index.html');
if (!hasBrowser) {
  console.log(
    'Skipped: the tests in the browser need Chromium (on the PATH or in CHROMIUM) and a build',
  );
}

/** Where the pictures of all screens are kept. */
const SHOTS = 'shots';
/** Several players share the tour, so that it ends sooner. */
const SCREENS_EACH = 40;
const players = Array.from({ length: Math.ceil(TOUR.length / SCREENS_EACH) }, (_, index) => index);

test.runIf(hasBrowser).concurrent.for(players)(
  'player %i comes from the page to his city, where every screen opens and closes',
  { timeout: 600_000 },
  async (index, { onTestFinished }) => {
    vi.useRealTimers();
    vi.stubEnv('PRACTICE_ACTIVITIES', 'all');
    mkdirSync(SHOTS, { recursive: true });
    // The server's calendar begins when its code is loaded.
    const { startPractice } = await import('../practice/startPractice');
    const practice = await startPractice();
    onTestFinished(() => practice.close());
    const player = await BrowserPlayer.open(practice.address);
    onTestFinished(() => player.leave());

    await player.logIn('old');
    await player.keepPicture(`${SHOTS}/start.png`);
    await player.tap('MAIN_VIEW', 'start');
    await player.see('MAIN_CITY_VIEW', 120);
    await player.see('MENU_VIEW');
    await player.see('PATFACE_VIEW');
    await player.close('PATFACE_VIEW', []);
    await player.settle();
    await player.keepPicture(`${SHOTS}/city.png`);
    expect(player.errors).toEqual([]);

    const faults: string[] = [];
    for (const [view, ...params] of TOUR.slice(index * SCREENS_EACH, (index + 1) * SCREENS_EACH)) {
      const name = [view, ...params.filter((param) => typeof param !== 'object')].join('_');
      const place = PLACES.get(view);
      try {
        if (place) await player.show(place, []);
        await player.show(view, params);
        await player.keepPicture(`${SHOTS}/${name}.png`);
        await player.close(view, params);
        if (place) await player.close(place, []);
      } catch (error) {
        faults.push(`${name}: ${error}`);
      }
      faults.push(...player.errors.splice(0).map((error) => `${name}: ${error}`));
    }
    expect(faults).toEqual([]);
  },
);
