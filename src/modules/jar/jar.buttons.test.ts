/*
 * Hands two controls of the stall to the shared button test, each with the request it is to send.
 */
import { role, server, testButtons } from '@test/buttons';
import { openView } from '@test/testStage';
import { vi } from 'vitest';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_PlayJarInfo } from '@/network/protocol/ProtocolJar';

/** No blow is free any more. */
async function openStall(): Promise<Node> {
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  // Ample gold and rank, so that neither stops a touch.
  Object.assign(role, { gold: 1e6, vipLevel: 15 });
  const { node } = await openView(ViewModule.HIT_TANK_VIEW);
  server.answer(Protocol.S_2_C_PLAY_JAR_INFO, new Protocol_S2C_PlayJarInfo());
  clock.run(1, 0.1);
  return node;
}

// '05' is jar 5 of level 0. The reset belongs to no button, so it is listed apart with its reason.
testButtons(
  [
    ['05', openStall, 'C_2_S_PLAY_JAR_HIT'],
    ['bombBtn', openStall, 'C_2_S_PLAY_JAR_BOMB'],
  ],
  { C_2_S_PLAY_JAR_RESET: 'goes out once the cloths have hidden the jars' },
);
