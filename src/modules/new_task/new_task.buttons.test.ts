/*
 * Taps the reward button of a finished task and expects the request for its reward.
 */
import { server, testButtons } from '@test/buttons';
import { openView } from '@test/testStage';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

/** A chapter with a task whose reward waits. */
async function openChapter(): Promise<Node> {
  // The window opens before the answer is given, because it draws its rows on the update that
  // follows, not on its start.
  const { node } = await openView(ViewModule.NEW_TASK_VIEW);
  const task_ary = [{ task_id: 101, progress: 1, reward_status: 1 }];
  const chapter = { chapter_id: 1, chapter_status: 0, finish_num: 1, task_ary };
  server.answer(Protocol.S_2_C_CHAPTER_TASK_LOAD_INFO, chapter);
  return node;
}

testButtons([['get_reward_btn', openChapter, 'C_2_S_CHAPTER_TASK_DRAW_REWARD']]);
