/*
 * Pairs four buttons with the scene in which each is found and with the name of its request, and
 * gives the list to `testButtons`. All scenes build on `openAltar`, which plays the server's
 * answers for a running event; the others go one step further from there.
 */
import { beginActivity } from '@test/beginActivity';
import { findDeep, opened, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView, settle } from '@test/testStage';
import { vi } from 'vitest';
import { ACTIVITY_TYPE, COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

const OFFER = {
  donate: [{ getDonate: 30, rewards: [[26, 0, 10]] }],
  nation: [{ donate: 100, rewards: [[2, 0, 5]] }],
  contributionExchange: [{ military: 50, exchangeCount: 10, rewards: [[6, 1221, 1]] }],
};
/**
 * The same number ties together the present period, the list of periods and the totals; otherwise
 * the page would see no open period.
 */
const index = 1;

/** Opens the altar with points to spend and a chest to open. */
async function openAltar(): Promise<Node> {
  vi.spyOn(role, 'level', 'get').mockReturnValue(150);
  role.countryId = COUNTRY_TYPE.SHU;
  beginActivity(server, ACTIVITY_TYPE.SACRIFICE, OFFER);
  const { node } = await openView(ViewModule.COLORFUL_ACTIVITY_VIEW, ACTIVITY_TYPE.SACRIFICE);
  const points = { sacrificeNum: 500, sacrificeAddNum: 500 };
  server.answer(Protocol.S_2_C_SACRIFICE_HEAVEN_INFO, {
    ...points,
    index,
    boxIndex: [],
    shops: [],
  });
  const period = { activityIndex: index, beginTime: 0, endTime: 2 ** 31 };
  server.answer(Protocol.S_2_C_SACRIFICE_HEAVEN_TIME_LIST, { times: [period] });
  // The total of Shu, the player's nation, just equals the threshold of the only chest, which
  // makes it ready to open.
  const totals = { weiPoint: 0, shuPoint: 100, wuPoint: 0 };
  server.answer(Protocol.S_2_C_SACRIFICE_HEAVEN_COUNTRY_OLD_ALL_RANK, { ...period, ...totals });
  await settle();
  return node.find('container/rightView')!;
}

async function openChooser(): Promise<Node> {
  const altar = await openAltar();
  tap(findDeep(altar, 'SacrificeRewardItem')!);
  // Type and id repeat those of the gift in `OFFER`, as an answer about another kind opens no
  // chooser. Fifty pieces make five portions of 10.
  const held = { itemType: 26, itemId: 0, itemValue: 50 };
  server.answer(Protocol.S_2_C_SACRIFICE_HEAVEN_ITEM_NUM, held);
  clock.run(1, 0.1);
  return findDeep(altar, 'SacrificeDonatePanel')!;
}

async function openRanks(): Promise<Node> {
  tap(findDeep(await openAltar(), 'rankBtn')!);
  const ranks = await opened(ViewModule.SACRIFICE_RANK_VIEW);
  clock.run(1, 0.1);
  // The chest is returned instead of the whole view, so that the search for `button` stays inside
  // it.
  return findDeep(ranks, 'box1')!;
}

async function openPurchase(): Promise<Node> {
  // The altar comes first because its data fill `exchangeDataMap`, from which the purchase takes
  // its entry.
  await openAltar();
  const data = role.sacrifice.exchangeDataMap.get(1)!;
  return (await openView(ViewModule.SACRIFICE_ONE_KEY_EXCHANGE_VIEW, { data })).node;
}

testButtons([
  ['SacrificeRewardItem', openAltar, 'C_2_S_SACRIFICE_HEAVEN_ITEM_NUM'],
  ['btnSure', openChooser, 'C_2_S_SACRIFICE_HEAVEN_DONATE'],
  ['button', openRanks, 'C_2_S_SACRIFICE_HEAVEN_REWARD_BOX'],
  ['btnSure', openPurchase, 'C_2_S_SACRIFICE_HEAVEN_BUY'],
]);
