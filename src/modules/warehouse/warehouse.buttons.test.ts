/*
 * Ties buttons of the treasury and its dialogs to the requests they have to send. Each opener
 * prepares the server's answer or the role's goods first, then returns the node in which the
 * button is looked for. The table at the end joins button, opener and request.
 */
import { opened, openTab, role, server, testButtons } from '@test/buttons';
import { giveItem } from '@test/items';
import { openView } from '@test/testStage';
import { vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { SWEEP_POP_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { DialogUtil } from '@/utils/DialogUtil';

/** The treasury with nothing but tokens of 貂蝉, or a gift. */
const openTreasury = (data: string) => async () => {
  // The lowest level at which mergeTokens lets tokens through; at 229 it would warn and send
  // nothing.
  vi.spyOn(role, 'level', 'get').mockReturnValue(230);
  // The data reads as kind, colon, then a count, or ident and count for tokens.
  server.answer(Protocol.S_2_C_LOAD_RESOURCE_WAREHOUSE, { data });
  const window = await openTab(MOUDLE_TYPE.MOUDLE_RESOURCE_PAGE);
  clock.run(0.1);
  return window;
};

async function openTokenSale(): Promise<Node> {
  server.answer(Protocol.S_2_C_LOAD_RESOURCE_WAREHOUSE, { data: '42:7,100' });
  return (await openView(ViewModule.TOKEN_SELL_VIEW, 7)).node;
}

async function openTokenChest(): Promise<Node> {
  const item = role.equipment.storeItemsList.get(giveItem(server, 1475))!;
  DialogUtil.showSpecialDialog(ViewModule.TOKEN_BOX_VIEW, null, item);
  // Opened as TOKEN_BOX_VIEW, but the confirm button belongs to the dialog around it.
  return opened(ViewModule.WAREHOUSE_DIALOG_VIEW);
}

/** A way to an iron that merit buys. */
async function openItemWay(): Promise<Node> {
  role.merit = 1000;
  return (await openView(ViewModule.ITEM_WAY_VIEW, 1401, SWEEP_POP_TYPE.CAST_ITEM_TYPE)).node;
}

testButtons([
  ['merge', openTreasury('42:8,100'), 'C_2_S_GENERAL_EXTRA_EXCHANGE_BY_TOKEN'],
  ['use', openTreasury('13:50'), 'C_2_S_USE_CASH_GIFT'],
  ['confirm', openTokenSale, 'C_2_S_GENERAL_EXTRA_TOKEN_SELL'],
  ['confirm', openTokenChest, 'C_2_S_GENERAL_EXTRA_TOKEN_CHEST_USE'],
  ['go_btn', openItemWay, 'C_2_S_BUY_EQUIPMENT'],
]);
