import { existsSync } from 'node:fs';
import { expect, test, vi } from 'vitest';
import { startPractice } from '../practice/startPractice';
import { BrowserPlayer } from './BrowserPlayer';
import { findChromium } from './chromium';

const hasBrowser = findChromium() !== undefined && existsSync('dist/index.html');

/** Most steps ask for one; some screens take a while. */
const MOST_TAPS = 200;
/** Seconds of the game from the registration to the first victory, at a player's pace. */
const SECONDS_TO_VICTORY = 90;

/**
 * Position at which the guide asks for a tap; undefined while it waits for a screen. Runs in the
 * page.
 */
function placeOfGuide() {
  const { screen, UIManager, ViewModule } = globalThis.game;
  let root = UIManager.instance.getView(ViewModule.MENU_VIEW)?.node;
  while (root?.parent) root = root.parent;
  const step = root?.find('Canvas/UIRoot/guide')?.children.find(({ active }) => active);
  const light = ['circle', 'oblong'].map((name) => step?.find(name)).find((one) => one?.active);
  const place = light ?? step;
  return place && screen.toPage(place.toWorld({ x: 0, y: 0 }));
}

/** Whether the guide has come to its end. Runs in the page. */
const isLeftAlone = () => !globalThis.game.NewGuideMgr.instance.isGuideStart;

test.runIf(hasBrowser)(
  'whoever registers wins his first fight within 90 seconds, gains a hero and comes home to build',
  { timeout: 600_000 },
  async ({ onTestFinished }) => {
    vi.useRealTimers();
    const practice = await startPractice();
    onTestFinished(() => practice.close());
    const player = await BrowserPlayer.open(practice.address);
    onTestFinished(() => player.leave());
    const seconds = () => player.page.evaluate(() => globalThis.game.clock.now / 1000);
    /** Taps what the guide lights until a screen is there. */
    const follow = async (isThere: () => Promise<boolean>) => {
      for (let tap = 0; !(await isThere()); tap++) {
        expect(tap).toBeLessThan(MOST_TAPS);
        const place = await player.page.evaluate(placeOfGuide);
        if (place) await player.page.mouse.click(place.x, place.y);
        await player.page.waitForTimeout(100);
        await player.pass(1);
      }
    };

    await player.logInAsGuest();
    const start = await seconds();
    await player.makeRole('shu');
    await follow(() => player.sees('BATTLE_RESULT_VIEW', 'stamp'));
    expect((await seconds()) - start).toBeLessThan(SECONDS_TO_VICTORY);

    await player.pass(2);
    await player.tap('BATTLE_RESULT_VIEW', 'btn_sure');
    // The hero, those who follow him home, and their first house.
    for (const [view, part] of [
      ['WON_VIEW', 'won'],
      ['NEW_GUIDE_ENTER_SHU', 'scene'],
      ['WON_VIEW', 'won'],
    ]) {
      await follow(() => player.sees(view, part));
      await player.pass(2);
      await player.page.mouse.click(640, 360);
      await player.pass(0.5);
    }
    await follow(() => player.page.evaluate(isLeftAlone));
    expect(player.errors).toEqual([]);
  },
);
