/*
 * Plays the push gifts, the matrix board and the red packets through their requests, and compares
 * the answers with the player's goods. Each test gets its own player from `play`, and `ask`
 * returns the messages of one request, to be looked up by protocol. Tests let time pass by setting
 * the clock forward.
 */
import { play } from '@test/playFeatures';
import { beforeEach, expect, test, vi } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import gifts from '../push_gift/festivalPushGifts.feature';
import { LEVEL_GIFTS } from '../push_gift/pushGifts';
import packets from '../red_packet/festivalRedPackets.feature';
import matrix from './festivalEightMatrix.feature';

const HOUR = 3_600_000;
/** Milliseconds of a day of the tables. */
const DAY = 60_000;

beforeEach(() => {
  // At speed 1440 the 86,400 seconds of a table day take 60 real seconds, which is the value of
  // `DAY`; the two have to change together.
  vi.stubEnv('PRACTICE_SPEED', '1440');
  vi.stubEnv('PRACTICE_ACTIVITIES', 'all');
  vi.setSystemTime(10 * DAY);
});

test('a gift is offered at its level, sold as often as it says, and paid back in gold when it is too late', () => {
  const { player, ask, buy, logIn } = play([gifts]);
  const offered = () => {
    const info = ask(Protocol.C_2_S_ACTIVITY_PUSH_GIFT_INFO, {}).get(
      Protocol.S_2_C_ACTIVITY_PUSH_GIFT_INFO,
    );
    return Object(info).pushGift.map(({ id }: { id: number }) => id);
  };
  const gold = () => player.goods.get(Kind.GOLD);
  player.buildings.set(BuildEnum.MAIN_CITY, 9);
  logIn();
  expect(offered()).not.toContain(10007);
  player.buildings.set(BuildEnum.MAIN_CITY, 10);
  // The new level is noticed at the next keep-alive, which has to bring exactly one message.
  expect(ask(Protocol.C_2_S_KEEP_ALIVE, {}).size).toBe(1);
  expect(offered()).toContain(10007);

  const before = gold();
  expect(buy(60, '10007').get(Protocol.S_2_C_ACTIVITY_PUSH_GIFT_GAIN)).toMatchObject({ id: 10007 });
  const [{ rewards }] = LEVEL_GIFTS;
  expect(gold()).toBe(before + rewards[0][2]);
  // Sold out, paid too little, and too late.
  for (const [paid, gift, later] of [
    [60, '10007', 0],
    [60, '10001', 0],
    [600, '10001', 3 * HOUR],
  ] as const) {
    vi.setSystemTime(Date.now() + later);
    // Read anew in each round, because the round before has already added its own payment: 60, 60,
    // then 600.
    const owned = gold();
    expect(buy(paid, gift).has(Protocol.S_2_C_ACTIVITY_PUSH_GIFT_GAIN)).toBe(false);
    expect(gold()).toBe(owned + paid);
  }
  // As many letters as there are refused purchases in the loop.
  expect(player.mailbox.mails).toHaveLength(3);
});

test('a recharge opens one cell a day, and the last one the whole board', () => {
  const { player, ask, buy } = play([matrix]);
  const draw = () =>
    ask(Protocol.C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_DRAW, {}).get(
      Protocol.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_DRAW,
    );
  expect(draw()).toBeUndefined();
  const drawn = Array.from({ length: 16 }, () => {
    buy(60);
    // `Object` turns a missing answer into an empty object, so a failed draw shows up in the
    // checks below instead of throwing here.
    const won = Object(draw());
    // A second draw on the same payment has to stay without an answer, so 16 cells need 16
    // payments on 16 days.
    expect(draw()).toBeUndefined();
    vi.setSystemTime(Date.now() + DAY);
    return won;
  });
  expect(new Set(drawn.map(({ index }) => index)).size).toBe(16);
  expect(
    drawn
      .map(({ bigIndex }) => bigIndex)
      .filter(Boolean)
      .sort(),
  ).toEqual([1, 2, 3, 4, 5, 6, 7, 8]);
  // Fifteen draws without the great reward, then one with it on the last cell.
  expect(drawn.map(({ greatReward }) => greatReward)).toEqual([...Array(15).fill(0), 1]);
  expect(player.goods.get(Kind.GOLD)).toBeGreaterThan(1888);
});

test('lords empty a packet, and whoever has a share keeps it', () => {
  // Replaces the speed of `beforeEach` before the feature starts: one real second is now a minute
  // of the tables.
  vi.stubEnv('PRACTICE_SPEED', '60');
  const { player, ask, lords } = play([packets]);
  const info = () =>
    Object(ask(Protocol.C_2_S_RED_PACKETS_INFO, {}).get(Protocol.S_2_C_RED_PACKETS_INFO)).packets;
  const taken = (): number => info()[0].num;
  const grab = () =>
    ask(Protocol.C_2_S_RED_PACKETS_GRAB, { index: 0 }).get(Protocol.S_2_C_RED_PACKETS_GRAB);
  // Steps on by a second until a packet can be grabbed; the grab that ends the loop is also the
  // one that counts.
  while (!grab()) vi.setSystemTime(Date.now() + 1000);
  const silver = player.goods.get(Kind.COIN);
  // Grabbing again repeats the first answer, and the silver below shows that nothing is paid
  // twice.
  expect(grab()).toEqual(grab());
  expect(player.goods.get(Kind.COIN)).toBe(silver);
  const first = taken();
  vi.setSystemTime(Date.now() + 20_000);
  expect(taken()).toBeGreaterThan(first);
  // Now 55 seconds after the first count, by which time all 30 shares have to be gone.
  vi.setSystemTime(Date.now() + 35_000);
  expect(taken()).toBe(30);
  expect(lords()).toHaveLength(240);
});
