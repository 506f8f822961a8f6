/*
 * Tests the gift windows and their menu buttons against a test server, from the offers to what is
 * seen and tapped. The stage is opened once and shared, so a test that depends on certain gifts
 * first sets their terms with offer and then announces the running ones with tellOffers. Two
 * clocks are driven apart: vi.setSystemTime decides when an offer ends, while clock.run moves
 * animations and the refreshing of texts.
 */
import { beginActivity } from '@test/beginActivity';
import { tap } from '@test/scene';
import { openTestStage, openView } from '@test/testStage';
import { beforeEach, describe, expect, it, test, vi } from 'vitest';
import { PAY_ACTIVITY_TYPE } from '@/core/enum/ActivityEnum';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, instantiate, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import menu from '../../../assets/prefabs/modules/push_gift/push_gift_menu';
import { PushGiftUI } from './PushGiftUI';

const START = Date.UTC(2027, 0, 1) / 1000;
const HOUR = 3600;
const { PUSH_GIFT } = ACTIVITY_TYPE;

const { role, server } = await openTestStage();

// The date goes back to START before each test, since some tests move it hours ahead.
beforeEach(() => vi.setSystemTime(START * 1000));

const terms = { price: 30, discount: 400, buyCount: 2, rewards: [[Kind.GOLD, 0, 300]] };

/** Offers some gifts of each kind, each for an hour longer than the one before. */
function offer(levels: number, rulers = 0): void {
  // Level gifts get the ids 1, 2 and so on, and their time is in hours: gift 2 runs for two hours
  // from its start.
  const level = Array.from({ length: levels }, (_, index) => ({
    ...terms,
    ...{ limitlevel: 10 + index, giftName: 1, giftId: index + 1, time: index + 1 },
  }));
  // Ruler gifts count from id 100, which keeps them apart from the level gifts in tellOffers.
  const ruler = Array.from({ length: rulers }, (_, index) => ({
    ...terms,
    ...{ rulerlevel: index + 1, giftId: 100 + index, time: index + 1 },
  }));
  beginActivity(server, PUSH_GIFT, { level, ruler });
}
const tellOffers = (...pushGift: [id: number, startTime: number, count: number][]) =>
  server.answer(Protocol.S_2_C_ACTIVITY_PUSH_GIFT_INFO, {
    pushGift: pushGift.map(([id, startTime, count]) => ({ id, startTime, count })),
  });

const textAt = (node: Node, path: string) => node.find(path)?.getComponent(Label)?.text;
const pagesOf = (window: Node) => window.find('pageview/view/content')!.children;
/**
 * A page without a mainNode counts as not seen.
 */
const seenIn = (window: Node) =>
  pagesOf(window).map((page) => page.find('mainNode')?.active ?? false);
const arrowsOf = (window: Node) =>
  ['leftBtn', 'rightBtn'].map((name) => window.find(name)?.active ?? false);

describe('the window', () => {
  it('turns only to pages that are there, and shows one at a time', async () => {
    offer(5);
    tellOffers([1, START, 0], [2, START, 0], [3, START, 0], [4, START, 0], [5, START, 0]);
    const { node } = await openView(ViewModule.PUSH_GIFT_VIEW);
    const right = node.find('rightBtn')!;
    expect([pagesOf(node).length, ...arrowsOf(node)]).toEqual([2, false, true]);
    tap(right);
    clock.run(0.6);
    tap(right);
    clock.run(0.6);
    // Two pages exist so far, so the second tap stays on page 2, yet the right arrow remains
    // because five gifts are offered.
    expect([seenIn(node), arrowsOf(node)]).toEqual([
      [false, true],
      [true, true],
    ]);
    // Two more seconds are enough for the other three pages to be built.
    clock.run(2);
    expect(pagesOf(node)).toHaveLength(5);
    for (const turned of [2, 3, 4]) {
      tap(right);
      clock.run(0.6);
      expect(seenIn(node).indexOf(true)).toBe(turned);
    }
    expect(arrowsOf(node)).toEqual([true, false]);
  });

  it('sells a gift until the second in which its offer ends, and says why it no longer does', async () => {
    offer(2);
    // Gift 1 lasts one hour, so it ends 26 hours and 309 seconds after START, which reads
    // 26:05:09. Gift 2 ends after exactly two hours.
    tellOffers([1, START + 25 * HOUR + 309, 0], [2, START, 0]);
    const { node } = await openView(ViewModule.PUSH_GIFT_VIEW);
    // The names follow the gift ids and not the places: gift 2, which ends sooner, stands on the
    // first page.
    const [second, first] = pagesOf(node);
    const time = () => textAt(first, 'mainNode/timeLb');
    const button = () => textAt(first, 'mainNode/btnBuy/label');
    clock.run(1);
    expect([time(), button(), textAt(first, 'mainNode/discountLb')]).toEqual([
      '剩余 26:05:09',
      '￥30',
      '400%',
    ]);
    expect(textAt(second, 'mainNode/timeLb')).toBe('剩余 02:00:00');

    const pay = vi.spyOn(role.pay, 'goToPay').mockReturnValue();
    // With 0.4 s left the purchase must still go through; one second past the end the same tap
    // must not pay again.
    vi.setSystemTime((START + 2 * HOUR - 0.4) * 1000);
    tap(second.find('mainNode/btnBuy')!);
    const gift = expect.objectContaining({ giftId: 2, price: 30 });
    expect(pay.mock.calls).toEqual([[PAY_ACTIVITY_TYPE.PUSH_GIFT, gift]]);
    vi.setSystemTime((START + 2 * HOUR + 1) * 1000);
    tap(second.find('mainNode/btnBuy')!);
    clock.run(1);
    expect(pay).toHaveBeenCalledOnce();
    expect(textAt(second, 'mainNode/btnBuy/label')).toBe('礼包已过期');
    expect(second.find('mainNode/btnBuy')?.getComponent(Button)?.interactable).toBe(false);

    // Sold out counts for more than expired; and what is offered anew can be bought again.
    tellOffers([1, START, 2], [2, START + 2 * HOUR, 1]);
    // Gift 1 is bought twice out of two and its hour is over as well, so this shows which of the
    // two texts wins. Gift 2 has a new start and one purchase left.
    expect(button()).toBe('已售罄');
    expect(textAt(second, 'mainNode/btnBuy/label')).toBe('￥30');
    expect(second.find('mainNode/btnBuy')?.getComponent(Button)?.interactable).toBe(true);
    // Gift 2 is now gone from the terms and from the offers, but its open page stays and has to
    // say so.
    offer(1);
    tellOffers([1, START, 2]);
    expect(textAt(second, 'mainNode/btnBuy/label')).toBe('礼包已过期');
  });

  it('opens empty when there is nothing left, and a tap beside it closes it', async () => {
    offer(1, 1);
    // Gift 1 is sold out, and ruler gift 100 has terms but is not announced, so neither gets a
    // page.
    tellOffers([1, START, 2]);
    const { node } = await openView(ViewModule.SUPREMACY_PUSH_GIFT_VIEW);
    expect([pagesOf(node).length, ...arrowsOf(node)]).toEqual([0, false, false]);
    tap({ x: 20, y: 20 });
    expect(UIManager.instance.getView(ViewModule.SUPREMACY_PUSH_GIFT_VIEW)).toBeFalsy();
  });

  it('flies back into its button, unless that is tapped again meanwhile', async () => {
    const { node } = await openView(ViewModule.PUSH_GIFT_VIEW);
    const button = { x: 40, y: 400 };
    // An own property on the instance hides the inherited _menuPlace, so the test needs no menu
    // view to give the window a target.
    Object.defineProperty(node.getComponent(PushGiftUI), '_menuPlace', { value: button });
    const leave = () => {
      clock.run(1);
      tap({ x: 20, y: 20 });
      clock.run(0.4);
    };
    leave();
    expect(node.scaleX).toBeCloseTo(0.05);
    // Opening again while the window is flying away must bring back the same node, at full size
    // and in the middle, rather than let it be destroyed.
    await openView(ViewModule.PUSH_GIFT_VIEW);
    clock.run(1);
    expect([node.isValid, node.scaleX, node.x]).toEqual([true, 1, 0]);
    leave();
    clock.run(0.4);
    expect(node.isValid).toBe(false);
  });
});

test('the menu counts down to the next end, hides without gifts, and comes back with new ones', async () => {
  offer(2, 1);
  // Gift 1 began 50 seconds short of an hour ago, so 50 seconds are left. After that gift 2
  // counts, with 7200 - 50 = 7150 seconds, or 1:59:10.
  tellOffers([1, START + 50 - HOUR, 0], [2, START, 0]);
  const { node: city } = await openView(ViewModule.EIGHT_MATRIX_DESC_VIEW);
  const buttons = instantiate(menu);
  city.addChild(buttons);
  const [level, ruler] = buttons.children;
  const left = () => textAt(level, 'time');
  expect([left(), ruler.active]).toEqual(['0时0分50秒', false]);
  vi.setSystemTime((START + 50) * 1000);
  clock.run(1);
  expect(left()).toBe('1时59分10秒');
  vi.setSystemTime((START + 2 * HOUR) * 1000);
  clock.run(1);
  expect(level.active).toBe(false);
  tellOffers([1, START + 2 * HOUR, 0], [100, START + 2 * HOUR, 0]);
  expect([level.active, ruler.active]).toEqual([true, true]);
  tap(ruler);
  // The view opens asynchronously after the tap, so the test polls for it.
  await vi.waitFor(() =>
    expect(UIManager.instance.getView(ViewModule.SUPREMACY_PUSH_GIFT_VIEW)).toBeTruthy(),
  );
});
