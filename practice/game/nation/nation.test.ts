/*
 * Plays the nation features from the client's side: requests go through the real connection, and
 * the tests compare the answers, the client's model and the court. Each test enters a practice of
 * its own, either as a veteran, who starts in the second office, or as a newcomer without one.
 * Tests that depend on days fake the clock before entering, because the court notes its first day
 * and the filling of its treasury when it is created.
 */
import '@/cache/role/roleModels';
import { joinPractice } from '@test/joinPractice';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { NATION_ISSUE_TYPE } from '@/core/enum/NationEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { screen } from '@/engine';
import { Connection, type ValuesOf } from '@/network/Connection';
import { type Answers, Protocol, type RequestId } from '@/network/protocol/Protocol';
import { fillStaticData } from '@/static_data/fillStaticData';
import { courtOf } from './Court';
import nation from './nation.feature';
import affairs from './nationAffairs.feature';
import life from './nationLife.feature';
import treasury from './nationTreasury.feature';

/** A day of the game, in milliseconds. */
const DAY = 24 * 60_000;
const [KING, CHANCELLOR, MARSHAL, LOWEST] = [1, 2, 3, 24];

beforeAll(() => {
  fillStaticData();
  screen.root.addComponent(UpdateManager);
});
beforeEach(() => {
  // Keeps messages that arrive from opening windows during the tests.
  vi.spyOn(UIManager.instance, 'showHyperText').mockReturnValue(undefined);
  vi.spyOn(UIManager.instance, 'open').mockReturnValue(undefined);
});
afterEach(() => {
  vi.useRealTimers();
});

function enter(isVeteran = true) {
  const practice = joinPractice([nation, affairs, treasury, life], isVeteran);
  const { role } = Account.get();
  role.resetVars();
  const heard = new Map<number, object>();
  practice.listen((id, values) => heard.set(id, values));
  const act = <Message extends object>(
    id: RequestId<Message>,
    values: ValuesOf<NoInfer<Message>>,
  ) => {
    // Forgets earlier answers, so that answer() yields only what this request brought, or
    // undefined; of several messages with one id the last remains.
    heard.clear();
    Connection.get().send(id, values);
    practice.settle();
  };
  const answer = <Name extends keyof Answers>(name: Name) =>
    heard.get(Protocol[name]) as Answers[Name] | undefined;
  const court = courtOf(practice.lords(), practice.player.info.country_id);
  return { ...practice, role, court, act, answer };
}

/** Gives to an affair whose gifts do not count twice. */
const giftOf = (contribute: number, doubled: number) => ({
  affairId: 1 + (doubled % 4),
  contribute,
});

// Starts without feats and climbs by gifts alone, first to the last office and then to the third.
test('whoever passes the feat of an official takes his seat, and all below move down', () => {
  const { player, court, act, answer } = enter(false);
  player.buildings.set(BuildEnum.MAIN_CITY, 20);
  player.goods.add(Kind.COIN, 1e9);
  const former = court.officials;
  act(Protocol.C_2_S_CONTRIBUTE_AFFAIRS, giftOf(39, court.doubled));
  expect([answer('S_2_C_CONTRIBUTE_AFFAIRS')?.ret, player.office]).toEqual([1, 0]);

  // Silver for one feat more than the official has: 240 feats take 100 * 241 = 24,100. This holds
  // only for an affair that does not count twice, hence giftOf. Feats from the earlier gift come
  // on top, too few to reach the next office.
  const passing = (official: number) => 100 * (1 + court.featOf(former[official - 1]));
  act(Protocol.C_2_S_CONTRIBUTE_AFFAIRS, giftOf(passing(LOWEST), court.doubled));
  expect([player.office, former[LOWEST - 1].office]).toEqual([LOWEST, 0]);
  act(Protocol.C_2_S_CONTRIBUTE_AFFAIRS, giftOf(passing(MARSHAL), court.doubled));
  expect([player, ...former.slice(0, 4)].map(({ office }) => office)).toEqual([3, 1, 2, 4, 5]);
  // A negative gift fails the check for the least amount, before any payment.
  act(Protocol.C_2_S_CONTRIBUTE_AFFAIRS, giftOf(-5, court.doubled));
  expect(answer('S_2_C_CONTRIBUTE_AFFAIRS')?.ret).toBe(1);
});

test('an official whom others pass as their feats grow yields his seat with a new day', () => {
  vi.useFakeTimers({ now: 100 * DAY });
  const { role, court, act } = enter();
  const look = () => {
    act(Protocol.C_2_S_LOAD_MAIN_INFO, {});
    return [role.nation.nationPosType, ...court.officials.slice(0, 4).map(({ office }) => office)];
  };
  expect(look()).toEqual([CHANCELLOR, 1, 2, 3, 4]);
  // Ten days of growth make about 1.105, more than the veteran's lead of 1.05, so the lord behind
  // him passes.
  vi.setSystemTime(110 * DAY);
  // The ranking follows the feats at once, but offices change only with the court's turn. Without
  // it the officials would read 1, 3, 2, 4.
  expect(look()).toEqual([MARSHAL, 1, 2, 3, 4]);
});

test('the client knows the officials as the court does', () => {
  const { player, role, court, act } = enter();
  act(Protocol.C_2_S_LOAD_MAIN_INFO, {});
  const { nation: model } = role;
  const holders = [...model.officeInfoMap.values()].map(({ playerName }) => playerName);
  expect(holders).toEqual(court.officials.slice(0, 7).map(({ name }) => name));
  expect([model.nationPosType, holders[CHANCELLOR - 1]]).toEqual([CHANCELLOR, player.name]);
  expect(model.myData).toMatchObject({ achievement: court.featOf(player), rank: 2, salary: 125 });
});

test('an office pays once a day, and gives one order', () => {
  vi.useFakeTimers({ now: 100 * DAY });
  const { player, act, answer } = enter();
  const draw = () => {
    const before = player.goods.get(Kind.GOLD);
    act(Protocol.C_2_S_GET_SALARY, {});
    return [answer('S_2_C_GET_SALARY')?.ret, player.goods.get(Kind.GOLD) - before];
  };
  const order = (issueType: number) => {
    act(Protocol.C_2_S_OFFICER_ISSUE_ORDER, { issueType });
    return answer('S_2_C_OFFICER_ISSUE_ORDER')?.ret;
  };
  expect([draw(), draw()]).toEqual([
    [0, 125],
    [1, 0],
  ]);
  const { CHENG_XIANG, DA_SI_MA } = NATION_ISSUE_TYPE;
  // The refused order of the other office does not count, so the player's own still succeeds once.
  expect([order(DA_SI_MA), order(CHENG_XIANG), order(CHENG_XIANG)]).toEqual([1, 0, 1]);
  // One day of growth, 1%, leaves the veteran his lead and thus his office.
  vi.setSystemTime(101 * DAY);
  expect([draw()[0], order(CHENG_XIANG)]).toEqual([0, 0]);
});

test('a largess takes a filled treasury and a right, comes once a day, and reaches each once', () => {
  vi.useFakeTimers({ now: 100 * DAY });
  const { player, role, court, act, answer, logIn, settle } = enter();
  const give = () => {
    act(Protocol.C_2_S_LARGESS_PLAYERS, {});
    return answer('S_2_C_LARGESS_PLAYERS')?.ret;
  };
  const take = () => {
    const before = player.goods.get(Kind.COIN);
    act(Protocol.C_2_S_DRAW_LARGESS_REWARD, {});
    return player.goods.get(Kind.COIN) - before;
  };
  logIn();
  settle();
  expect(role.nation.isShowLagress).toBe(true);
  // A veteran starts with one largess still to take, and only one.
  expect([take(), take(), role.nation.isShowLagress]).toEqual([400 * player.level, 0, false]);

  expect(give()).toBe(1);
  // The clock stands still, so no hourly income mixes in: 420,000 and eight gifts of 10,000 make
  // exactly 500,000, the price of one largess.
  for (let gift = 0; gift < 8; gift++) act(Protocol.C_2_S_INJECT_FUNDS, {});
  expect(court.treasury).toBe(500_000);
  expect([give(), court.treasury, role.nation.isShowLagress]).toEqual([0, 0, true]);
  // The treasury is empty by now as well, but a largess already given today is reported first.
  expect([give(), take()]).toEqual([2, 400 * player.level]);

  act(Protocol.C_2_S_AUTO_LARGESS, {});
  for (const day of [101, 102]) {
    vi.setSystemTime(day * DAY);
    // A day brings 24 * 3,000 = 72,000 and fifty gifts 500,000, together more than one largess
    // costs.
    for (let gift = 0; gift < 50; gift++) act(Protocol.C_2_S_INJECT_FUNDS, {});
    expect(court.isLargessGiven).toBe(true);
  }
  // Largesses left untaken add up, and each request takes one.
  expect([take(), take(), take()]).toEqual([400 * player.level, 400 * player.level, 0]);
  // The third office lacks the right, which is checked before the day and the treasury.
  player.office = MARSHAL;
  expect(give()).toBe(3);
});

test('the king whom nobody plays opens a treasury that can afford it', () => {
  vi.useFakeTimers({ now: 100 * DAY });
  const { court, role, act } = enter(false);
  expect(court.holderOf(KING)).toBeDefined();
  // Steers the weighted draw to the last of the news, in which the king governs.
  vi.spyOn(Math, 'random').mockReturnValue(0.99);
  act(Protocol.C_2_S_KEEP_ALIVE, {});
  expect(role.nation.isShowLagress).toBe(false);
  // Two days add 144,000 to the initial 420,000, which is enough, and far outlast the pause
  // between events.
  vi.setSystemTime(102 * DAY);
  act(Protocol.C_2_S_KEEP_ALIVE, {});
  expect([role.nation.isShowLagress, court.isLargessGiven]).toEqual([true, true]);
});
