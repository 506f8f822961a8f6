import { findDeep, openTab, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

/** The trades of the city, each with something to buy, to make and to sell. */
async function openItemShop(): Promise<Node> {
  Object.assign(role, { money: 1e9, gold: 1e6, food: 1e9 });
  const window = await openTab(MOUDLE_TYPE.MOUDLE_ITEM_SHOP);
  server.answer(Protocol.S_2_C_SHOP_ITEM_INFO, { item_list: [{ id: 1, value: 1, is_buy: 0 }] });
  clock.tick();
  tap(findDeep(window, 'ShopItem')!);
  return window;
}

testButtons([
  ['buy', openItemShop, 'C_2_S_SHOP_ITEM_BUY'],
  ['refresh', openItemShop, 'C_2_S_SHOP_ITEM_REFRESH'],
]);
