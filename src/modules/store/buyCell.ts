/*
 * Finds out what the next cell costs the player and, once he agrees, sends the fitting request.
 * Time served gives it for nothing; otherwise gold shortens the wait or adds a cell outright.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { LAST_FREE_CELL, priceOfCell } from '@/rules/items';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';

/** Offers the player the next cell of his bag. The first ones come with time, which gold can shorten. */
export function buyCell(): void {
  const { warehouseNum, warehouse, gold } = Account.get().role;
  if (warehouse.isCellFree) {
    MessageBox.Show(getText('dialog.storage.unlock'), '', takeCell);
    return;
  }
  const price = priceOfCell(warehouseNum);
  // Has to come before the comparison: `gold < undefined` is false and would lead on to the
  // question.
  if (price === undefined) {
    warn('dialog.storage.error7');
  } else if (gold < price) {
    warn('dialog.storage.error5');
  } else {
    // The cells owned now decide: in the tests 49 still shorten the wait, while 50 add a cell.
    const isTimed = warehouseNum < LAST_FREE_CELL;
    const question = isTimed ? 'dialog.storage.accelerate_cell' : 'dialog.storage.addslot';
    const text = getText(question) + price + getText('gold');
    const buy = isTimed ? shortenTime : addCell;
    MessageBox.Show(text, '', buy, null, '', '', ConsumeTipEnum.BUY_WAREHOUSE);
  }
}

function takeCell(): void {
  ask(Protocol.C_2_S_UNBIND_WAREHOUSE_CELL, {}, Protocol.S_2_C_UNBIND_WAREHOUSE_CELL, {
    refusal: Protocol.S_2_C_LOAD_WAREHOUSE_CELL_INFO,
  });
}

function shortenTime(): void {
  ask(Protocol.C_2_S_ACCELERATE_WAREHOUSE_CELL, {}, Protocol.S_2_C_ACCELERATE_WAREHOUSE_CELL);
}

function addCell(): void {
  ask(Protocol.C_2_S_ADD_WAREHOUSE_NUM, {}, Protocol.S_2_C_ADD_WAREHOUSE_NUM);
}
