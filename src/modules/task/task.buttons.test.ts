/*
 * Puts one finished task into the main task page and one into the target view, then names the
 * button in each that must request the reward.
 */
import { findDeep, openTab, server, testButtons } from '@test/buttons';
import { openView } from '@test/testStage';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

/** A task whose reward waits, among the main tasks and among the targets. */
async function openMainTask(): Promise<Node> {
  const page = await openTab(MOUDLE_TYPE.MOUDLE_MAIN_TASK);
  // Accepted and complete together lead the button to the draw request; an offer would send an
  // acceptance.
  const task_info_ary = [{ task_id: 4, is_complete: 1, state: 2 }];
  server.answer(Protocol.S_2_C_LOAD_MAIN_TASK, { task_info_ary });
  return findDeep(page, 'task_detail_ui')!;
}

async function openTargets(): Promise<Node> {
  const { node } = await openView(ViewModule.TARGET_TASK_VIEW);
  // A single target fills the first place, the one tapped below.
  const new_task_info_ary = [{ task_id: 5002, is_complete: 1 }];
  server.answer(Protocol.S_2_C_LOAD_NEW_TASK, { new_task_info_ary });
  return node;
}

testButtons([
  ['btn', openMainTask, 'C_2_S_DRAW_MAIN_TASK_REWARD'],
  ['target_task_item_0', openTargets, 'C_2_S_DRAW_NEW_TASK_REWARD'],
]);
