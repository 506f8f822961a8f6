/*
 * Plays both exchange shops on a test stage, with the server's part spoken by the tests. A test
 * opens a page, tells points or merit, chooses goods and taps, then compares the requests sent,
 * the toasts and the texts on the page. Time passes when the tests run the clock, which makes
 * delays such as that of a refusal repeatable. The stage is shared by all tests, so the player's
 * values and the toasts are set afresh before each one.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { CommonHeadItem } from '@/core/common/CommonHeadItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, Label, type Node, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { ArenaShopCategoryView as Category } from './ArenaShopCategoryView';
import { ArenaShopGoodsItemView } from './ArenaShopGoodsItemView';

const { role, server, toasts } = await openTestStage();
let page: Node;

beforeEach(() => {
  // The level is a getter and has to be mocked, while the other two values can be assigned. Level
  // 50 leaves some arena goods locked, VIP 12 allows five exchanges.
  vi.spyOn(role, 'level', 'get').mockReturnValue(50);
  role.vipLevel = 12;
  role.merit = 1000;
  toasts.length = 0;
});

async function openShop(type: MOUDLE_TYPE): Promise<void> {
  const window = await openView(ViewModule.COMMON_VIEW, type);
  await settle();
  page = window.node.find(`container/${type}`)!;
  // By the end of this time the page has selected its first goods by itself.
  clock.run(0.7, 0.1);
  // Drops the queries sent while opening, so that the tests count what comes afterwards.
  server.requests.length = 0;
}
const cells = () => page.getComponentsInChildren(ArenaShopGoodsItemView);
const categories = () => page.getComponentsInChildren(Category);
const button = () => page.find('goods/exchange')!;
const isOpen = () => button().getComponent(Button)!.interactable;
const textAt = (path: string) => page.find(path)!.getComponent(Label)!.text;
const count = () => page.find('exchange_times')!.getComponent(RichText)!.text;
const requested = () => server.sent(Protocol.C_2_S_ATHLETICS_EXCHANGE_ITEM);

const tellPoints = (integral: number, exchange_times = 0) =>
  server.answer(Protocol.S_2_C_ATHLETICS_GET_INTEGRAL, { integral, exchange_times });
/**
 * Takes the first cell that matches and calls its click handler directly; without a match the test
 * fails here.
 */
const choose = (matches: (cell: ArenaShopGoodsItemView) => boolean): ArenaShopGoodsItemView => {
  const cell = cells().find(matches)!;
  cell.onGoodsItemClick();
  return cell;
};
const confirm = () => tap(question()!.node.find('spBg/bottomBar/layout/confirm')!);

test('arena points buy what the level allows, as often as the day allows', async () => {
  await openShop(MOUDLE_TYPE.MOUDLE_EXCHANGE_INTEGRAL);
  expect(cells()[0].isSelected).toBe(true);
  // The first goods are selected, but no points have been told yet, so the balance is still 0.
  expect(isOpen()).toBe(false);

  const goods = choose(({ resourceCost }) => resourceCost === 120);
  // One point short of the price, then exactly the price: the limit itself must be enough.
  tellPoints(119);
  expect(isOpen()).toBe(false);
  tellPoints(120, 4);
  expect(isOpen()).toBe(true);
  tap(button());
  expect(requested()).toEqual([{ item_id: goods.resourceId, shop_type: 1 }]);
  // The answer leaves 120 points, enough for the same goods again, so the next tap can fail only
  // because of the count. The four exchanges told before have become five.
  server.answer(Protocol.S_2_C_ATHLETICS_EXCHANGE_ITEM, { integral: 120 });
  expect(count()).toContain('5/5');
  expect(server.sent(Protocol.C_2_S_ATHLETICS_GET_EXCHANGED_GENERAL)).toHaveLength(1);

  clock.run(0.4);
  tap(button());
  // Still the one request from before: the second tap ended in a toast.
  expect(requested()).toHaveLength(1);
  expect(toasts).toEqual(['兑换成功', '今日兑换次数已用尽']);
  server.answer(Protocol.S_2_C_UPDATE_GAMETIME, { year: 190, season: 1 });
  clock.tick();
  // openShop emptied the list of requests, so this one query was sent after the page had opened.
  expect(server.sent(Protocol.C_2_S_ATHLETICS_GET_INTEGRAL)).toHaveLength(1);

  const [, ...later] = categories();
  const [first] = later[0].node.getComponentsInChildren(ArenaShopGoodsItemView);
  // More points than needed, so that the level alone can keep the button off.
  tellPoints(99_999);
  choose((cell) => cell === first);
  expect(first.openLevel).toBeGreaterThan(50);
  expect(isOpen()).toBe(false);
});

test('whoever chooses at once keeps his choice', async () => {
  const { node } = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_EXCHANGE_INTEGRAL);
  await settle();
  page = node.find(`container/${MOUDLE_TYPE.MOUDLE_EXCHANGE_INTEGRAL}`)!;
  clock.run(0.2, 0.1);
  // Chosen after 0.2 seconds, before the page makes its own selection; the 0.7 seconds that follow
  // give it the time to do so.
  const chosen = choose((cell) => cell !== cells()[0]);
  clock.run(0.7, 0.1);
  expect(cells().filter(({ isSelected }) => isSelected)).toEqual([chosen]);
});

test('whoever is refused hears so, and sees how things are', async () => {
  await openShop(MOUDLE_TYPE.MOUDLE_EXCHANGE_INTEGRAL);
  tellPoints(500);
  tap(button());
  tellPoints(20, 3);
  // The points came without an exchange answer, but that is not taken for a refusal at once: the
  // old balance stays and the button is off while the request waits.
  expect([textAt('balance/value'), isOpen()]).toEqual(['500', false]);
  clock.run(1.2, 0.1);
  expect(toasts).toEqual(['兑换失败，请稍后再试']);
  expect(textAt('balance/value')).toBe('20');
  expect(count()).toContain('3/5');
});

test('points that are told before the answer are no refusal', async () => {
  await openShop(MOUDLE_TYPE.MOUDLE_EXCHANGE_INTEGRAL);
  tellPoints(500);
  tap(button());
  tellPoints(380, 1);
  server.answer(Protocol.S_2_C_ATHLETICS_EXCHANGE_ITEM, { integral: 380 });
  // Longer than the 1.2 seconds in which the test above sees its refusal, so a belated warning
  // would show up in the toasts.
  clock.run(2, 0.1);
  expect(toasts).toEqual(['兑换成功']);
});

test('the head bar follows the merit', async () => {
  await openShop(MOUDLE_TYPE.MODULE_EXCHANGE_CREDIT);
  const head = UIManager.instance.getView(ViewModule.COMMON_VIEW)!.node.find('common_head_ui')!;
  const shown = () => head.getComponentInChildren(CommonHeadItem)!.node.find('res_value')!;
  // The test does not touch role.merit here, so the 77 can reach the head bar only through this
  // message.
  server.answer(Protocol.S_2_C_CITY_DEFENSE_BATTLE_SHOW_CREDIT, { credit: 77 });
  clock.run(1, 0.1);
  expect(shown().getComponent(Label)!.text).toBe('77');
});

test('a general comes after a question, and only once', async () => {
  role.vipLevel = 13;
  await openShop(MOUDLE_TYPE.MOUDLE_EXCHANGE_INTEGRAL);
  tellPoints(99_999);
  expect(count()).toContain('0/8');
  const { general, resourceId } = choose(({ resourceType }) => resourceType === Kind.GENERAL);
  tap(button());
  // The question is open, and nothing may be sent before it is confirmed.
  expect(requested()).toEqual([]);
  await settle();
  confirm();
  expect(requested()).toEqual([{ item_id: resourceId, shop_type: 1 }]);
  // The list holds the general's ident, not the resourceId of the request. With 99,999 points
  // left, the button goes off because he is taken.
  server.answer(Protocol.S_2_C_ATHLETICS_GET_EXCHANGED_GENERAL, { ids: [general!.ident] });
  expect(isOpen()).toBe(false);
});

test('merit buys as much as the player chooses, and never more than he has', async () => {
  await openShop(MOUDLE_TYPE.MODULE_EXCHANGE_CREDIT);
  expect(categories().map(({ armyResourceType }) => armyResourceType)).toEqual([1, 2, 3, 4]);
  expect(categories()[3].node.find('title/text')!.getComponent(Label)!.text).toContain('160');

  choose(({ resourceType }) => resourceType === Kind.FOOD);
  // All of the 1000 merit at 600 for a point.
  expect(textAt('condition/value')).toBe('600,000');
  tap(button());
  const box = page.find('exchange_box_ui')!;
  tap(box.find('bg/stepper/max')!);
  expect(box.find('bg/tips')!.getComponent(RichText)!.text).toContain('× 600,000');
  // The merit drops after the maximum was chosen; the box still holds 1000, and the check after
  // confirming must catch it.
  role.merit = 990;
  tap(box.find('bg/confirm')!);
  expect(toasts).toEqual(['功勋不足']);

  // Opened again, the box has forgotten the 1000: one step up from its start gives 20 merit.
  tap(button());
  tap(box.find('bg/stepper/add')!);
  tap(box.find('bg/confirm')!);
  expect(server.sent(Protocol.C_2_S_CITY_DEFENSE_BATTLE_EXCHANGE_RESOURCE)).toEqual([
    { resource_type: Kind.FOOD, ident: 0, credit_num: 20 },
  ]);

  const bought = { res: 0, resource_type: Kind.FOOD };
  server.answer(Protocol.S_2_C_CITY_DEFENSE_BATTLE_EXCHANGE_RESOURCE_RES, bought);
  expect(toasts.at(-1)).toBe('兑换成功，获得粮草');
  // The role is changed before the event, because the page reads the role to work out the amount:
  // 500 × 600 = 300,000.
  role.merit = 500;
  EventCenter.instance.emit(EventEnum.ON_CITY_DEFENSE_CREDIT_UPDATE, 500);
  expect(textAt('condition/value')).toBe('300,000');
  role.merit = 990;

  clock.run(0.4);
  choose(({ armyResourceType }) => armyResourceType === Category.ETCHED_TYPE);
  tap(button());
  tap(box.find('bg/confirm')!);
  // Confirmed without a step, the box spends its starting amount of 200; the quality 1 comes from
  // the id of the goods.
  expect(server.sent(Protocol.C_2_S_CITY_DEFENSE_BATTLE_EXCHANGE_ETCHED)).toEqual([
    { etched_type: Kind.ATTACK, quality: 1, credit_num: 200 },
  ]);

  // Dearer than the 990 merit left, so the warning comes at the tap, without the box.
  choose(({ resourceCost }) => resourceCost > 990);
  tap(button());
  expect(toasts.at(-1)).toBe('功勋不足');
});
