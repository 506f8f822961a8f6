/*
 * Hands three buttons to the shared button test, each with a function that opens its screen and
 * the request that the button must send.
 */
import { role, server, testButtons } from '@test/buttons';
import { loadLeader } from '@test/generals';
import { tap } from '@test/scene';
import { openView, settle } from '@test/testStage';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

async function openHunt(): Promise<Node> {
  // Gold and VIP level are high enough that btn3 meets neither its gate nor the lack of gold.
  role.gold = 100;
  role.vipLevel = 15;
  const { node } = await openView(ViewModule.HUNTING_VIEW);
  server.answer(Protocol.S_2_C_HUNTING_COUNT_INFO, { leftCount: 3, generalId: 0 });
  return node;
}

async function openChooser(): Promise<Node> {
  // The chooser needs a general to offer.
  loadLeader(301, 401);
  const node = await openHunt();
  tap(node.find('mainBg/bottomBar/addGeneralBtn')!);
  await settle();
  clock.run(0.5);
  return node;
}

testButtons([
  ['btn1', openHunt, 'C_2_S_HUNTING_START'],
  ['btn3', openHunt, 'C_2_S_HUNTING_START'],
  ['confirm', openChooser, 'C_2_S_HUNTING_SELECT_HUNTER'],
]);
