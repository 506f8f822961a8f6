/*
 * Plays one seeded hour of a simulated newcomer and checks its pace against his diary: level,
 * lulls, silver, gold and first arena fights. No real time is waited: the callback given to the
 * newcomer moves the mocked date forward by the seconds that his actions take.
 */
import { play } from '@test/playFeatures';
import { afterEach, expect, test, vi } from 'vitest';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { MAX_CHALLENGE_TIMES } from '@/rules/arena';
import { Dice } from '../../practice/battle/Dice';
import { Game } from '../../practice/game/Game';
import { FIRST_GENERAL, Newcomer } from './Newcomer';

const HOUR = 3600;

afterEach(() => vi.restoreAllMocks());

test('an hour brings a newcomer to about level 30, something new every other minute, and choices for his silver', async () => {
  const dice = new Dice(1);
  // The seeded dice replace chance before the game opens, so draws made while opening are
  // repeatable too and the bounds below hold in each run.
  vi.spyOn(Math, 'random').mockImplementation(() => dice.next());
  const { features } = await Game.open();
  const newcomer = new Newcomer(play([...features], false, FIRST_GENERAL), (seconds) =>
    vi.setSystemTime(Date.now() + seconds * 1000),
  );
  const { diary, player } = newcomer;
  const gold = player.goods.get(Kind.GOLD);
  while (diary.time < HOUR) {
    newcomer.playOn();
    await null;
  }
  expect(player.level).toBeGreaterThan(25);
  expect(player.level).toBeLessThan(35);
  expect(diary.longestLull).toBeLessThan(3);
  const [earned, spent] = diary.silverOf();
  expect(spent / earned).toBeGreaterThan(0.6);
  expect(player.goods.get(Kind.GOLD)).toBeGreaterThan(gold);
  // A newcomer can beat his first opponents in the arena.
  expect(newcomer.challenges.slice(0, MAX_CHALLENGE_TIMES)).toEqual(
    Array.from({ length: MAX_CHALLENGE_TIMES }, () => true),
  );
});
