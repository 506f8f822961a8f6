/*
 * Pairs two buttons of the channel window with the request named beside each. Both cases start
 * from the same opened channel, whose ship has the defaults of SeaShip except for accId 8.
 */
import { openTab, server, testButtons } from '@test/buttons';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { SeaShip } from '@/network/protocol/ProtocolSeaTrade';

/** The channel with a merchant's ship on it. */
async function openChannel(): Promise<Node> {
  const window = await openTab(MOUDLE_TYPE.MOUDLE_SEA_CHANNEL);
  server.answer(Protocol.S_2_C_SEA_TRADE_SHIP_INFO, { ship: { ...new SeaShip(), accId: 8 } });
  return window;
}

testButtons([
  ['btn_speed_up', openChannel, 'C_2_S_SEA_TRADE_ACCELERATE'],
  ['btn_pirate', openChannel, 'C_2_S_SEA_TRADE_ROB'],
]);
