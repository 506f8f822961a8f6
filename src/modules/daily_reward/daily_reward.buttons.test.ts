/*
 * Checks which request each button of the daily reward screens sends. Every opener prepares server
 * data that make its button usable, opens the view and returns its node. The table at the end
 * pairs a button's name with an opener and the expected request.
 */
import { beginActivity } from '@test/beginActivity';
import { server, testButtons } from '@test/buttons';
import { openView } from '@test/testStage';
import { ACTIVITY_TYPE, REWARD_DIALOG_TYPE, SEVEN_LOGIN_REWARD } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

async function openSignIn(): Promise<Node> {
  // VIP level and price are 0, so making up days passes both checks.
  beginActivity(server, ACTIVITY_TYPE.NEW_SIGN, {
    202405: [[1, 5, 0]],
    vipLv: 0,
    vipGold: 0,
    sginDay: 3,
  });
  const { node } = await openView(ViewModule.MONTH_SIGN_IN_VIEW);
  // Year and month must match the key 202405 above. On day 3 with nothing signed, 3 - 0 - 1 = 2
  // days can be made up and today is open, so both buttons stay visible.
  const date = { year: 2024, month: 5, day: 3, last_sign_day: 0, sign_info: 0 };
  server.answer(Protocol.S_2_C_LOAD_ACTIVITY_SIGN_INFO, date);
  return node;
}

async function openLoginReward(): Promise<Node> {
  beginActivity(server, ACTIVITY_TYPE.LOGIN, { limit: { 1: [0, 0] }, reward: { 0: [[1, 5, 0]] } });
  return (await openView(ViewModule.LOGIN_REWARD_VIEW)).node;
}

async function openOnlineReward(): Promise<Node> {
  const rewardType = REWARD_DIALOG_TYPE.ONLINE;
  // No time left to wait, otherwise the button would be off.
  server.answer(Protocol.S_2_C_ONLINE_REWARD_INDEX, { rewardType, ident: 1, leaveTime: 0 });
  return (await openView(ViewModule.REWARD_DIALOG_VIEW, rewardType)).node;
}

async function openFirstDays(): Promise<Node> {
  server.answer(Protocol.S_2_C_ACTIVITY_NEW_LOGIN_DAY_INFO, { loginDay: 1, days: [] });
  return (await openView(ViewModule.SEVEN_DAY_REWARD_VIEW)).node;
}

async function openStars(): Promise<Node> {
  beginActivity(server, ACTIVITY_TYPE.SEVENSTAR_LOGIN, [[1, 0, 5]]);
  // A ready day is chosen on opening, which shows the button.
  const dayData = [{ day: 1, stat: SEVEN_LOGIN_REWARD.READY }];
  server.answer(Protocol.S_2_C_SEVEN_DAYS_LOGIN_REWARD_INFO, { dayData });
  return (await openView(ViewModule.SEVEN_DAY_REWARD_NEW_VIEW)).node;
}

testButtons([
  ['btn_signin', openSignIn, 'C_2_S_ACTIVITY_SIGN_IN'],
  ['btn_signin_before', openSignIn, 'C_2_S_ACTIVITY_SIGN_IN'],
  ['btnDraw', openLoginReward, 'C_2_S_ACTIVITY_DAILY_REWARD_DRAW'],
  ['btnGet', openOnlineReward, 'C_2_S_ONLINE_REWARD'],
  ['btnGet', openFirstDays, 'C_2_S_ONLINE_REWARD'],
  ['btnGet', openStars, 'C_2_S_GET_SEVEN_DAYS_LOGIN_REWARD'],
]);
