/*
 * Checks for the buttons of the main city's screens that a tap leads to the right request. Each
 * opener below brings one screen into a state in which its button can act, by feeding the server's
 * answers or by setting the role's data. The table then pairs button, opener and request name, and
 * a last test covers a button that asks a question first.
 */
import { beginActivity } from '@test/beginActivity';
import { confirm, findDeep, open, opened, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView, question, settle } from '@test/testStage';
import { expect, test } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { DialogUtil } from '@/utils/DialogUtil';

async function openPatrol(): Promise<Node> {
  const { node } = await openView(ViewModule.PATROL_VIEW);
  // With both counts at 0 neither button is refused; patrol.test.ts shows the refusals at 6
  // punishments and at 10 refreshes.
  server.answer(Protocol.S_2_C_PATROL_INFO, { quality: 0, refreshCount: 0, atkCount: 0 });
  return node;
}

async function openBuilding(type: BuildEnum): Promise<Node> {
  const row = StaticData.instance.castleMap.getBuildById(type)!;
  return (await openView(ViewModule.BUILD_LEVEL_UP_VIEW, 10, row)).node;
}

async function openCity(): Promise<Node> {
  // The button named 60 in the table below carries this show_time; the 90 of daily_online_time is
  // already past it.
  const wallet = [{ show_time: 60, reward_status: 1 }];
  const { node } = await openView(ViewModule.MAIN_CITY_VIEW);
  await settle();
  server.answer(Protocol.S_2_C_LOAD_WALLET_INFO, { daily_online_time: 90, len: 1, wallet });
  return node;
}

async function openBar(): Promise<Node> {
  // Four buttons of the bar are tested from this one opener, so it prepares the state for all of
  // them before the view opens.
  role.charInfo!.vip_reward_level = 1;
  server.answer(Protocol.S_2_C_GlOBAL_COMPENSATION_INFO, { deadline: 2 ** 31 - 1 });
  beginActivity(server, ACTIVITY_TYPE.COLLECT_REWARD);
  server.answer(Protocol.S_2_C_KING_LARGESS, { year: 184, season: 0 });
  return (await openView(ViewModule.RIGHT_TOP_BAR_VIEW)).node;
}

async function openChest(): Promise<Node> {
  const rewards = [{ costType: REWARD_GOODS_TYPE.CITYFACADE, value: 3 }];
  DialogUtil.show(ViewModule.CITY_SKIN_BOX_VIEW, { dbId: 7, name: '', rewards });
  const node = await opened(ViewModule.COMMON_DIALOG_VIEW);
  // The first reward has to be picked before the confirm button is tapped.
  tap(findDeep(node, 'content')!.children[0]);
  return node;
}

testButtons([
  ['punish', openPatrol, 'C_2_S_PATROL_OK'],
  ['refresh', openPatrol, 'C_2_S_PATROL_REFRESH'],
  ['level_up_btn', () => openBuilding(BuildEnum.SHOP), 'C_2_S_CITY_LVLUP'],
  ['func_btn_1', () => openBuilding(BuildEnum.FIELD), 'C_2_S_FRAM_HARVEST'],
  ['60', openCity, 'C_2_S_GET_WALLET_REWARD'],
  ['speed_btn', open(ViewModule.BUILD_TEAM_VIEW), 'C_2_S_DELETE_CD_TIME'],
  ['buy_btn', open(ViewModule.BUILD_TEAM_VIEW), 'C_2_S_BUY_BUILD_LIST'],
  ['half_btn', open(ViewModule.INCOME_FIND_VIEW), 'C_2_S_INCOME_FIND'],
  ['all_btn', open(ViewModule.INCOME_FIND_VIEW), 'C_2_S_INCOME_FIND'],
  ['btn_buy', open(ViewModule.BUY_ORDER_VIEW), 'C_2_S_BUY_MILITARY_ORDERS'],
  ['btnVipReward', openBar, 'C_2_S_DRAW_VIP_REWARD'],
  ['btnCompensation', openBar, 'C_2_S_GlOBAL_COMPENSATION_DRAW'],
  ['btnCollectReward', openBar, 'C_2_S_COLLECT_REWARD_GET_REWARD'],
  ['btnLargess', openBar, 'C_2_S_DRAW_LARGESS_REWARD'],
  ['confirm', openChest, 'C_2_S_CITY_SKIN_CHEST_USE'],
]);

// No server answer is given between the two taps, so a missing question after the second tap means
// that the button is still locked.
test('behind a question the button that asked it is locked', async () => {
  const buy = findDeep(await open(ViewModule.BUILD_TEAM_VIEW)(), 'buy_btn')!;
  tap(buy);
  await confirm();
  tap(buy);
  await settle();
  expect(question()).toBeNull();
});
