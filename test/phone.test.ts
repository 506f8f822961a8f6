/*
 * Plays the built game in Chromium on an emulated phone that is held upright, with a practice
 * server behind it. The tests touch nodes by their screen and path, type on the keyboard and then
 * ask the page what its real input fields hold. Server and browser are shared, while each test
 * opens its own page. Without Chromium or a build in dist, nothing is started and both tests are
 * skipped.
 */
import { existsSync } from 'node:fs';
import { type Browser, chromium, type Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Practice, startPractice } from '../practice/startPractice';
import { findChromium } from './chromium';

const hasBrowser = findChromium() !== undefined && existsSync('dist/index.html');
type ScreenName = keyof typeof game.ViewModule;
/** Longer than the painted grounds reach. */
const UPRIGHT = { width: 390, height: 900 };

let practice: Practice;
let browser: Browser;

beforeAll(async () => {
  if (hasBrowser) {
    practice = await startPractice();
    browser = await chromium.launch({ executablePath: findChromium() });
  }
});
afterAll(async () => {
  // Both stay undefined when the tests are skipped, hence the question marks.
  await browser?.close();
  await practice?.close();
});

/** Takes away what phones lack that stay at iOS 15. */
function growOld() {
  for (const name of ['toSorted', 'toReversed', 'toSpliced', 'with']) {
    Reflect.deleteProperty(Array.prototype, name);
  }
  Reflect.deleteProperty(globalThis, 'DecompressionStream');
  Reflect.deleteProperty(HTMLFormElement.prototype, 'requestSubmit');
}

/** Waits for a screen and touches one of its nodes where it is seen: the game is turned by a quarter. */
async function touch(page: Page, view: ScreenName, path: string, along = 0) {
  // A node has no place to touch until its screen runs, and game itself is missing while the page
  // still loads.
  await page.waitForFunction(
    (name) => {
      const { game } = globalThis;
      return game?.UIManager.instance.getView(game.ViewModule[name])?.isRunning;
    },
    view,
    { timeout: 120_000 },
  );
  const place = await page.evaluate(([name, way]) => game.placeOf(name, way), [view, path]);
  // The game is turned, so a line of its text runs down the page: moving along the text changes y,
  // not x.
  const seen = { x: place.x, y: place.y + along };
  await page.touchscreen.tap(seen.x, seen.y);
  return seen;
}

test.runIf(hasBrowser)(
  'on an old phone held upright the game lies across, and touches and fields follow it',
  { timeout: 300_000 },
  async () => {
    const page = await browser.newPage({ viewport: UPRIGHT, hasTouch: true, isMobile: true });
    // Init scripts run before the scripts of the page, so this has to come before goto for the
    // client to start without these functions.
    await page.addInitScript(growOld);
    await page.goto(practice.address);
    await touch(page, 'NOTICE_UI', 'btnClose');
    await touch(page, 'LOGIN_FIRST_VIEW', 'btnAccount');
    const { x, y } = await touch(page, 'LOGIN_BY_ACCOUNT_VIEW', 'editboxAccount');
    await page.keyboard.type('liubei');
    const field = await page.evaluate(() => {
      const element = document.activeElement as HTMLInputElement;
      const { left, right, top, bottom } = element.getBoundingClientRect();
      return { text: element.value, left, right, top, bottom };
    });
    expect(field.text).toBe('liubei');
    // The point touched must lie inside the real field, which shows that the field has been laid
    // over the drawn one.
    expect(field.left < x && x < field.right && field.top < y && y < field.bottom).toBe(true);
    // On the upright page a turned field is taller than it is wide.
    expect(field.bottom - field.top).toBeGreaterThan(field.right - field.left);

    // A touch on the first letter opens the field with the cursor behind the last one.
    await touch(page, 'LOGIN_BY_ACCOUNT_VIEW', 'editboxPassword');
    // The factor is negative, top minus bottom, so the touch moves up from the middle by 45% of
    // the length. In a field 200 pixels long that is 90 pixels, which leaves 10 to its upper end,
    // where the text begins.
    await touch(page, 'LOGIN_BY_ACCOUNT_VIEW', 'editboxAccount', (field.top - field.bottom) * 0.45);
    await page.keyboard.type('7');
    const text = await page.evaluate(() => (document.activeElement as HTMLInputElement).value);
    // Had the cursor gone to where the touch was, the 7 would stand at or near the front.
    expect(text).toBe('liubei7');

    // The client brings what its own code expects of arrays.
    const list = await page.evaluate(() => [2, 3, 1].toSorted().toReversed().toSpliced(0, 1));
    // Sorted the list is 1, 2, 3, reversed 3, 2, 1, and without its first entry 2, 1.
    expect(list).toEqual([2, 1]);
  },
);

test.runIf(hasBrowser)(
  'the browser sees the password with its name when the player signs in, and not before',
  { timeout: 300_000 },
  async () => {
    const page = await browser.newPage({ viewport: UPRIGHT, hasTouch: true, isMobile: true });
    const sent: unknown[] = [];
    // Gives the page a function that hands values over to the test, since the two run in different
    // processes.
    await page.exposeFunction('tell', (fields: unknown) => sent.push(fields));
    await page.addInitScript(() =>
      document.addEventListener('submit', ({ target }) => {
        const fields = [...(target as HTMLFormElement).elements] as HTMLInputElement[];
        const { tell } = globalThis as unknown as { tell(fields: string[][]): void };
        tell(fields.map(({ autocomplete, value }) => [autocomplete, value]));
      }),
    );
    await page.goto(practice.address);
    await touch(page, 'NOTICE_UI', 'btnClose');
    await touch(page, 'LOGIN_FIRST_VIEW', 'btnAccount');
    await touch(page, 'LOGIN_BY_ACCOUNT_VIEW', 'editboxPassword');
    await page.keyboard.type('123456');
    await touch(page, 'LOGIN_BY_ACCOUNT_VIEW', 'editboxAccount');
    await page.keyboard.type('old');
    await touch(page, 'LOGIN_BY_ACCOUNT_VIEW', 'toggle_choose');
    // Moving between the fields and touching the toggle must not submit the form.
    expect(sent).toEqual([]);
    await touch(page, 'LOGIN_BY_ACCOUNT_VIEW', 'btnLogin');
    // The call from the page arrives some time after the touch, so the list is polled until it
    // matches.
    await expect
      .poll(() => sent)
      .toEqual([
        [
          ['username', 'old'],
          ['current-password', '123456'],
        ],
      ]);
    await page.waitForFunction(() => !document.querySelector('input[type=password]'));
  },
);
