/*
 * Plays explorations by sending client messages and checks the answers, the goods and the counter
 * of the day. `begin` fixes the random number, so that one kind of encounter comes up throughout a
 * test, and returns short functions for the requests. The tests read the answers by message and
 * measure prices as differences in the player's gold. State carries over within a test, so the
 * order of the requests matters.
 */
import { play } from '@test/playFeatures';
import { afterEach, expect, test, vi } from 'vitest';
import { AncientRewardType } from '@/core/enum/AncientCityEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import formations from '../formation/formations.feature';
import ancientCity from './ancientCity.feature';
import meetings from './ancientCityMeetings.feature';
import merchants from './ancientCityMerchants.feature';

const { ESCAPE, FINAL, FIND } = AncientRewardType;
/** Random numbers for each encounter before a troop. */
const SIGHTS = { nothing: 0, treasure: 0.4, player: 0.6, jadeMerchant: 0.8, goldMerchant: 0.95 };

// `Math.random` is shared, so a fixed number would otherwise reach whatever runs next.
afterEach(() => vi.restoreAllMocks());

function begin(sight: keyof typeof SIGHTS) {
  vi.spyOn(Math, 'random').mockReturnValue(SIGHTS[sight]);
  const stage = play([ancientCity, meetings, merchants, formations], true);
  const { player, ask } = stage;
  const enter = (city_id = 2) =>
    ask(Protocol.C_2_S_ANCIENT_CITY_ENTER_SCENE, { city_id, layer: 1, force: 0 });
  const move = () => ask(Protocol.C_2_S_ANCIENT_CITY_MOVE, { has_secret_room: 0 });
  const attack = () => ask(Protocol.C_2_S_ANCIENT_CITY_ATTACK, {});
  /** Lets the player fight with a few soldiers. */
  const lose = () => {
    // One soldier each, not none: an army without units is turned away before the fight, and no
    // defeat would be noted.
    for (const general of player.generals) general.current_soldiers = 1;
    player.info.soldier_num = 0;
    attack();
  };
  const has = (kind: Kind) => player.goods.get(kind);
  /** Gold that a function costs. */
  const costOf = (work: () => unknown) => {
    // The price is measured, not read from an answer, so 0 stands for a free request as well as
    // for a refused one.
    const before = has(Kind.GOLD);
    work();
    return before - has(Kind.GOLD);
  };
  // More than a query: an exploration still under way is brought home by it, so ask only when that
  // is wanted.
  const day = () => {
    const answer = ask(Protocol.C_2_S_ANCIENT_CITY_ENTER, {});
    return answer.get(Protocol.S_2_C_ANCIENT_CITY_ENTER) as { used_times: number };
  };
  return { ...stage, enter, move, attack, lose, has, costOf, day };
}
/**
 * Undefined means that no reward message came, which is how the tests notice a refused request.
 */
const typeOf = (answers: ReadonlyMap<number, object>) =>
  (answers.get(Protocol.S_2_C_ANCIENT_CITY_GET_REWARD) as { reward_type: number } | undefined)
    ?.reward_type;

test('what was found is paid once, at the end, by the multiplier that was drawn', () => {
  const { player, ask, enter, move, attack, has, costOf, day } = begin('nothing');
  const before = has(Kind.COIN);
  enter();
  for (let floor = 1; floor <= 6; floor++) {
    expect(move().has(Protocol.S_2_C_ANCIENT_CITY_MEET_NPC)).toBe(true);
    attack();
    // The second move leads down from a floor that is won. After the sixth victory there is no
    // floor below, and the reward can be settled.
    if (floor < 6) move();
  }
  // Read now, because the exploration is gone once the reward is taken.
  const found = player.exploration!.found.find(({ costType }) => costType === Kind.COIN)!.value;
  const draw = (is_double: number) => () =>
    ask(Protocol.C_2_S_ANCIENT_CITY_CHANGE_REWARD, { is_double });
  // The elements are evaluated from left to right: the silver is still untouched after six
  // victories, then the first draw costs 20 gold and the second 100.
  expect([has(Kind.COIN), costOf(draw(1)), costOf(draw(0))]).toEqual([before, 20, 100]);
  const take = () => ask(Protocol.C_2_S_ANCIENT_CITY_GET_REWARD, { is_double: 0 });
  expect([typeOf(take()), has(Kind.COIN)]).toEqual([FINAL, before + 2 * found]);
  // A second request finds no exploration and pays nothing.
  expect([typeOf(take()), has(Kind.COIN)]).toEqual([undefined, before + 2 * found]);
  expect(day().used_times).toBe(1);
});

test('whoever escapes keeps what he has; whoever is beaten pays for it, or loses it', () => {
  const { player, ask, enter, move, attack, lose, has, costOf, day } = begin('treasure');
  const flee = () => ask(Protocol.C_2_S_ANCIENT_CITY_ESCAPE, {});
  const bribe = () => ask(Protocol.C_2_S_ANCIENT_CITY_FIND_REWARD, {});
  enter();
  // Nothing was found yet, so this exploration does not count; the next one has a treasure and
  // does.
  expect([typeOf(flee()), day().used_times]).toEqual([ESCAPE, 0]);
  enter();
  move();
  expect([typeOf(flee()), day().used_times]).toEqual([ESCAPE, 1]);

  // The way is treasure, troop, victory, floor 2, treasure, troop, defeat. It has to reach floor
  // 2, since a bribe is refused on the first.
  enter();
  move();
  move();
  attack();
  move();
  move();
  move();
  lose();
  // A beaten player cannot flee: he is shown the troop and his defeat again.
  expect([...flee().keys()]).toEqual([
    Protocol.S_2_C_ANCIENT_CITY_MEET_NPC,
    Protocol.S_2_C_ANCIENT_CITY_BATTLE_RES,
  ]);
  // The first defeat was free; these are the first and second rematch.
  expect([costOf(lose), costOf(lose)]).toEqual([5, 10]);
  const silver = has(Kind.COIN);
  const price = costOf(() => expect(typeOf(bribe())).toBe(FIND));
  expect([price, has(Kind.COIN) > silver, day().used_times]).toEqual([20, true, 2]);

  enter();
  move();
  move();
  lose();
  // On floor 1 the bribe is refused and the defeat stands. Quitting then drops the treasure, and
  // the day still counts 2.
  expect([typeOf(bribe()), player.exploration?.isBeaten]).toEqual([undefined, true]);
  ask(Protocol.C_2_S_ANCIENT_CITY_QUIT_SCENE, {});
  expect([player.exploration, day().used_times, typeOf(bribe())]).toEqual([null, 2, undefined]);
});

test('merchants take the exact price, and sell no more than they have', () => {
  const { ask, enter, move, has, costOf } = begin('goldMerchant');
  const buy = (id: number, num: number) => () =>
    ask(Protocol.C_2_S_ANCIENT_CITY_EXCHANGE, { id, num });
  enter();
  // No merchant is present before the first move, so nothing is sold.
  expect(costOf(buy(2, 10))).toBe(0);
  move();
  const jade = has(Kind.ORANGE_JADE);
  // 20 pieces cost 60. Another 40 would exceed the stock and are refused as a whole, while 10
  // still fit and cost 30.
  expect([2, 4, 1].map((lots) => costOf(buy(2, lots * 10)))).toEqual([60, 0, 30]);
  expect(has(Kind.ORANGE_JADE)).toBe(jade + 30);
  // A negative amount must not turn the price into a gain.
  expect([costOf(buy(2, -10)), costOf(buy(99, 1))]).toEqual([0, 0]);
  const all = () => ask(Protocol.C_2_S_ANCIENT_CITY_GOLD_MERCHANT_BUY_ALL, {});
  expect([costOf(all) > 500, costOf(all)]).toEqual([true, 0]);
});

test('nobody pays for an army that cannot be inspired any more', () => {
  const { player, ask, enter, costOf } = begin('nothing');
  enter();
  const inspire = () => ask(Protocol.C_2_S_ANCIENT_CITY_INSPIRE, {});
  // Two values rising by 5 up to 30 take twelve successes at 1 gold each, so the last two of
  // fourteen tries are free.
  const prices = Array.from({ length: 14 }, () => costOf(inspire));
  expect(prices.reduce((sum, price) => sum + price)).toBe(12);
  expect(player.exploration!.inspired).toEqual([30, 30]);
  expect(inspire().get(Protocol.S_2_C_ANCIENT_CITY_INSPIRE)).toMatchObject({ res: 0, value: 30 });
});

test('a link that was lost repeats what is not decided; a new beginning brings the player home', () => {
  const { player, logIn, enter, move, lose, has, day } = begin('nothing');
  enter();
  move();
  lose();
  logIn();
  // The first move after the login only shows the scene again; the second meets the troop, with
  // the defeat still standing.
  expect([...move().keys()]).toEqual([Protocol.S_2_C_ANCIENT_CITY_ENTER_SCENE]);
  expect([...move().keys()].slice(-2)).toEqual([
    Protocol.S_2_C_ANCIENT_CITY_MEET_NPC,
    Protocol.S_2_C_ANCIENT_CITY_BATTLE_RES,
  ]);
  player.exploration!.find([{ costType: Kind.COIN, value: 7 }]);
  const silver = has(Kind.COIN);
  // The first request ends the exploration and pays the 7 silver; the second changes nothing.
  expect([day().used_times, day().used_times, has(Kind.COIN)]).toEqual([1, 1, silver + 7]);
  expect([...move().keys()]).toEqual([Protocol.S_2_C_ANCIENT_CITY_QUEST_TIMES]);
});

test('a day has so many explorations, and men go alone only where the troops know them', () => {
  const { player, ask, enter, costOf, day } = begin('nothing');
  const sweep = (id: number) => () => ask(Protocol.C_2_S_ANCIENT_CITY_SWEEP, { id, bAuto: 0 });
  const take = () => ask(Protocol.C_2_S_ANCIENT_CITY_GET_REWARD, { is_double: 0 });
  const buy = () => ask(Protocol.C_2_S_ANCIENT_CITY_BUY_TIMES, {});
  player.info.vip_level = 0;
  expect([costOf(sweep(3)), costOf(sweep(5))]).toEqual([0, 0]);
  for (let time = 0; time < 3; time++) {
    expect([costOf(sweep(1)), typeOf(take())]).toEqual([5, FINAL]);
  }
  expect([costOf(sweep(1)), enter().has(Protocol.S_2_C_ANCIENT_CITY_QUEST_TIMES)]).toEqual([
    0,
    true,
  ]);
  // Five purchases succeed and the sixth is refused. They leave the used times at 3 but allow
  // another sweep.
  const prices = Array.from({ length: 6 }, () => costOf(buy));
  expect([prices, day().used_times, costOf(sweep(1))]).toEqual([[10, 10, 10, 10, 10, 0], 3, 5]);
});
