/*
 * Taps each button of the furnace and expects its request. The opener provides gold, three
 * smelting times and stock of both kinds, because a tap without them would end in a warning, a
 * question or nothing.
 */
import { openTab, role, server, testButtons } from '@test/buttons';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

async function openFurnace(): Promise<Node> {
  role.gold = 1e6;
  const window = await openTab(MOUDLE_TYPE.MOUDLE_SMELTING);
  server.answer(Protocol.S_2_C_LOAD_SMELT_INFO, { times: 3, price: 50, level: 1, item: [2, 1] });
  return window;
}

testButtons([
  ['smelting', openFurnace, 'C_2_S_DO_SMELT'],
  ['add', openFurnace, 'C_2_S_SMELT_BUY_TIMES'],
  ['toggle1', openFurnace, 'C_2_S_SMELT_SELECT_CRIT'],
  ['toggle2', openFurnace, 'C_2_S_SMELT_SELECT_GOLD'],
  ['sale', openFurnace, 'C_2_S_SELL_SMELT'],
]);
