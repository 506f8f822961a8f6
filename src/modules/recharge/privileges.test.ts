/*
 * Compares the texts of the VIP screen with the rules of the game, so that a number changed on one
 * side fails until the other side follows. The first test compares amounts at each level, the
 * second the level at which a privilege first appears.
 */
import { expect, test } from 'vitest';
import { VipFuncEnum } from '@/core/enum/VipFuncEnum';
import { explorationsOfDay } from '@/rules/ancientCity';
import { maxPurchases } from '@/rules/arena';
import { maxExchanges } from '@/rules/arenaShop';
import { queuesAtVip } from '@/rules/buildings';
import { mayReset } from '@/rules/campaignFights';
import { mostBoughtOf, ONE_KEY_REFRESH_VIP } from '@/rules/etchedHouse';
import { BOMB_VIP } from '@/rules/jars';
import { mayBuyOrders } from '@/rules/orders';
import { freeGoldRebuilds, GOLD_REBUILD_VIP } from '@/rules/rebuild';
import { FREE_PATROL_VIP } from '@/rules/resourcePoints';
import { VipConfig } from '@/static_data/VipConfig';
import { VipFunc } from '@/static_data/VipFunc';
import { table } from '../../../practice/game/table';

const levels = Object.values(table(VipConfig).json);
/**
 * Finds the limit of a yes-or-no rule by raising the used count until it refuses: one that allows
 * 0, 1 and 2 gives 3. The rule must refuse at some point, or the loop does not end.
 */
const countWhile = (isAllowed: (used: number) => boolean) => {
  let count = 0;
  while (isAllowed(count)) {
    count++;
  }
  return count;
};
/**
 * Level 0 is not looked up in the table; the rule then gets undefined as its limit.
 */
const ordersOf = (vip: number) =>
  vip ? table(VipFunc).getVipPowerCountByLevel(VipFuncEnum.BUY_MILITARY, vip) : undefined;

test.each<[string, (vip: number) => number]>([
  ['军令购买', (vip) => countWhile((used) => mayBuyOrders(used, ordersOf(vip)))],
  ['建造队列', queuesAtVip],
  ['战役重置', (vip) => countWhile((used) => mayReset(used, vip))],
  ['加派商队', mostBoughtOf],
  ['竞技次数', maxPurchases],
  ['古城探险', explorationsOfDay],
  ['免费洗炼', (vip) => freeGoldRebuilds(vip, 0)],
  ['竞技兑换', maxExchanges],
])('The VIP screen promises what the game gives: %s', (name, amountAt) => {
  const promised = levels.map(({ Item }) => {
    const text = Item.find(({ content }) => content.startsWith(`${name}：`))?.content;
    // Takes the first number in the text. A level that does not mention the privilege has to give
    // the same amount as level 0.
    return text ? Number(text.match(/\d+/)?.[0]) : amountAt(0);
  });
  expect(promised).toEqual(levels.map(({ level }) => amountAt(level)));
});

test('The VIP screen lists a privilege from the level on that opens it', () => {
  const opens = (name: string) =>
    levels.find(({ Item }) => Item.some(({ content }) => content.startsWith(`${name}：`)))?.level;
  expect(['黄金洗炼', '火药破罐', '免费巡视', '一键邀约'].map(opens)).toEqual([
    GOLD_REBUILD_VIP,
    BOMB_VIP,
    FREE_PATROL_VIP,
    ONE_KEY_REFRESH_VIP,
  ]);
});
