/*
 * Pairs each button with a function that brings up the view holding it and with the name of a
 * client message, and hands the table to testButtons. The openers build on one another: open
 * starts the activities, opens the view and answers its load message, and the others tap their way
 * on from there. Each returns the node under which the button lies. Server answers must come
 * before the taps that need their content, with settle in between.
 */
import { beginActivity } from '@test/beginActivity';
import { findDeep, opened, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView, settle } from '@test/testStage';
import { vi } from 'vitest';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ActivityRotaryDrawThirdLoad } from '@/network/protocol/ProtocolActivity';

const { SEVENSTAR_BOX: BOX, SEVENSTAR_SPIN: DIAL, SEVENSTAR_EXCHANGE: SHOP } = ACTIVITY_TYPE;
const OFFER = {
  cost_golden: 10,
  costlimit: 10,
  expend_num: [[10, 100]],
  rewards: [
    [
      [1, 0, 5],
      [1, 0, 6],
    ],
  ],
};

async function open(activityType = BOX): Promise<Node> {
  // Level and gold are set before the view opens, so that it finds them in place from the start.
  vi.spyOn(role, 'level', 'get').mockReturnValue(50);
  role.gold = 500;
  beginActivity(server, activityType, OFFER);
  beginActivity(server, SHOP, { 1: [0, 10, 1, 0, 5] });
  const { node } = await openView(ViewModule.COLORFUL_ACTIVITY_VIEW, activityType);
  // The new instance supplies every field that the literal below does not override.
  server.answer(Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD, {
    ...new Protocol_S2C_ActivityRotaryDrawThirdLoad(),
    ...{ activityType, times: 9, exp: 100, openIndex: 1, cfgList: [0] },
  });
  await settle();
  return node.find('container/rightView')!;
}

async function openChange(): Promise<Node> {
  tap(findDeep(await open(), 'item1')!);
  const change = await opened(ViewModule.SEVENSTAR_CHANGE_VIEW);
  tap(findDeep(change, 'SevenStarRewardPanelItem')!);
  return change;
}

async function openKeys(): Promise<Node> {
  tap(findDeep(await open(), 'buyBtn')!);
  const keys = await opened(ViewModule.SEVENSTAR_GET_KEY_PANEL);
  tap(findDeep(keys, 'btnMax')!);
  clock.run(1, 0.1);
  return keys;
}

async function openShop(): Promise<Node> {
  tap(findDeep(await open(DIAL), 'shopBtn')!);
  const shop = await opened(ViewModule.SEVENSTAR_SHOP_VIEW);
  const items = [{ id: 1, value: 0, isBuy: 0 }];
  // The item tapped below is looked for only after this answer has settled.
  server.answer(Protocol.S_2_C_SEVENSTAR_SHOP_INFO, { buyTimes: 0, integral: 50, items });
  await settle();
  tap(findDeep(shop, 'SevenStarShopItem')!);
  return shop;
}

/**
 * Returns the chest itself, as the name "btn" says little outside it.
 */
const openChests = async () => findDeep(await open(), 'SevenStarBoxChestItem')!;

testButtons([
  ['boxBtn', open, 'C_2_S_ACTIVITY_ROTARY_DRAW_THIRD'],
  ['boxBtn', () => open(DIAL), 'C_2_S_ACTIVITY_ROTARY_DRAW_THIRD'],
  ['btnSure', openKeys, 'C_2_S_ACTIVITY_ROTARY_DRAW_TIMES'],
  ['btnSure', openChange, 'C_2_S_ACTIVITY_ROTARY_DRAW_THIRD_CFG'],
  ['btn', openChests, 'C_2_S_ACTIVITY_ROTARY_DRAW_OPEN_CHEST'],
  ['btnSure', openShop, 'C_2_S_SEVENSTAR_SHOP_BUY'],
  ['btnRefresh', openShop, 'C_2_S_SEVENSTAR_SHOP_REFRESH'],
]);
