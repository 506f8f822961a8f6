/*
 * Enlarges the bag one place at a time. Up to LAST_FREE_CELL a place comes free after its waiting
 * time, which gold can cut short; from there on gold buys places directly. No timer runs here: the
 * wait is worked out from its start whenever a request needs it, and the keep-alive request also
 * serves to announce a free place and to delete waiting items whose time is over.
 */
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { LAST_FREE_CELL, priceOfCell } from '@/rules/items';
import { rowsOf } from '../../tables';
import { findItem, roomFor, rowOf, takeItem } from '../equipment/items';
import { feature } from '../feature';
import { secondsSince } from '../time';

const waits = rowsOf<{ second: number }>('Types', 'WarehouseCell.0.Type');

/**
 * Additional places in the bag, bought or free after some time, and the items that wait for one.
 */
export default feature((player, { on, send, atLogin, pay }) => {
  const { info, items } = player;
  /** Next free place, start of the waiting time, and whether the player knows that it is over. */
  let next = 1;
  let since = Date.now();
  let isTold = false;

  /** Seconds waited so far, up to the required ones. */
  const waited = () => Math.min(Math.floor(secondsSince(since)), waits[next].second + 1);
  // The wait must be exceeded, not just met: with 300 required seconds, waited() stops at 301, and
  // only that value frees the place.
  const isFree = () => info.warehouse_num <= LAST_FREE_CELL && waited() > waits[next].second;
  const tellCell = () => {
    isTold = isFree();
    const cell = { id: next, online_second: waited(), cost: 0 };
    send(Protocol.S_2_C_LOAD_WAREHOUSE_CELL_INFO, cell);
  };
  atLogin(tellCell);

  const buyCell = () => {
    const value = priceOfCell(info.warehouse_num);
    // Without a price there is nothing to buy, and no payment is tried.
    return value !== undefined && pay({ costType: Kind.GOLD, value });
  };
  on(Protocol.C_2_S_ADD_WAREHOUSE_NUM, () => {
    const isBought = info.warehouse_num >= LAST_FREE_CELL && buyCell();
    if (isBought) info.warehouse_num++;
    const ret = isBought ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED;
    send(Protocol.S_2_C_ADD_WAREHOUSE_NUM, { ret });
  });
  on(Protocol.C_2_S_ACCELERATE_WAREHOUSE_CELL, () => {
    if (info.warehouse_num >= LAST_FREE_CELL || isFree() || !buyCell()) return;
    // A start at the epoch makes the wait count as over; the player still has to claim the place
    // by the unbind request.
    since = 0;
    send(Protocol.S_2_C_ACCELERATE_WAREHOUSE_CELL, { cost: 0 });
  });
  on(Protocol.C_2_S_UNBIND_WAREHOUSE_CELL, () => {
    // Kept from before the change, since afterwards isFree() speaks of the following place.
    const isHis = isFree();
    if (isHis) {
      info.warehouse_num++;
      next++;
      since = Date.now();
    }
    tellCell();
    if (isHis) send(Protocol.S_2_C_UNBIND_WAREHOUSE_CELL, { next_id: next });
  });

  on(Protocol.C_2_S_DRAW_EQUIPMENT, ({ ep_db_id }) => {
    const item = findItem(player, ep_db_id);
    const isDrawn =
      item?.isTemporary && item.secondsLeft > 0 && roomFor(player, rowOf(item).type) > 0;
    if (isDrawn) item.expiresAt = 0;
    const ret = isDrawn ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED;
    send(Protocol.S_2_C_DRAW_EQUIPMENT, { ret, ep_db_id });
  });

  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    // Without isTold, each keep-alive would announce the same place again.
    if (isFree() && !isTold) tellCell();
    // The filter makes a list of its own, so removing items cannot disturb the loop.
    for (const item of items.filter((one) => one.isTemporary && one.secondsLeft === 0)) {
      takeItem(player, item, item.count);
      send(Protocol.S_2_C_EQUIPMENT_DELETE, { ep_db_id: item.id, left_num: 0 });
    }
  });
});
