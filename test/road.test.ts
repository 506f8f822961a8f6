/*
 * Plays the built game in a real browser against a practice server. The two tests depend on their
 * order: the first opens the page and logs in, and the second goes on with the same player in the
 * city. Both need Chromium and a build, and are skipped without them.
 */
import { existsSync } from 'node:fs';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Practice, startPractice } from '../practice/startPractice';
import { BrowserPlayer } from './BrowserPlayer';
import { findChromium } from './chromium';
import { TOUR } from './tour';

const hasBrowser = findChromium() !== undefined && existsSync('dist/index.html');
if (!hasBrowser) {
  console.log(
    'Skipped: the tests in the browser need Chromium (on the PATH or in CHROMIUM) and a build',
  );
}

let practice: Practice;
let player: BrowserPlayer;

beforeAll(async () => {
  if (hasBrowser) {
    practice = await startPractice();
  }
});
afterAll(async () => {
  // There is no player if the tests were skipped or the page did not open.
  await player?.leave();
  await practice?.close();
});

test.runIf(hasBrowser)(
  'a player opens the page, logs in and arrives in his city',
  { timeout: 300_000 },
  async () => {
    player = await BrowserPlayer.open(practice.address);
    await player.logIn('old');
    await player.keepPicture('shots/start.png');
    await player.tap('MAIN_VIEW', 'start');
    await player.see('MAIN_CITY_VIEW', 120);
    await player.see('MENU_VIEW');
    await player.keepPicture('shots/city.png');
    expect(player.errors).toEqual([]);
  },
);

test.runIf(hasBrowser)(
  'every screen of the city opens and closes',
  { timeout: 600_000 },
  async () => {
    for (const [view, ...params] of TOUR) {
      await player.show(view, params);
      // The parameters are part of the name, so that one view shown with different ones gives
      // separate pictures.
      await player.keepPicture(`shots/${[view, ...params].join('_')}.png`);
      await player.close(view, params);
    }
    expect(player.errors).toEqual([]);
  },
);
