/*
 * Checks that taps in the edict's view send the expected requests. Each table row gives a button's
 * name, a function that brings the screen to where that button stands, and the name of the
 * request. The openers prepare the role and the server's answers before the view opens, then tap
 * their way to the wanted tab.
 */
import { beginActivity } from '@test/beginActivity';
import { findDeep, opened, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView, settle } from '@test/testStage';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

/** Opens the edict with an unclaimed level, a completed task and an open one. */
const openTab =
  (tab: number, useOrder = false) =>
  async (): Promise<Node> => {
    role.gold = 5000;
    beginActivity(server, ACTIVITY_TYPE.PASSPORT, { limitLevel: [{ level: 1 }] });
    const info = { level: 1, curExp: 0, buyLevel: 0, senior: 0, drawLevel: 0, taskPoint: 3 };
    server.answer(Protocol.S_2_C_PASSPORT_INFO, info);
    // One list serves both the daily and the weekly answer, so the two task tabs start from the
    // same state: task 1 at progress 9, task 2 at 0.
    const PassPortTaskInfo = [
      { ident: 1, progress: 9 },
      { ident: 2, progress: 0 },
    ];
    server.answer(Protocol.S_2_C_PASSPORT_DAYLY_TASK_INFO, { PassPortTaskInfo });
    server.answer(Protocol.S_2_C_PASSPORT_WEEK_TASK_INFO, { PassPortTaskInfo });
    const { node } = await openView(ViewModule.EMPEROR_EDICT_VIEW);
    await settle();
    tap(findDeep(node, `btn_${tab}`)!);
    if (useOrder) {
      tap(findDeep(node, 'tog_useorder')!);
    }
    return node;
  };

/**
 * The purchase panel is looked up beneath the edict's own view once the tap has brought it up.
 */
async function openPurchase(): Promise<Node> {
  tap(findDeep(await openTab(0)(), 'btn_buy_level')!);
  return (await opened(ViewModule.EMPEROR_EDICT_VIEW)).find('emperor_edict_buy_view')!;
}

testButtons([
  ['btn_onekey_reward', openTab(0), 'C_2_S_PASSPORT_GET_LEVEL_REWARD'],
  ['lv5', openPurchase, 'C_2_S_PASSPORT_BUY_LEVEL'],
  ['btn_get', openTab(1), 'C_2_S_PASSPORT_GET_TASK_REWARD'],
  ['btn_refresh', openTab(1), 'C_2_S_PASSPORT_REFRESH_DAILY_TASK'],
  ['btn_refresh', openTab(2), 'C_2_S_PASSPORT_REFRESH_WEEK_TASK'],
  ['btn_one_key_finish', openTab(2, true), 'C_2_S_PASSPORT_USE_SECRETORDER'],
]);
