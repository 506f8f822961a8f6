/*
 * Checks that a tap on btnGet sends the request for a share, in a window that openPackets brings
 * into a state where grabbing is possible.
 */
import { beginActivity } from '@test/beginActivity';
import { server, testButtons } from '@test/buttons';
import { openView } from '@test/testStage';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

/** A red packet has been thrown a moment ago. */
async function openPackets(): Promise<Node> {
  beginActivity(server, ACTIVITY_TYPE.HONGBAO, { [Math.floor(Date.now() / 1000)]: [1, 100, 5] });
  const { node } = await openView(ViewModule.RED_BAG_POP_VIEW);
  // With 2 of 5 shares gone, there is still something to grab.
  server.answer(Protocol.S_2_C_RED_PACKETS_INFO, { packets: [{ num: 2 }] });
  return node;
}

testButtons([['btnGet', openPackets, 'C_2_S_RED_PACKETS_GRAB']]);
