/*
 * Opens the selection of a wish by way of the festival view, and expects its ok button to send the
 * choice.
 */
import { beginActivity } from '@test/beginActivity';
import { findDeep, opened, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView, settle } from '@test/testStage';
import { vi } from 'vitest';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_LaternInfo } from '@/network/protocol/ProtocolActivity';

async function openTargets(): Promise<Node> {
  vi.spyOn(role, 'level', 'get').mockReturnValue(150);
  // A single wish is enough, since the selection marks the first one by itself.
  beginActivity(server, ACTIVITY_TYPE.LATERN, { ordinary: [[1, 0, 5]] });
  const { node } = await openView(ViewModule.COLORFUL_ACTIVITY_VIEW, ACTIVITY_TYPE.LATERN);
  // The wish button is hidden until this answer arrives and could not be tapped before.
  server.answer(Protocol.S_2_C_LATERN_INFO, new Protocol_S2C_LaternInfo());
  await settle();
  tap(findDeep(node, 'normal_btn')!);
  return opened(ViewModule.LATERN_SELECT_VIEW);
}

testButtons([['ok_btn', openTargets, 'C_2_S_LATERN_SELECT']]);
