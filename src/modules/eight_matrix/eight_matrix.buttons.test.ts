/*
 * Checks that the main button sends the draw request. The server first answers with TO_GET,
 * because in the other states a tap asks about a recharge or does nothing.
 */
import { server, testButtons } from '@test/buttons';
import { openView } from '@test/testStage';
import { MATRIX_STATE } from '@/core/enum/ActivityEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

async function openMatrix(): Promise<Node> {
  const { node } = await openView(ViewModule.EIGHT_MATRIX_VIEW);
  const info = { drawState: MATRIX_STATE.TO_GET, greatReward: 0, cell: [], bigCell: [] };
  server.answer(Protocol.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_INFO, info);
  return node;
}

testButtons([['btnOpen', openMatrix, 'C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_DRAW']]);
