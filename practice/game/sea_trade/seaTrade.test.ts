/*
 * Checks sea trade from the requests down to the player's goods: price and profit of a voyage,
 * refused cargoes, help and robberies in both directions. Timers and chance are both faked, so
 * arrivals come with advanceTimersByTime and a test decides whether robbers appear. The clock has
 * to be faked before the game is built and a fleet sails, or the arrival would wait for real time.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SeaRobRet } from '@/core/enum/SeaTradeEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { PRICE_OF_WIND, SILVER_OF_SPEED_UP } from '@/rules/seaTrade';
import { SeaTradeGoodsJson } from '@/static_data/SeaTradeGoodsJson';
import { table } from '../table';
import { shipsNear } from './seaLane';
import seaTrade from './seaTrade.feature';

const { costValue, toValue } = table(SeaTradeGoodsJson).json[1];
const SILK = { goodId: 1, goodNums: 20 };
/** Milliseconds of an hour of the tables. */
const HOUR = 60_000;

/**
 * This first game gives the variables their types; beforeEach puts a new one in its place for each
 * test.
 */
let { player, ask, lords } = play([seaTrade], true);
beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2027, 0, 1, 10) });
  // 0.9 lies above the probabilities of robbers and of traffic, so neither disturbs a test that
  // does not ask for them.
  vi.spyOn(Math, 'random').mockReturnValue(0.9);
  ({ player, ask, lords } = play([seaTrade], true));
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** Change of the player's goods by a function. */
const change = (kind: Kind, act: () => void) => {
  const before = player.goods.get(kind);
  act();
  return player.goods.get(kind) - before;
};
const sail = (goods: (typeof SILK)[], isDownWind = 0) =>
  ask(Protocol.C_2_S_SEA_TRADE_START, {
    portId: 0,
    isDownWind,
    goodCount: goods.length,
    goods,
  }).get(Protocol.S_2_C_SEA_TRADE_START);
const info = () =>
  ask(Protocol.C_2_S_SEA_TRADE_LOAD_SELF_INFO, { portId: 0 }).get(
    Protocol.S_2_C_SEA_TRADE_LOAD_SELF_INFO,
  );

test('a voyage costs what its cargo does, and pays once', () => {
  // Two holds of one kind are paid for together.
  player.goods.add(Kind.COIN, 8 * costValue - 1 - player.goods.get(Kind.COIN));
  // A hold of 20 costs four times costValue, two cost eight times, and the player is one coin
  // short. The answers are 0 for sailed, 1 for under way and 2 for refused.
  expect(change(Kind.COIN, () => expect(sail([SILK, SILK])).toEqual({ ret: 2 }))).toBe(0);
  player.goods.add(Kind.COIN, 1);
  expect(change(Kind.COIN, () => expect(sail([SILK, SILK])).toEqual({ ret: 0 }))).toBe(
    -8 * costValue,
  );
  expect(change(Kind.COIN, () => expect(sail([SILK])).toEqual({ ret: 1 }))).toBe(0);
  // The 3600 seconds of the table pass in 60 real ones, and one of three voyages is used.
  expect(info()).toMatchObject({ remainTime: 60, remainVoyageNums: 2 });
  const earned = change(Kind.COIN, () => vi.advanceTimersByTime(HOUR + 10));
  // Two holds with 20 pieces each.
  expect(earned).toBe(40 * toValue);
  expect(change(Kind.COIN, () => info())).toBe(0);
});

test.each([
  ['more than a hold takes', [{ goodId: 1, goodNums: 21 }]],
  ['less than nothing', [{ goodId: 1, goodNums: -5 }]],
  ['goods that nobody has', [{ goodId: 99, goodNums: 5 }]],
  ['a fifth hold', Array(5).fill(SILK)],
  ['nothing', []],
])('no fleet sails with %s', (_, goods) => {
  expect(change(Kind.COIN, () => expect(sail(goods)).toEqual({ ret: 2 }))).toBe(0);
});

test('down wind a fleet is home in half the time, and safe, for gold', () => {
  expect(change(Kind.GOLD, () => sail([SILK], 1))).toBe(-PRICE_OF_WIND);
  // Half of 60 seconds, and the guard ends together with the voyage.
  expect(info()).toMatchObject({ remainTime: 30, cdTime: 30 });
  // Each round lands the previous fleet and sends the next, so the third and last voyage of the
  // day starts in the second round.
  for (let day = 0; day < 2; day++) {
    vi.advanceTimersByTime(HOUR);
    sail([SILK]);
  }
  vi.advanceTimersByTime(HOUR);
  expect([info(), sail([SILK])]).toMatchObject([{ remainVoyageNums: 0 }, { ret: 2 }]);
});

test('other ships can be helped for silver, and robbed once in a while', () => {
  const [ship] = shipsNear(player, lords()).filter(({ isSafe }) => !isSafe);
  const request = { portId: 0, accId: ship.owner.id };
  const left = ship.until - Date.now();
  const help = () => ask(Protocol.C_2_S_SEA_TRADE_ACCELERATE, request);
  expect(change(Kind.COIN, help)).toBe(SILVER_OF_SPEED_UP * player.level);
  expect(ship.until - Date.now()).toBeCloseTo(0.9 * left);
  expect(change(Kind.COIN, help)).toBe(0);

  // Puts three generals at places 1 to 3, since a player without an army is refused before any
  // fight.
  const army = player.generals.slice(0, 3).map(({ id }, index) => [index + 1, id] as const);
  player.formations.set(player.defaultFormation, { level: 1, generals: new Map(army) });
  const { loot } = ship;
  const robbed = () => ask(Protocol.C_2_S_SEA_TRADE_ROB, request).get(Protocol.S_2_C_SEA_TRADE_ROB);
  let answer: unknown;
  const gained = change(loot.costType, () => {
    answer = robbed();
  });
  // The battle may end either way, so the expectations follow its result. Loot is at least 1,
  // which makes a gain a sure sign of victory.
  const isWon = gained > 0;
  expect(answer).toMatchObject({
    ret: isWon ? SeaRobRet.ROBBED : SeaRobRet.BEATEN_OFF,
    costValue: isWon ? loot.value : 0,
    objName: ship.owner.name,
  });
  expect(gained).toBe(isWon ? loot.value : 0);
  expect(robbed()).toMatchObject({ ret: SeaRobRet.RESTING });
  // The robber's pause of 180 table seconds is over after 3 real ones, while the ship's guard of
  // 900 lasts 15. Four seconds lie between the two.
  vi.advanceTimersByTime(4000);
  expect(robbed()).toMatchObject({ ret: SeaRobRet.PROTECTED });
});

test('robbers who meet the player leave him a letter, and the rest of his cargo', () => {
  sail([SILK]);
  // After 30 seconds the guard from the departure has ended, but the fleet is still at sea.
  vi.advanceTimersByTime(HOUR / 2);
  vi.mocked(Math.random).mockReturnValue(0.01);
  const answer = ask(Protocol.C_2_S_KEEP_ALIVE, {}).get(Protocol.S_2_C_SEA_TRADE_ROB);
  expect(answer).toMatchObject({ isRobber: 0, goodId: 1 });
  // This is 0 if the robbers were beaten off, so the sum below holds for both results.
  const { costValue: lost } = answer as { costValue: number };
  expect(player.mailbox.mails).toHaveLength(1);
  const earned = change(Kind.COIN, () => vi.advanceTimersByTime(HOUR));
  expect(earned + lost).toBe(20 * toValue);
});
