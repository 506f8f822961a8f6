/*
 * Names for three buttons of the levy tab the request that each has to send, with a common opener
 * that puts the tab into a state where all three can act.
 */
import { openTab, role, server, testButtons } from '@test/buttons';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_LoadCollectionInfo } from '@/network/protocol/ProtocolCollection';

/** Opens the levies with an event and a possible levy. */
async function openLevy(): Promise<Node> {
  role.gold = 999;
  const window = await openTab(MOUDLE_TYPE.MOUDLE_LEVY);
  const info = { ...new Protocol_S2C_LoadCollectionInfo(), perDayCollectionTotalNum: 9 };
  // A forced levy needs a price other than 0, and select_a needs an event.
  const figures = { ...info, forceCollectionNeedCoin: 2, eventId: [1] };
  server.answer(Protocol.S_2_C_LOAD_COLLECTION_INFO, figures);
  return window;
}

testButtons([
  ['btn_collect', openLevy, 'C_2_S_COLLECTION'],
  ['btn_force_collect', openLevy, 'C_2_S_FORCE_COLLECTION'],
  ['select_a', openLevy, 'C_2_S_EVENT_SELECT'],
]);
