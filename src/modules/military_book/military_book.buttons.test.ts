/*
 * Checks that the main buttons of the book views each send their request. Every opener prepares
 * the state in which its button is usable, and `testButtons` receives the button's node name, the
 * opener and the expected protocol. The study and the trade build on the page opened for book 1.
 */
import { opened, openTab, role, server, testButtons } from '@test/buttons';
import { giveItem } from '@test/items';
import { openView } from '@test/testStage';
import { vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { DialogUtil } from '@/utils/DialogUtil';

/** The study, with one book that can rise and one that can be opened; the player looks at one of them. */
const openBooks = (bookId: number) => async () => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(300);
  role.material.updateResourceById(REWARD_GOODS_TYPE.MATERIAL, [
    [88, 99],
    [89, 99],
    [93, 99],
  ]);
  // The choice is made before the tab opens.
  role.militaryBook.chooseBookId = bookId;
  const window = await openTab(MOUDLE_TYPE.MOUDLE_MILITARY_BOOK);
  const books = [{ bookId: 1, rank: 1, level: 1, exp: 0 }];
  // Book 0 means that none is set, so book 1 can be put on. Book 2 is missing from the list, so
  // its button opens it, which uses the rank-up request too.
  server.answer(Protocol.S_2_C_MILITARY_BOOK_INFO, { bookId: 0, books });
  return window;
};

async function openBookStudy(): Promise<Node> {
  await openBooks(1)();
  return (await openView(ViewModule.MILITARYBOOK_LEVELUP, 1, 1, 1, 0)).node;
}

async function openBookTrade(): Promise<Node> {
  await openBooks(1)();
  return (await openView(ViewModule.MILITARYBOOK_EXCHANGE, 1)).node;
}

async function openChest(): Promise<Node> {
  DialogUtil.show(ViewModule.BOOK_BOX_VIEW, giveItem(server, 1481));
  return opened(ViewModule.COMMON_DIALOG_VIEW);
}

testButtons([
  ['set_btn', openBooks(1), 'C_2_S_MILITARY_BOOK_SET'],
  ['up_btn', openBooks(2), 'C_2_S_MILITARY_BOOK_RANK_UP'],
  ['Sure Button', openBookStudy, 'C_2_S_MILITARY_BOOK_LEVEL_UP'],
  ['confirm', openBookTrade, 'C_2_S_MILITARY_BOOK_EXCHANGE'],
  ['confirm', openChest, 'C_2_S_MILITARY_BOOK_BOX_USE'],
]);
