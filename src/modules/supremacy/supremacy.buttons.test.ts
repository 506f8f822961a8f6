/*
 * Lists the two reward buttons of the supremacy tab with the request each must send, after the
 * server reports one stage whose two reward fields are both 1.
 */
import { openTab, server, testButtons } from '@test/buttons';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

async function openSupremacy(): Promise<Node> {
  const state = { stateId: 1, endTime: 1, progress: 0, globalReward: 1, firstReward: 1 };
  server.answer(Protocol.S_2_C_SUPREMACY_LIST_INFO, { curStateId: 1, stateInfos: [state] });
  return openTab(MOUDLE_TYPE.MODULE_SUPREMACY);
}

testButtons([
  ['serverTake', openSupremacy, 'C_2_S_SUPREMACY_DRAW_REWARD'],
  ['firstTake', openSupremacy, 'C_2_S_SUPREMACY_DRAW_REWARD'],
]);
