/*
 * Drives the checks before an attack through their single entry, with a mocked callback standing
 * for the attack itself. Tests set the role's orders, gold, soldiers and rest, start the checks,
 * confirm the question that comes up and look at the requests sent, the toasts shown and the calls
 * of the callback. The role and the server are shared by the tests, so their state is put back
 * before each one.
 */
import { openTestStage, question, settle } from '@test/testStage';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { CDManager } from '@/cache/role/CDManager';
import { AttackLogicEnum, CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { clock } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { buyOrders } from '@/utils/CCUtil';
import { AttackLogic } from './AttackLogic';

const { NORMAL, HARD, ELITE } = CampaignTypeEnum;
const { BUY_ARMY_TOKEN } = ConsumeTipEnum;
const BUY = [Protocol.C_2_S_BUY_MILITARY_ORDERS, {}];
const KILL = [Protocol.C_2_S_DELETE_CD_TIME, { cd_type: CDTimeEnum.MILITARY, index: 0 }];

const { role, server, toasts } = await openTestStage();
let seconds: number;
const attack = vi.fn();

beforeAll(() => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(100);
  vi.spyOn(role, 'isCanBuyOrder').mockReturnValue(true);
  // Reads the variable at call time, so a test can set its rest after the spy has been made.
  vi.spyOn(CDManager.instance, 'getCDTime').mockImplementation(() => seconds);
});

beforeEach(() => {
  seconds = 0;
  Object.assign(role, { militaryOrder: 1, gold: 1000 });
  // Four purchases so far: where a test then expects 5, exactly one successful answer has been
  // counted.
  Object.assign(role.charInfo!, { soldier_num: 1, buy_military_times: 4 });
  // False means that the question about orders is asked. Tests that switch it off rely on this
  // reset for those after them.
  role.tipSetting.setResult(BUY_ARMY_TOKEN, false);
  server.requests.length = 0;
  toasts.length = 0;
  attack.mockReset();
});
afterEach(() => {
  clock.run(6);
});

const start = (type = NORMAL, from = AttackLogicEnum.CD) =>
  AttackLogic.instance.attacklogic(from, type, attack);
async function asked() {
  await settle();
  return question();
}

test.each([
  { what: 'an order for a common chapter', type: NORMAL, state: {}, isFree: true },
  { what: 'two orders for a hard one', type: HARD, state: { militaryOrder: 2 }, isFree: false },
  { what: 'no order for an elite one', type: ELITE, state: { militaryOrder: 0 }, isFree: true },
])('$what: $isFree', async ({ type, state, isFree }) => {
  Object.assign(role, state);
  expect(start(type)).toBe(isFree);
  expect(attack).toHaveBeenCalledTimes(isFree ? 1 : 0);
  expect((await asked()) === null).toBe(isFree);
});

test('buying orders goes on to the attack only for whom the question is switched off', async () => {
  role.militaryOrder = 0;
  start();
  (await asked())!.onConfirm();
  expect(server.requests).toEqual([BUY]);
  server.answer(Protocol.S_2_C_BUY_MILITYORDER_RES, { result: 0 });
  expect([role.charInfo!.buy_military_times, attack.mock.calls.length]).toEqual([5, 0]);

  // From here a purchase needs no confirmation. The checks still return false, because the attack
  // has to wait for the server's answer; result 0 starts it, result 1 only brings a toast.
  role.tipSetting.setResult(BUY_ARMY_TOKEN, true);
  expect(start()).toBe(false);
  server.answer(Protocol.S_2_C_BUY_MILITYORDER_RES, { result: 0 });
  expect(attack).toHaveBeenCalledOnce();
  start();
  server.answer(Protocol.S_2_C_BUY_MILITYORDER_RES, { result: 1 });
  expect(attack).toHaveBeenCalledOnce();
  expect(toasts).toEqual(['黄金不足，未能办成']);
});

test('orders that have become dearer since the question are bought only after another one', async () => {
  role.militaryOrder = 0;
  role.charInfo!.buy_military_times = 3;
  start();
  const former = (await asked())!;
  // This answer raises the purchases from 3 to 4 while the first question is still open.
  // Confirming that one therefore sends nothing and leads to a second question.
  server.answer(Protocol.S_2_C_BUY_MILITYORDER_RES, { result: 0 });
  former.onConfirm();
  expect(server.requests).toEqual([]);
  (await asked())!.onConfirm();
  expect(server.requests).toEqual([BUY]);
});

test('orders that the player buys for something else start no attack', () => {
  role.militaryOrder = 0;
  role.tipSetting.setResult(BUY_ARMY_TOKEN, true);
  start();
  buyOrders();
  server.answer(Protocol.S_2_C_BUY_MILITYORDER_RES, { result: 0 });
  expect([role.charInfo!.buy_military_times, attack.mock.calls.length]).toEqual([5, 0]);
});

// The server never answers the request that ends the rest, yet the question about orders follows.
test('ending a rest for gold leads to the next check', async () => {
  seconds = 120;
  role.militaryOrder = 0;
  start();
  (await asked())!.onConfirm();
  expect(server.requests).toEqual([KILL]);
  expect(attack).not.toHaveBeenCalled();
  (await asked())!.onConfirm();
  expect(server.requests).toEqual([KILL, BUY]);
});

test('who has too little gold does not attack', async () => {
  Object.assign(role, { militaryOrder: 0, gold: 99 });
  start();
  (await asked())!.onConfirm();
  expect([server.requests, toasts]).toEqual([[], ['黄金不足']]);
});

// Half the price of one second must not be rounded down to 0, since a player with 0 gold would
// then pass the comparison 0 >= 0.
test('no discount makes the end of a countdown free', async () => {
  const discount = vi.spyOn(role, 'getDiscountById').mockReturnValue(0.5);
  seconds = 1;
  role.gold = 0;
  start();
  (await asked())!.onConfirm();
  expect([server.requests, toasts]).toEqual([[], ['黄金不足']]);
  discount.mockRestore();
});

test('an army without soldiers may go all the same', async () => {
  role.charInfo!.soldier_num = 0;
  start();
  (await asked())!.onConfirm();
  expect(attack).toHaveBeenCalledOnce();
  // Starting at the formation skips the check of the soldiers, so 0 of them raise no question
  // here.
  expect(start(NORMAL, AttackLogicEnum.FORMATION)).toBe(true);
});
