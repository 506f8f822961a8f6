/*
 * Plays both point shops through their messages, with rows from the real tables, and checks the
 * player's goods afterwards. The tests build on running balances: each purchase starts from what
 * the previous ones left, so the order of the steps matters.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { EXCHANGE_TIMES } from '@/rules/arenaShop';
import { ArenaShopJson } from '@/static_data/ArenaShopJson';
import generals from '../general/generals.feature';
import { table } from '../table';
import arenaShop from './arenaShop.feature';
import arenaShopMerit from './arenaShopMerit.feature';

const rows = Object.values(table(ArenaShopJson).json);
const food = rows.find(({ costType }) => costType === Kind.BUN)!;
const general = rows.find(({ costType }) => costType === Kind.GENERAL)!;
/**
 * Opens only above level 100, so the lord must be refused even with plenty of points.
 */
const late = rows.find(({ openLevel }) => openLevel > 100)!;

test('arena points buy so many goods a day, nobody twice, and nothing before its level', () => {
  const { player, ask } = play([generals, arenaShop]);
  const { goods } = player;
  // True if the purchase was confirmed; a refusal is answered with the points instead.
  const buy = ({ ident }: { ident: number }) =>
    ask(Protocol.C_2_S_ATHLETICS_EXCHANGE_ITEM, { item_id: ident, shop_type: 1 }).has(
      Protocol.S_2_C_ATHLETICS_EXCHANGE_ITEM,
    );
  expect(buy(food)).toBe(false);
  goods.add(Kind.ARENA_INTEGRAL, food.price);
  expect(buy(food)).toBe(true);
  expect([goods.get(Kind.ARENA_INTEGRAL), goods.get(Kind.BUN)]).toEqual([0, food.num]);

  goods.add(Kind.ARENA_INTEGRAL, 1_000_000);
  expect(buy(late)).toBe(false);
  // Raises the lord to a level at which the general is on offer.
  player.buildings.set(BuildEnum.MAIN_CITY, 100);
  // The second attempt fails because the general is known by then, not for lack of points.
  expect([buy(general), buy(general)]).toEqual([true, false]);
  expect(player.recruits.has(general.value)).toBe(true);
  expect(ask(Protocol.C_2_S_ATHLETICS_GET_EXCHANGED_GENERAL, {})).toEqual(
    new Map([[Protocol.S_2_C_ATHLETICS_GET_EXCHANGED_GENERAL, { ids: [general.value] }]]),
  );

  const bought = Array.from({ length: EXCHANGE_TIMES }, () => buy(food));
  // The first food and the general have used two exchanges, while refused requests used none. With
  // a limit of ten, eight of these ten attempts would succeed.
  expect(bought.filter(Boolean)).toHaveLength(EXCHANGE_TIMES - 2);
  const points = ask(Protocol.C_2_S_ATHLETICS_GET_INTEGRAL, {});
  expect(points.get(Protocol.S_2_C_ATHLETICS_GET_INTEGRAL)).toMatchObject({
    exchange_times: EXCHANGE_TIMES,
  });
});

test('merit buys whole pieces, and no more is taken than they cost', () => {
  const { player, ask } = play([arenaShopMerit]);
  const { goods } = player;
  const buy = (credit_num: number, resource_type: Kind, ident = 0) =>
    ask(Protocol.C_2_S_CITY_DEFENSE_BATTLE_EXCHANGE_RESOURCE, {
      credit_num,
      resource_type,
      ident,
    }).get(Protocol.S_2_C_CITY_DEFENSE_BATTLE_EXCHANGE_RESOURCE_RES);
  goods.add(Kind.EXPLOIT, 1000);
  const start = goods.get(Kind.FOOD);
  expect(buy(25, Kind.FOOD)).toMatchObject({ res: 0 });
  // Of the 25 merit offered, whole pieces take 20, and the other 5 stay with the player.
  expect([goods.get(Kind.EXPLOIT), goods.get(Kind.FOOD) - start]).toEqual([980, 12_000]);
  expect(buy(400, Kind.RARE, 7)).toMatchObject({ res: 0 });
  expect([goods.get(Kind.EXPLOIT), goods.get(Kind.RARE, 7)]).toEqual([580, 1]);
  // In turn: too little for one piece, more than the 580 merit left, and a rare item that 580 does
  // not buy.
  for (const refused of [buy(5, Kind.FOOD), buy(990, Kind.FOOD), buy(580, Kind.RARE, 1)]) {
    expect(refused).not.toMatchObject({ res: 0 });
  }
  const stamp = { credit_num: 500, etched_type: Kind.ATTACK, quality: 2 };
  ask(Protocol.C_2_S_CITY_DEFENSE_BATTLE_EXCHANGE_ETCHED, stamp);
  // 580 - 500 = 80, which also proves that the three refusals cost nothing.
  expect([goods.get(Kind.EXPLOIT), goods.get(Kind.ATTACK, 2)]).toEqual([80, 1]);
});
