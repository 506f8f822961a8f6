/*
 * Checks that buttons of the river, its number picker and its shop send their requests. Each row
 * of the table names a button, a function that opens the view holding it, and the protocol
 * expected from the tap.
 */
import { beginActivity } from '@test/beginActivity';
import { findDeep, opened, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView, settle } from '@test/testStage';
import { vi } from 'vitest';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_Borrow_Arrow_Info } from '@/network/protocol/ProtocolBorrowArrow';

/**
 * Costs exactly the 10 merit that openRiver hands out, so the exchange is affordable and reaches
 * the server.
 */
const exchange = [{ index: 1, military: 10, exchangeCount: 1, reward: [1, 0, 5] }];

async function openRiver(): Promise<Node> {
  vi.spyOn(role, 'level', 'get').mockReturnValue(150);
  beginActivity(server, ACTIVITY_TYPE.CHEATING_BOAT, { exchange });
  const { node } = await openView(ViewModule.COLORFUL_ACTIVITY_VIEW, ACTIVITY_TYPE.CHEATING_BOAT);
  server.answer(Protocol.S_2_C_BORROW_ARROWS_INFOS, {
    ...new Protocol_S2C_Borrow_Arrow_Info(),
    intergate: 10,
  });
  await settle();
  return node.find('container/rightView')!;
}

/** The question for a number that a button of the river asks. */
const openPicker = (button: string) => async (): Promise<Node> => {
  tap(findDeep(await openRiver(), button)!);
  const picker = await opened(ViewModule.ADJUST_NUM_UI1);
  // Lets the picker finish opening before its button is tapped.
  clock.run(1, 0.1);
  return picker;
};

async function openShop(): Promise<Node> {
  tap(findDeep(await openRiver(), 'shop')!);
  return opened(ViewModule.BORROW_ARROW_EXCHANGE_VIEW);
}

testButtons([
  ['cloud_2', openRiver, 'C_2_S_BORROW_ARROWS_SAIL'],
  ['divine', openRiver, 'C_2_S_BORROW_ARROWS_CALCUL'],
  ['confirm', openPicker('borrow'), 'C_2_S_BORROW_ARROWS_AUTO'],
  ['confirm', openPicker('add_times'), 'C_2_S_BORROW_ARROWS_BUY_TIMES'],
  ['exchange', openShop, 'C_2_S_BORROW_ARROWS_EXCHANGE_AWARD'],
]);
