/*
 * Plays a single and a group battle in a real browser, with the built client and a practice server
 * of its own. The reports are handed straight to the page, and each battle is watched until its
 * button to leave appears. Errors that the player has gathered on the way are checked at the very
 * end.
 */
import { existsSync, mkdirSync } from 'node:fs';
import { expect, test, vi } from 'vitest';
import { startPractice } from '../practice/startPractice';
import { BrowserPlayer } from './BrowserPlayer';
import { findChromium } from './chromium';
import { fightSamples } from './sampleFights';

/**
 * Without a browser or a built client the test is skipped instead of failing.
 */
const hasBrowser = findChromium() !== undefined && existsSync('dist/index.html');
const SHOTS = 'shots';

/** Battles, with the screen and the button that lead back to the city. */
const BATTLES = [
  {
    kind: 'single',
    view: 'BATTLE_VIEW',
    end: 'BATTLE_RESULT_VIEW',
    leave: 'result_info/buttons/btn_sure',
  },
  { kind: 'group', view: 'BATTLE_GROUP_VIEW', end: 'BATTLE_GROUP_VIEW', leave: 'sign_out_btn' },
] as const;

test.runIf(hasBrowser)(
  'a player watches battles to their end and comes back to his city',
  { timeout: 600_000 },
  async ({ onTestFinished }) => {
    // The browser goes by its own clock, which faked timers in this process would not move.
    vi.useRealTimers();
    mkdirSync(SHOTS, { recursive: true });
    const practice = await startPractice();
    // Registered as soon as the server runs, so that a later failure still closes it. Such hooks
    // run in reverse order: the player leaves first.
    onTestFinished(() => practice.close());
    const reports = fightSamples(practice.game, practice.game.accountOf('old').seats[0]!.player);
    const player = await BrowserPlayer.open(practice.address);
    onTestFinished(() => player.leave());
    await player.logIn('old');
    await player.tap('MAIN_VIEW', 'start');
    await player.see('MAIN_CITY_VIEW', 120);

    for (const { kind, view, end, leave } of BATTLES) {
      // The function runs inside the page and cannot see the test's variables, so the kind and the
      // report are passed in.
      await player.page.evaluate(
        ([way, report]) => {
          const { battle } = globalThis.game.Account.get().role;
          way === 'single' ? battle.showBattle(report) : battle.showBattleGroup(report);
        },
        [kind, reports[kind]] as const,
      );
      await player.see(view);
      await player.pass(12);
      await player.keepPicture(`${SHOTS}/${view}.jpg`);
      // A group battle ends on the screen on which it is fought, so only the button tells that it
      // is over.
      const isOver = async () => {
        await player.pass(3);
        return player.sees(end, leave);
      };
      await expect.poll(isOver, { timeout: 120_000 }).toBe(true);
      await player.pass(1);
      await player.keepPicture(`${SHOTS}/${view}_end.jpg`);
      await player.tap(end, leave);
      // The next battle must not start while the old screen still shows.
      await expect.poll(() => player.sees(end, leave), { timeout: 10_000 }).toBe(false);
    }
    expect(player.errors).toEqual([]);
  },
);
