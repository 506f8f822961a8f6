/*
 * Checks that the two draft buttons send their requests; openDrafts fills the page first.
 */
import { findDeep, openTab, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

async function openDrafts(): Promise<Node> {
  const panel = findDeep(await openTab(MOUDLE_TYPE.MOUDLE_DRAFT), 'top_bg')!.parent!;
  server.answer(Protocol.S_2_C_DRAFT_INFO, { free_num: 1 });
  // Chooses the most soldiers, since btn_2 cannot be pressed while the number is 0.
  tap(panel.find('top_bg/btn_1')!);
  return panel;
}

testButtons([
  ['btn_2', openDrafts, 'C_2_S_DRAFT_SOLDIER'],
  ['btn_3', openDrafts, 'C_2_S_DRAFT_FREE'],
]);
