/*
 * Plays a practice player's boss fights with the requests a client would send, while the clock
 * stands still until a test moves it. `goThere` starts a game and wraps its requests in small
 * helpers, which ask anew at each call and so show the state of that moment. The tests share no
 * game, but within a test the order of calls matters, as strikes, gold and rewards are used up.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import daily from '../daily/daily.feature';
import formations from '../formation/formations.feature';
import worldBoss from './worldBoss.feature';

/** A day of the practice server takes 24 minutes, and begins with an hour of the clock. */
const MINUTE = 60_000;
const DAY = 24 * MINUTE;
/**
 * A whole multiple of `DAY`: offsets below 24 minutes stay in this day, and `DAY + MINUTE` falls
 * into the next.
 */
const MORNING = 999 * DAY;

beforeEach(() => {
  // Only `Date` is faked, so promises and timers go on as usual.
  vi.useFakeTimers({ toFake: ['Date'], now: MORNING });
  // Makes the player's fights predictable.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

function goThere() {
  const game = play([formations, worldBoss, daily], true);
  const { ask, player } = game;
  const load = () => ask(Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_LOAD, {});
  const info = () => {
    const answers = load();
    return {
      ...(answers.get(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_PLAYER_INFO) as { hurt: number }),
      ...(answers.get(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_INFO) as {
        id: number;
        level: number;
      }),
    };
  };
  const ranks = () =>
    load().get(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_RANK_INFO) as {
      self_rank: number;
      rank_info: { value: number; report_id: string }[];
    };
  const strike = () =>
    ask(Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_ATTACK, {}).has(
      Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_BATTLE,
    );
  const left = () => ask(Protocol.C_2_S_SHOW_DAILY_INFO, {}).get(Protocol.S_2_C_SHOW_DAILY_INFO);
  const gold = () => player.goods.get(Kind.GOLD);
  return { ...game, info, ranks, strike, left, gold };
}

test('three strikes a day are free, five more cost more and more, and whoever has none left is told so', () => {
  const { ask, strike, left, gold, player } = goThere();
  const buy = () =>
    ask(Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_BUY_TIMES, {}).has(
      Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_BUY_TIMES,
    );
  expect([strike(), strike(), strike(), strike()]).toEqual([true, true, true, false]);
  expect(left()).toMatchObject({ world_boss_state: 1, world_boss_hit_left_time: 0 });
  const before = gold();
  // Gold is compared over six tries, so a price taken for the refused sixth would show up in the
  // 300.
  expect(Array.from({ length: 6 }, buy)).toEqual([true, true, true, true, true, false]);
  expect([before - gold(), left()]).toMatchObject([300, { world_boss_hit_left_time: 5 }]);
  const auto = ask(Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK, {});
  expect(auto.get(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK)).toEqual({
    hurt: expect.any(Number),
    auto_attack: 1,
  });
  // The automatic strike takes one of the five bought; the deeds count it with the three free
  // ones, but not the refused fourth: 3 + 1 = 4.
  expect([left(), player.deeds.ever('boss')]).toMatchObject([{ world_boss_hit_left_time: 4 }, 4]);
  // Four strikes are left, so it is the changed main city that prevents the next one.
  player.buildings.set(BuildEnum.MAIN_CITY, 99);
  expect(strike()).toBe(false);
});

test('each achievement is paid once, as soon as the damage is beyond it, and the great ones twice as much', () => {
  const { ask, strike, info, player } = goThere();
  const draw = (ident: number) => {
    const before = player.goods.get(Kind.SOULWILL);
    ask(Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD, { ident, is_double: 1 });
    return player.goods.get(Kind.SOULWILL) - before;
  };
  expect(draw(1)).toBe(0);
  ask(Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_BUY_TIMES, {});
  while (strike());
  const { hurt, level } = info();
  expect(hurt).toBeGreaterThan(0.1 * 2_000_000 * level);
  // Evaluated from left to right: the second `draw(1)` finds the reward taken, while 8 and 99 pay
  // nothing and are not recorded below.
  expect([draw(1), draw(1), draw(5), draw(8), draw(99)]).toEqual([200, 0, 900, 0, 0]);
  expect(info()).toMatchObject({ reward_ident: [1, 5] });
});

test('the lords strike all day long; in the evening the ranks are paid by letter, and another demon comes', () => {
  const { ask, strike, info, ranks, player } = goThere();
  const { id } = info();
  const sum = () => ranks().rank_info.reduce((all, { value }) => all + value, 0);
  const counts = [6, 12, 23].map((minute) => {
    vi.setSystemTime(MORNING + minute * MINUTE);
    return sum();
  });
  // The sort works on a copy; equality means that the sum never falls between the three times.
  expect(counts).toEqual([...counts].sort((one, other) => one - other));
  strike();
  const { self_rank, rank_info } = ranks();
  expect(rank_info).toHaveLength(50);
  expect(rank_info.every(({ report_id }) => report_id)).toBe(true);
  expect(self_rank).toBeGreaterThan(1);
  player.mailbox.mails.length = 0;
  vi.setSystemTime(MORNING + DAY + MINUTE);
  ask(Protocol.C_2_S_KEEP_ALIVE, {});
  // A second request on the new day must not pay again.
  ask(Protocol.C_2_S_KEEP_ALIVE, {});
  expect(player.mailbox.mails).toHaveLength(1);
  const [{ content, goods }] = player.mailbox.mails;
  expect(content).toContain('蚩尤');
  expect(goods?.[0]).toMatchObject({ costType: Kind.GOLD });
  // The ids go round from 1 to 3: 1 is followed by 2, and 3 by 1, since 3 % 3 + 1 = 1.
  expect(info()).toMatchObject({ id: (id % 3) + 1, hurt: 0, reward_ident: [] });
});
