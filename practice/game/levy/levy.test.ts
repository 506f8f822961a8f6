/*
 * Tests levies, their events, and the studies that improve them, by sending requests to the
 * features and comparing the answers with the player's goods. Most tests start from begin, which
 * sets up a lord with an area and short functions for the requests; the one about a corps needs
 * other features and has its own setup. Chance is fixed for every test, so that gains can be
 * compared exactly.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { type AnswerId, Protocol, type RequestId } from '@/network/protocol/Protocol';
import type { Protocol_S2C_LoadCollectionInfo } from '@/network/protocol/ProtocolCollection';
import { amountOfEvent, silverOfLevy } from '@/rules/levy';
import { STUDIED } from '@/rules/technology';
import { CollectionEventConfig } from '@/static_data/CollectionEventConfig';
import { armyOf } from '../../battle/armies';
import corps from '../crops/corps.feature';
import formations from '../formation/formations.feature';
import farm from '../main_city/farm.feature';
import { table } from '../table';
import technology from '../technology/technology.feature';
import { worldOf } from '../world/world';
import levy from './levy.feature';

const DAY = 86_400_000;

beforeEach(() => {
  // So high a value keeps levies from finding gold or causing events, either of which would upset
  // the exact sums below.
  vi.spyOn(Math, 'random').mockReturnValue(0.99);
});
afterEach(() => vi.restoreAllMocks());

function begin() {
  const { player, ask, lords } = play([levy, technology, farm, formations]);
  const { goods, buildings, info } = player;
  // Levies depend on the development and prosperity of the lord's area, so he is given one that
  // exists.
  info.world_area_id = worldOf(lords())[0].row.ident;
  /** Answer of the server; undefined without one. */
  const call = <Request extends object, Reply extends object>(
    request: RequestId<Request>,
    values: NoInfer<Request>,
    answer: AnswerId<Reply>,
  ) => ask(request, values).get(answer) as Reply | undefined;
  const { S_2_C_LOAD_COLLECTION_INFO, S_2_C_TECHNOLOGY_INTERSIFY } = Protocol;
  const load = () => call(Protocol.C_2_S_LOAD_COLLECTION_INFO, {}, S_2_C_LOAD_COLLECTION_INFO)!;
  const collect = () => call(Protocol.C_2_S_COLLECTION, {}, Protocol.S_2_C_COLLECTION);
  const study = (id: number, level: number) =>
    call(Protocol.C_2_S_TECHNOLOGY_INTERSIFY, { id, level }, S_2_C_TECHNOLOGY_INTERSIFY);
  // The level of the lord follows the main city, which the test of events relies on when it
  // reckons rewards at level 10.
  const raise = (level: number) => {
    for (const id of [BuildEnum.MAIN_CITY, BuildEnum.MILITARY]) buildings.set(id, level);
  };
  return { player, call, load, collect, study, raise, has: (kind: Kind) => goods.get(kind) };
}

test('ten levies a day bring silver, more of them cost gold and the love of the people', () => {
  const { player, call, load, collect, has } = begin();
  const before = has(Kind.COIN);
  const { money } = collect()!;
  expect([money > 2000, has(Kind.COIN)]).toEqual([true, before + money]);
  // One levy has been made above, so nine more use up the ten.
  for (let count = 1; count < 10; count++) collect();
  const rich = has(Kind.COIN);
  // The eleventh request is answered with the general figures, not with a result, so collect
  // returns undefined and the silver stays the same.
  expect([collect(), has(Kind.COIN), player.deeds.today('levy')]).toEqual([undefined, rich, 10]);

  const force = () => call(Protocol.C_2_S_FORCE_COLLECTION, {}, Protocol.S_2_C_FORCE_COLLECTION);
  const { popularity } = load();
  const gold = has(Kind.GOLD);
  // The price rises with each forced levy of the day: 2 and then 4 make the 6 gold checked below,
  // and twice 2 popularity makes the 4.
  expect([force()?.forceCost, force()?.forceCost]).toEqual([2, 4]);
  expect([gold - has(Kind.GOLD), popularity - load().popularity]).toEqual([6, 4]);
  // Leaves exactly 5 gold, too little for the third forced levy, which must then be refused
  // without taking any of it.
  player.goods.add(Kind.GOLD, 5 - has(Kind.GOLD));
  expect([force(), has(Kind.GOLD)]).toEqual([undefined, 5]);

  // The counters belong to a day, so a clock moved on by one day brings back the full number of
  // levies and the first price.
  vi.setSystemTime(Date.now() + DAY);
  expect(load()).toMatchObject({ perDayCollectionNum: 0, forceCollectionNeedCoin: 2 });
});

test('a levy brings a member of a corps what its figures promise', () => {
  const { player, ask, lords } = play([corps, levy], true);
  const area = worldOf(lords())[0];
  player.info.world_area_id = area.row.ident;
  // Taken before the levy, because the expected silver is reckoned from what the client has been
  // told.
  const figures = ask(Protocol.C_2_S_LOAD_COLLECTION_INFO, {}).get(
    Protocol.S_2_C_LOAD_COLLECTION_INFO,
  ) as Protocol_S2C_LoadCollectionInfo;
  const before = player.goods.get(Kind.COIN);
  ask(Protocol.C_2_S_COLLECTION, {});
  // Makes sure of the premise: in a corps without studies the comparison would not cover its share
  // in the bonus.
  expect(player.corps?.studies.size).toBeGreaterThan(0);
  expect(player.goods.get(Kind.COIN) - before).toBe(
    silverOfLevy(player.level, figures, area.weekProsperity),
  );
});

test('an event is decided once, and gives what its option promises at the level of the lord', () => {
  const { call, load, has, raise } = begin();
  raise(10);
  const { eventId } = load();
  // The first event is the one that a new lord starts with; the second has been drawn by this
  // load.
  const [, last] = eventId;
  const decide = (index: number, selectEventId: number) =>
    call(Protocol.C_2_S_EVENT_SELECT, { index, selectEventId }, Protocol.S_2_C_EVENT_SELECT)?.ret;
  // Index 1 here is the option that the client calls number 2.
  const [, option] = table(CollectionEventConfig).json[last].Option;
  const goods = () => option.Reward.map(({ costType }) => has(costType));
  const before = goods();
  // Neither a third option nor an event at place 2 exists, so both requests fail with 1 and leave
  // the goods alone.
  expect([eventId.length, decide(1, 3), decide(2, 1), goods()]).toEqual([2, 1, 1, before]);
  // The first decision removes the event, so the same request then finds nothing at place 1.
  expect([decide(1, 2), decide(1, 2)]).toEqual([0, 1]);
  expect(goods()).toEqual(
    option.Reward.map((reward, index) => before[index] + amountOfEvent(reward, 10)),
  );
  // The morning's events have already been dealt out, so this load cannot draw the same event
  // again.
  expect(load().eventId).not.toContain(last);
});

test('a technology takes its merit once, and outgrows no building', () => {
  const { player, study, has, raise } = begin();
  const merit = has(Kind.MILITARY);
  // A request names the level from which it starts. Sent again with level 0 it gets no answer, as
  // the technology is at 1 by then, and the step to 2 has to wait until the buildings are raised.
  expect([study(1, 0)?.level, study(1, 0), study(1, 1)]).toEqual([1, undefined, undefined]);
  expect(merit - has(Kind.MILITARY)).toBe(80);
  raise(2);
  // The 240 are the total of both steps: 80 for the first level and 160 for the second.
  expect([study(1, 1)?.level, merit - has(Kind.MILITARY)]).toEqual([2, 240]);
  expect(player.progress.tech_level_total).toBe(2);
  player.goods.add(Kind.MILITARY, -has(Kind.MILITARY));
  expect([study(2, 0), study(31, 0)]).toEqual([undefined, undefined]);
});

test('armies, levies and harvests are the better for what has been studied', () => {
  const { player, call, collect, raise } = begin();
  raise(50);
  const yields = () => {
    // Without this the countdown of the first harvest would still be running when yields is called
    // again.
    player.countdowns.delete(CDTimeEnum.CITY_FIELD);
    const harvest = call(Protocol.C_2_S_FRAM_HARVEST, {}, Protocol.S_2_C_FRAM_HARVEST)!;
    return [collect()!.money, harvest.harvest];
  };
  const attack = () => armyOf(player).effects.get(EFFECT_TYPE.PHYSICS_ATTACK_PERCENT) ?? 0;
  const [silver, food] = yields();
  expect(attack()).toBe(0);
  // Set directly, since studying so many levels would need merit and a request for each of them.
  for (const id of STUDIED) player.techs.set(id, 50);
  const [more, grain] = yields();
  // Food grows by exactly half and the attack from 0 to 0.15, while silver is only expected to
  // grow.
  expect([attack(), more > silver, grain / food]).toEqual([0.15, true, 1.5]);
});
