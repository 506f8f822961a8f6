/*
 * Presses the confirming buttons of the businessman's views and names the request that each should
 * send. The openers first give the player enough jade, goods and room, then lead through the real
 * views to the button.
 */
import { findDeep, opened, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView, settle } from '@test/testStage';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { type Node, ScrollView } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

enum Shelf {
  MATERIALS = 0,
  EQUIPMENT = 1,
}

/** A shelf of the secret businessman, all of which the player can pay. */
const openShelf = (shelf: Shelf) => async () => {
  // Leaves room for a piece; a full warehouse would stop the purchase before its question.
  Object.assign(role, { usedWarehouseNum: 10, warehouseNum: 40 });
  role.rewardResource.bunNum = 999;
  role.material.updateResourceById(REWARD_GOODS_TYPE.MATERIAL, [[32, 999]]);
  server.answer(Protocol.S_2_C_SHOW_JADES_NUM, { jades_mum: [999, 999] });
  const { node } = await openView(ViewModule.SECRET_BUSINESSMAN_VIEW, shelf);
  await settle();
  return node;
};

async function openJade(): Promise<Node> {
  // Opened from the equipment shelf, because that view listens for the dialog's event and sends
  // the request.
  tap(findDeep(await openShelf(Shelf.EQUIPMENT)(), 'btn_purple_to_orange')!);
  return opened(ViewModule.PURPLE_TO_ORANGE);
}

/** Opens the number dialog for the first or last exchange. */
const openBarter = (place: 0 | -1) => async () => {
  const shelf = await openShelf(Shelf.MATERIALS)();
  const list = findDeep(shelf, 'svlist')!.getComponent(ScrollView)!;
  // Scrolls to the end where the wanted item lies before tapping it: 1 for the first, 0 for the
  // last.
  list.scrollToFraction({ y: place ? 0 : 1 });
  tap(list.content!.children.at(place)!);
  tap(findDeep(shelf, 'btn_exchange')!);
  return opened(ViewModule.ADJUST_NUM_UI);
};

// The two "confirm" rows use the same dialog; whether the chosen exchange is one of stones decides
// the request.
testButtons([
  ['btn_exchange', openShelf(Shelf.EQUIPMENT), 'C_2_S_BUY_EQUIPMENT'],
  ['sure', openJade, 'C_2_S_EXCHANGE_JADE_ORANGE'],
  ['confirm', openBarter(0), 'C_2_S_EPIPHANY_MATERIAL_EXCHANGE'],
  ['confirm', openBarter(-1), 'C_2_S_EXCHANGES_DEITYSTONES'],
]);
