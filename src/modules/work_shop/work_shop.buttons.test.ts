/*
 * Checks that the production and sale buttons of the workshop send their requests, once the opened
 * tab has been answered with three productions and one kind of goods in stock.
 */
import { openTab, server, testButtons } from '@test/buttons';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

async function openWeavingHall(): Promise<Node> {
  const window = await openTab(MOUDLE_TYPE.MODULE_WORK_SHOP);
  const items = [{ item_type: 1, quality: 1, counts: 5, price: 9, current_exp: 0 }];
  server.answer(Protocol.S_2_C_LOAD_WORKSHOP, { produceNums: 3, items });
  return window;
}

testButtons([
  ['production', openWeavingHall, 'C_2_S_PRODUCT'],
  ['sale', openWeavingHall, 'C_2_S_SALE'],
]);
