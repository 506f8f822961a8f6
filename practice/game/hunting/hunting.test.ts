/*
 * Plays the hunting feature as a client would, through requests, and checks the answers, the
 * player's goods and his deeds. Each test calls `visit` for a new game; `start` opens a hunt and
 * returns its animals, and `hunt` reports their fate one by one, which is what brings a hunt to
 * its end. Expected merit is worked out from the same table of animals that the feature reads.
 * Time matters in two places, the event that multiplies merit and the hunts that are broken off,
 * so these tests move the clock themselves.
 */
import { play } from '@test/playFeatures';
import { expect, test, vi } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { HUNTING_GAME_TYPE } from '@/core/enum/HuntingEnum';
import { BUILTIN_TASK_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { HuntingJson } from '@/static_data/HuntingJson';
import { timesOf } from '../activity/serverEvent';
import { table } from '../table';
import { endOf } from '../time';
import hunting from './hunting.feature';

const { NOR, ONE, TWO, THREE } = HUNTING_GAME_TYPE;
const { S_2_C_HUNTING_START: STARTED, S_2_C_HUNTING_COUNT_INFO: COUNT } = Protocol;
const { S_2_C_HUNTING_FINISH: FINISHED, S_2_C_HUNTING_EXP: TAUGHT } = Protocol;
const { C_2_S_HUNTING_ANIMAL_KILL: KILL, C_2_S_HUNTING_ANIMAL_GETAWAY: GETAWAY } = Protocol;
const DAY = 86_400;
const LEVEL = 160;
const rowOf = (ident: number) => table(HuntingJson).getAnimalById(ident)!;

function visit(vip = 15) {
  const lord = play([hunting], true);
  const { player, ask } = lord;
  player.info.vip_level = vip;
  // The level of the main city serves as the player's level, which is a factor of the merit and
  // the limit for his generals.
  player.buildings.set(BuildEnum.MAIN_CITY, LEVEL);
  const goods = () =>
    [Kind.GOLD, Kind.COIN, Kind.MILITARY, Kind.ORDERS].map((kind) => player.goods.get(kind));
  // A refused start is answered with the count instead of the herd, so the result is then
  // undefined.
  const start = (huntingType = NOR) =>
    (
      ask(Protocol.C_2_S_HUNTING_START, { huntingType }).get(STARTED) as
        | { animalIds: number[] }
        | undefined
    )?.animalIds;
  /** Reports the first `kills` animals as shot, and the others as escaped. */
  const hunt = (animals: number[] = [], kills = animals.length) =>
    animals.map((ident, index) => ask(index < kills ? KILL : GETAWAY, { ident }).get(FINISHED));
  return { ...lord, goods, start, hunt };
}

/** Lets days pass until the event with this multiplier of the merit. */
function awaitEvent(times: number): void {
  // The multiplier depends on the date alone here, so the loop ends only if some coming day has
  // the wanted one.
  while (timesOf(BUILTIN_TASK_TYPE.DOUBLE_GET) !== times) vi.setSystemTime(endOf(DAY));
}

test.each([1, 2])('the last animal ends the hunt; merit counts %i times', (times) => {
  awaitEvent(times);
  const { goods, start, hunt } = visit();
  const animals = start(TWO)!;
  // Taken after the start, so that the price of the hunt does not enter the differences below.
  const before = goods();
  const finishes = hunt(animals, 2);
  const [first, second] = animals.map(rowOf);
  // The leading 2 is the rate of this kind of hunt. Two animals with `num` 3 and 5 would give 2 *
  // 160 * 8 = 2560 merit and 5120 silver; the event doubles only the merit credited, not the
  // `geste` in the message.
  const geste = 2 * LEVEL * (first.num + second.num);
  const order = 2 * [first, second].filter(({ icon }) => /tiger|white_deer/.test(icon)).length;
  expect(finishes.slice(0, -1)).toEqual(animals.slice(1).map(() => undefined));
  expect(finishes.at(-1)).toEqual({ silverCoin: 2 * geste, geste, order });
  expect(goods().map((count, index) => count - before[index])).toEqual([
    0,
    2 * geste,
    times * geste,
    order,
  ]);
  // Reports after the end find no running hunt, so the same animals cannot be paid for twice.
  expect(hunt(animals)).toEqual(animals.map(() => undefined));
});

test('a whole herd is paid for, since an arrow can strike two animals', () => {
  const { start, hunt } = visit();
  const animals = start(ONE)!;
  const worth = animals.reduce((sum, ident) => sum + rowOf(ident).num, 0);
  expect(hunt(animals).at(-1)).toMatchObject({ geste: LEVEL * worth });
});

// A null price stands for a refusal. VIP 1 hunts kind TWO for 50 gold, while VIP 0 is refused even
// with 100, so gold does not make up for a missing VIP level.
test.each([
  { kind: ONE, vip: 5, gold: 20, price: 20 },
  { kind: ONE, vip: 6, gold: 0, price: 0 },
  { kind: TWO, vip: 0, gold: 100, price: null },
  { kind: TWO, vip: 1, gold: 50, price: 50 },
  { kind: THREE, vip: 2, gold: 100, price: null },
  { kind: THREE, vip: 3, gold: 99, price: null },
  { kind: 7, vip: 15, gold: 100, price: null },
])('kind $kind with VIP $vip and $gold gold costs $price', ({ kind, vip, gold, price }) => {
  const { player, start, ask } = visit(vip);
  // Adds the difference, which may be negative, so that the balance is exactly `gold`.
  player.goods.add(Kind.GOLD, gold - player.goods.get(Kind.GOLD));
  expect(start(kind) !== undefined).toBe(price !== null);
  expect(player.goods.get(Kind.GOLD)).toBe(gold - (price ?? 0));
  // A refusal must use up neither gold nor one of the three daily hunts.
  const leftCount = price === null ? 3 : 2;
  expect(ask(Protocol.C_2_S_HUNTING_COUNT_INFO, {}).get(COUNT)).toMatchObject({ leftCount });
});

test('three hunts a day; what is broken off is paid at the next one, at dusk or after a lost link', () => {
  const { player, start, ask, logIn, listen } = visit();
  const paid: object[] = [];
  listen((id, values) => id === FINISHED && paid.push(values));
  // Kills one animal and leaves the rest of the herd unreported, so the hunt stays open with
  // something in its bag.
  const shootOne = () => ask(KILL, { ident: start()![0] });
  shootOne();
  shootOne();
  // The second start has paid for the first hunt; the second one is still running.
  expect(paid).toHaveLength(1);
  logIn();
  expect(paid).toHaveLength(2);
  shootOne();
  ask(Protocol.C_2_S_KEEP_ALIVE, { time: 0 });
  expect(paid).toHaveLength(2);
  // One second more than the 120 seconds after which a keep-alive message ends the hunt.
  vi.setSystemTime(Date.now() + 121_000);
  ask(Protocol.C_2_S_KEEP_ALIVE, { time: 0 });
  expect([paid.length, player.deeds.ever('hunt')]).toEqual([3, 3]);
  expect(paid).not.toContainEqual({ silverCoin: 0, geste: 0, order: 0 });
  expect(start()).toBeUndefined();
  vi.setSystemTime(endOf(DAY));
  expect(start()).toBeDefined();
});

test('the hunter learns up to the highest level; nobody hunts whom the player does not have', () => {
  const { player, start, hunt, ask, listen } = visit();
  const [general] = player.generals;
  const choose = (generalId: number) => ask(Protocol.C_2_S_HUNTING_SELECT_HUNTER, { generalId });
  const lessons: number[] = [];
  listen((id, values) => id === TAUGHT && lessons.push((values as { exp: number }).exp));
  expect(choose(-1).get(COUNT)).toMatchObject({ generalId: player.mainGeneral });
  expect(choose(general.id).has(Protocol.S_2_C_HUNTING_SELECT_HUNTER)).toBe(true);
  // Starting from no experience, the general's total after one kill is the lesson itself, provided
  // that he does not rise a level.
  Object.assign(general, { level: 50, current_exp: 0 });
  hunt(start(), 1);
  expect(general.current_exp).toBe(lessons[0]);
  // At the player's own level he can rise no further, and a lesson that leaves him with no more
  // than before is reported as 0.
  Object.assign(general, { level: LEVEL, current_exp: 1e9 });
  // The first lesson corrects the experience.
  for (const hunts of [1, 2]) hunt(start(), hunts);
  expect(lessons).toEqual([lessons[0], 0, 0]);
  // Without this, three lessons of 0 would pass the comparison above.
  expect(lessons[0]).toBeGreaterThan(0);
});
