/*
 * Lists buttons of the event window for testButtons, with a row holding a button's name, a
 * function that brings up its page and the name of a request. The openers come from openEvent: it
 * begins the event on the test server, opens the window on it, lets the server answer and waits
 * before it hands over the page. openChoice goes one step further and returns the list of great
 * gifts inside that page.
 */
import { beginActivity } from '@test/beginActivity';
import { findDeep, server, testButtons } from '@test/buttons';
import { openView, settle } from '@test/testStage';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { SuccessionPayView } from '@/modules/colorful_activity/SuccessionPayView';
import { Protocol } from '@/network/protocol/Protocol';

/** Opens an event with an available action. */
const openEvent =
  (activityType: ACTIVITY_TYPE, info: object, tell = () => {}) =>
  async () => {
    // The event has to run before the window opens on it. tell comes after the opening, and the
    // wait behind it lets the page take in the answer before it is looked up.
    beginActivity(server, activityType, info);
    const { node } = await openView(ViewModule.COLORFUL_ACTIVITY_VIEW, activityType);
    tell();
    await settle();
    return node.find('container/rightView')!;
  };

const succession = { s_reward_1: '1x0x1', s_reward_2: '1x0x2', s_reward_3: '1x0x3', money: 1 };

/** Gold was paid on a day, and one of the great gifts is chosen. */
const tellSuccession = () =>
  server.answer(Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_NEW_INFO, {
    ...{ pay_gold: 1, daily_recharge_info: 1, daily_super_recharge_info: 1 },
  });

/** The list of the great gifts. */
async function openChoice(): Promise<Node> {
  const info = { ...succession, rewards: {} };
  const page = await openEvent(ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW, info, tellSuccession)();
  // The list is opened through the view's own method instead of a tap, and super_body is then
  // searched for below the page.
  page.getComponentInChildren(SuccessionPayView)!._chooseSuperReward();
  return findDeep(page, 'super_body')!;
}

const tellRecharge = () =>
  server.answer(Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_INFO, {
    ...{ pay_gold: 1, daily_recharge_info: 1 },
  });

// The name 'btn' stands in three rows, told apart by what their openers return: the shop, the
// recharge page and the list of great gifts.
testButtons([
  [
    'killBtn',
    openEvent(ACTIVITY_TYPE.SUPPRESS, {
      reward: [
        [1, 5],
        [1, 6],
      ],
    }),
    'C_2_S_ACTIVITY_DRAW_REWARD',
  ],
  ['get', openEvent(ACTIVITY_TYPE.DAILYRECHARGE, {}, tellRecharge), 'C_2_S_GET_RECHARGE_REWARD'],
  [
    'buy',
    openEvent(ACTIVITY_TYPE.INVEST_MONEY, [{ price: 1, rewards: [] }]),
    'C_2_S_BUY_INVESTMENT',
  ],
  [
    'btn',
    openEvent(ACTIVITY_TYPE.REBATE_SHOP, [{ price: 1 }], () =>
      server.answer(Protocol.S_2_C_DISCOUNT_SHOP_GIFT_BUY_NUM, { gift: [] }),
    ),
    'C_2_S_DISCOUNT_SHOP_GIFT_BUY',
  ],
  [
    'btn',
    openEvent(
      ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW,
      { ...succession, rewards: { 0: ['1x0x5'] } },
      tellSuccession,
    ),
    'C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_NEW',
  ],
  [
    'get_super',
    openEvent(
      ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW,
      { ...succession, rewards: {} },
      tellSuccession,
    ),
    'C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_SUP',
  ],
  ['btn', openChoice, 'C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_CHOOSE'],
]);
