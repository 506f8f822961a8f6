import { existsSync } from 'node:fs';
import { expect, test, vi } from 'vitest';
import { startPractice } from '../practice/startPractice';
import { BrowserPlayer } from './BrowserPlayer';
import { findChromium } from './chromium';

const hasBrowser = findChromium() !== undefined && existsSync('dist/index.html');

/** Most steps ask for one; some screens take a while. */
const MOST_TAPS = 200;

/** Where the guide asks for a tap; nothing while it waits for a screen. Runs in the page. */
function placeOfGuide() {
  const { screen, UIManager, ViewModule } = globalThis.game;
  let root = UIManager.instance.getView(ViewModule.MENU_VIEW)?.node;
  while (root?.parent) root = root.parent;
  const step = root?.find('Canvas/UIRoot/guide')?.children.find(({ active }) => active);
  const light = ['circle', 'oblong'].map((name) => step?.find(name)).find((one) => one?.active);
  const place = light ?? step;
  return place && screen.toPage(place.toWorld({ x: 0, y: 0 }));
}

test.runIf(hasBrowser)(
  'the guide leads a newcomer from his city through all its steps to his first victory',
  { timeout: 600_000 },
  async ({ onTestFinished }) => {
    vi.useRealTimers();
    const practice = await startPractice();
    onTestFinished(() => practice.close());
    const player = await BrowserPlayer.open(practice.address);
    onTestFinished(() => player.leave());
    await player.logIn('new');
    await player.tap('MAIN_VIEW', 'start');
    await player.see('NEW_GUIDE_ENTER_WU', 120);
    await player.pass(1);
    await player.page.mouse.click(640, 360);
    await player.see('MENU_VIEW');

    for (let tap = 0; !(await player.sees('BATTLE_RESULT_VIEW', 'stamp')); tap++) {
      expect(tap).toBeLessThan(MOST_TAPS);
      const place = await player.page.evaluate(placeOfGuide);
      if (place) await player.page.mouse.click(place.x, place.y);
      await player.page.waitForTimeout(100);
      await player.pass(1);
    }
    expect(player.errors).toEqual([]);
  },
);
