/*
 * Covers what a player does in the new world besides the war itself: rewards, attacks on houses,
 * lands and spies. Nearly all of it is tried in peace, so enterInPeace first moves the clock past
 * the end of the current war. The tests send the client's messages and compare the answers, the
 * player's goods and the realm's own objects.
 */
import { enterRealm } from '@test/enterRealm';
import { expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { BattleFailedEnum } from '@/core/enum/BattleEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import entry from './entry.feature';
import houses from './houses.feature';
import lands from './lands.feature';
import spies from './spies.feature';
import warRanks from './warRanks.feature';
import warRewards from './warRewards.feature';

const { role } = Account.get();
const MINUTE = 60_000;

const enter = () => enterRealm(entry, houses, lands, spies, warRanks, warRewards);

/** Enters the new world after the war. */
function enterInPeace() {
  const practice = enter();
  const { realm, pass } = practice;
  // One minute beyond the end makes sure that the war is over, and it leaves its scores in place
  // for the rewards.
  pass(realm.calendar.warAt(Date.now()).end + MINUTE - Date.now());
  expect(realm.isWar).toBe(false);
  return practice;
}

test('after a war each reward comes once, and a poor score costs gold', () => {
  const { ask, self, player } = enterInPeace();
  const { goods } = player;
  const reportOf = () =>
    ask(Protocol.C_2_S_NEWWORLD_LEGION_REPORT_INFO, {}).get(
      Protocol.S_2_C_NEWWORLD_WAR_COUNTRY_REPORT_INFO,
    );
  const claim = (use_gold: number) =>
    ask(Protocol.C_2_S_NEWWORLD_GET_COUNTRY_WAR_REWARD, { use_gold }).get(
      Protocol.S_2_C_NEWWORLD_GET_COUNTRY_WAR_REWARD,
    );
  const draw = (integral: number) =>
    ask(Protocol.C_2_S_NEWWORLD_GET_INTEGRAL_RANK_REWARD, { integral }).get(
      Protocol.S_2_C_NEWWORLD_GET_INTEGRAL_RANK_REWARD,
    );

  // The report's has_reward is 0 without points, 1 while a reward waits and 2 once it is taken.
  // With 99 points a claim without gold is refused, one with gold succeeds, and a second one fails
  // again.
  self.score = 0;
  expect([reportOf(), claim(1)]).toMatchObject([{ has_reward: 0 }, { result: 1 }]);
  self.score = 99;
  expect(reportOf()).toMatchObject({ has_reward: 1, integral: 99 });
  expect(claim(0)).toMatchObject({ result: 1 });
  const exploits = goods.get(Kind.EXPLOIT);
  expect(claim(1)).toMatchObject({ result: 0 });
  expect(goods.get(Kind.EXPLOIT)).toBeGreaterThan(exploits);
  expect(claim(1)).toMatchObject({ result: 1 });
  expect(reportOf()).toMatchObject({ has_reward: 2 });

  self.score = 501;
  // With 501 points the steps 500 and 100 can be drawn in any order. The second 500 fails because
  // it is already taken, and 1000 because it is out of reach.
  expect([500, 100, 500, 1000].map(draw)).toMatchObject([0, 0, 1, 1].map((result) => ({ result })));
  const ranks = ask(Protocol.C_2_S_NEWWORLD_PERSONAL_INTEGRAL_RANK, {});
  expect(ranks.get(Protocol.S_2_C_NEWWORLD_PERSONAL_INTEGRAL_RANK_END)).toMatchObject({
    integral: 501,
    integral_ary: [100, 500],
  });
});

test('an attack on a house takes an order, and a lord without one is told so', () => {
  const { ask, player, realm, self } = enterInPeace();
  const { goods } = player;
  // The weakest enemy is chosen, so that the first attack is won.
  const enemy = realm.warlords
    .filter(({ country, send }) => !send && country !== self.country)
    .reduce((least, one) => (one.power < least.power ? one : least));
  const attack = () =>
    ask(Protocol.C_2_S_NEWWORLD_ATTACK_PLAYER, {
      acc_id: enemy.id,
      server_id: enemy.server.id,
      server_id_len: 0,
    });
  // Leaves exactly one order whatever the player had before: with 5 orders it adds -4.
  goods.add(Kind.ORDERS, 1 - goods.get(Kind.ORDERS));
  const merit = goods.get(Kind.MILITARY);
  expect(attack().get(Protocol.S_2_C_NEWWORLD_ATTACK_ENEMY)).toMatchObject({ is_win: 1 });
  expect([goods.get(Kind.ORDERS), goods.get(Kind.MILITARY) > merit]).toEqual([0, true]);
  // Without his countdowns the enemy is open to attack again, so the second try can fail only for
  // want of an order.
  enemy.player.countdowns.clear();
  expect(attack().get(Protocol.S_2_C_BATTLE_FAILED)).toEqual({
    failed_res: BattleFailedEnum.NUMS_OVER,
  });
});

test('a land brings its harvest, others are plundered three times a day', () => {
  const { act, ask, pass, realm, self, player } = enterInPeace();
  const free = realm.lands.all.find((land) => !land.owner && !land.isSmall)!;
  const own = { index: free.page, ident: free.row.ident };
  act(Protocol.C_2_S_NEWWORLD_OCCUPY_MINE, { ...own, occupy: 1 });
  expect(free.owner).toBe(self);
  expect(role.newWorld.personalRes).toMatchObject({ ...own, occupy_num: 1, plunder_num: 3 });
  // Holding one land already, the lord gets no second one, and his first stays as it was.
  act(Protocol.C_2_S_NEWWORLD_OCCUPY_SINGLE_MINE, {});
  expect(role.newWorld.personalRes, 'one at a time').toMatchObject({ ...own, occupy_num: 1 });

  const plunder = () => {
    // The target is looked up anew for each raid, because a land that is protected at that moment
    // can't be plundered.
    const land = realm.lands.all.find(
      ({ country, protectedUntil }) =>
        country > 0 && country !== self.country && protectedUntil <= Date.now(),
    )!;
    const target = { index: land.page, ident: land.row.ident };
    const answers = ask(Protocol.C_2_S_NEWWORLD_PLUNDER_MINE, target);
    return answers.get(Protocol.S_2_C_NEWWORLD_PLUNDER_MINE);
  };
  // Three raids count down from 2 to 0. The fourth is answered as well, but without a report or
  // any food.
  expect(Array.from({ length: 4 }, plunder)).toMatchObject([
    { plunder_num: 2 },
    { plunder_num: 1 },
    { plunder_num: 0 },
    { plunder_num: 0, report_id: '', food: 0 },
  ]);

  // A land without workers is lost within five seconds, and the client then shows index 0 for
  // none.
  free.workers = [];
  pass(5000);
  expect(role.newWorld.personalRes?.index, 'driven away').toBe(0);
  free.take(self, Date.now() + 5000);
  const food = player.goods.get(Kind.FOOD);
  // The harvest is worked out while he still holds the land, to be compared with the food he has
  // once its time is up.
  const harvest = free.harvestFor(self);
  pass(free.end - Date.now());
  expect(player.goods.get(Kind.FOOD)).toBe(food + harvest.food);
  expect(role.newWorld.personalRes?.index).toBe(0);
});

test('spies go where nobody expects them, and are back after half an hour', () => {
  // With 0.5 for every draw no spy is caught on arrival, since only draws below 0.15 are.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  const { act, pass, realm, self, player } = enterInPeace();
  const { data } = role.newWorld.spy;
  const cityOf = (isOwn: boolean) =>
    [...realm.cities.values()].find(({ country }) => (country === self.country) === isOwn)!;
  const [foreign, own] = [cityOf(false), cityOf(true)];
  const spyOn = (to_city_id: number) =>
    act(Protocol.C_2_S_NEWWORLD_SPY, { from_city_id: self.place, to_city_id });
  // Of three requests only the first counts: the second names a city that already has his spy, the
  // third one of his own country.
  for (const { id } of [foreign, foreign, own]) spyOn(id);
  expect([data.spyNum, data.leftSpyNum, data.isSpying()]).toEqual([1, 4, true]);
  act(Protocol.C_2_S_NEWWORLD_INVESTIGATE_SPY, { city_id: own.id });
  expect(role.newWorld.spy.found.length).toBeGreaterThan(0);

  const exploits = player.goods.get(Kind.EXPLOIT);
  // Half an hour of the new world is 30 real seconds. The one spy who returns brings 20 exploits.
  pass(30 * 1000);
  expect(player.goods.get(Kind.EXPLOIT)).toBe(exploits + 20);
  expect(data.isSpying()).toBe(false);
});
