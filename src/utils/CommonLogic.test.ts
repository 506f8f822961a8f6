/*
 * Checks the shared rules for buying military orders and for sorting the bag, with a staged player
 * and server. A purchase takes three steps here: `buyOrder` puts up a question, `confirm` accepts
 * it, and `answer` delivers the server's result. The tests share one role, so its record of
 * purchases is set anew before each of them.
 */
import { openTestStage, question, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_CharLoadResult } from '@/network/protocol/ProtocolChar';
import { CommonLogic } from './CommonLogic';

const { role, server, toasts } = await openTestStage();

beforeEach(() => {
  role.charInfo = new Protocol_S2C_CharLoadResult();
  role.charInfo.buy_military_times = 1;
});

const answer = (result: number) => server.answer(Protocol.S_2_C_BUY_MILITYORDER_RES, { result });

async function confirm(): Promise<string> {
  await settle();
  const box = question()!;
  box.onConfirm();
  return box.contentStr;
}

test('what follows a purchase of orders waits until it has succeeded, and the purchase is counted', async () => {
  const followUp = vi.fn();
  CommonLogic.instance.buyOrder(followUp);
  expect(await confirm()).toBe('军令不足，是否购买军令？黄金费用：50');
  // Result 1 is a refusal: it must neither run the follow-up nor raise the count. Result 0 below
  // does both.
  answer(1);
  expect(toasts).toEqual(['黄金不足，未能办成']);
  expect([followUp.mock.calls.length, role.charInfo!.buy_military_times]).toEqual([0, 1]);

  CommonLogic.instance.buyOrder(followUp);
  await confirm();
  answer(0);
  expect([followUp.mock.calls.length, role.charInfo!.buy_military_times]).toEqual([1, 2]);
});

test('nobody buys more orders than he may', () => {
  expect(CommonLogic.instance.checkOrder()).toBe(true);
  role.charInfo!.buy_military_times = 3;
  expect(CommonLogic.instance.checkOrder()).toBe(false);
  expect(toasts).toHaveLength(1);
});

test('the bag is ordered by kind, then quality, level and age', () => {
  const item = (dbId: number, type: number, qualityType: number, level: number) => ({
    dbId,
    type,
    qualityType,
    level,
  });
  const items = [
    item(1, 2, 5, 9),
    item(2, 1, 3, 1),
    item(3, 1, 4, 1),
    item(4, 1, 4, 7),
    item(5, 1, 4, 7),
  ];
  const sorted = CommonLogic.instance.sortEquipment(items);
  // Item 1 comes last in spite of its quality, because kind is compared first. Items 4 and 5
  // differ only in their id, and the lower one leads.
  expect(sorted.map(({ dbId }) => dbId)).toEqual([4, 5, 3, 2, 1]);
});
