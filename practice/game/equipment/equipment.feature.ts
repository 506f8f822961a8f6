/*
 * Sends the player's items, either all in packed pages or one in full detail, and handles their
 * locks and the mark for new ones. It also registers how equipment and weapons are added when a
 * reward grants them. Requests for an item that the player does not have get no answer.
 */
import { EQUIPMENT_BIND_TYPE } from '@/core/enum/ItemEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { isLockable } from '@/rules/items';
import { feature } from '../feature';
import type { Item } from './Item';
import { effectOf, findItem, gainItem, rowOf } from './items';

/**
 * Must match the layout in `packItem`, whose last field takes bytes 16 to 19.
 */
const ITEM_BYTES = 20;
/** Bytes of the message's id, which the list's length includes. */
const NUMBER_BYTES = 4;
/** Number of items in one message. */
const PAGE = 500;

/** All items of the player, and their locks. */
export default feature((player, { on, send, onGain }) => {
  const { items } = player;

  on(Protocol.C_2_S_EQUIPMENT_LOADALL, () => {
    send(Protocol.S_2_C_EQUIPMENT_LOADALL_BEGIN, {});
    // With 1,001 items the pages start at 0, 500 and 1,000. An empty bag sends just the begin and
    // end messages.
    for (let start = 0; start < items.length; start += PAGE) {
      const page = items.slice(start, start + PAGE).map(packItem);
      // A full page gives 4 + 20 * 500 = 10,004.
      const data_len = NUMBER_BYTES + ITEM_BYTES * page.length;
      send(Protocol.S_2_C_EQUIPMENT_LOADALL, { data_len }, ...page);
    }
    send(Protocol.S_2_C_EQUIPMENT_LOADALL_END, {});
  });

  on(Protocol.C_2_S_LOAD_SINGLE_EQUIPMENT_INFO, ({ ep_db_id }) => {
    const item = findItem(player, ep_db_id);
    if (!item) return;
    const { value, soldiers } = effectOf(item);
    const [first, second] = item.refined;
    send(Protocol.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO, {
      ep_db_id,
      ep_level: item.level,
      ep_value: value,
      ep_soldier_num: soldiers,
      ep_crit_rate: item.rates.crit,
      ep_beat_back_rate: item.rates.beatBack,
      ep_dec_injure_rate: item.rates.decInjure,
      leave_time: item.lockTime,
      etched_attack: item.stamps[0],
      etched_defense: item.stamps[1],
      etched_soldier_num: item.stamps[2],
      bind_type: item.bind,
      is_new: Number(item.isNew),
      attr_id: first.id,
      attr_type: first.type,
      attr_id2: second.id,
      attr_type2: second.type,
      replace_id: item.offered.id,
      replace_type: item.offered.type,
      lock_attr: item.lockedAttribute,
      flag_effect: item.flagEffects,
    });
  });

  on(Protocol.C_2_S_EQUIPMENT_EXTRA_CHANGE_NEW, ({ ident }) => {
    const item = findItem(player, ident);
    if (!item) return;
    item.isNew = false;
    send(Protocol.S_2_C_EQUIPMENT_EXTRA_CHANGE_NEW, { ident, isNew: 0 });
  });

  on(Protocol.C_2_S_EQUIP_BIND, ({ eqid, bind_type }) => {
    const item = findItem(player, eqid);
    if (!item || !isLockable(rowOf(item))) return;
    // NONE and unknown values fall through to the other branch, which asks for unlocking.
    if (bind_type in EQUIPMENT_BIND_TYPE && bind_type !== EQUIPMENT_BIND_TYPE.NONE) {
      item.lock(bind_type);
    } else if (item.isLocked) {
      // The item stays locked while the countdown runs, so the answer below carries the seconds
      // left.
      item.unlock();
    }
    const { lockTime: leavetime, bind: bindtype } = item;
    send(Protocol.S_2_C_EQUIP_BIND, { eqid, leavetime, bindtype });
  });

  for (const kind of [Kind.EQUIPMENT, Kind.WEAPON]) {
    onGain(kind, (row, count) => gainItem(player, send, row, count));
  }
});

/** Item in the format of the whole list. */
function packItem(item: Item): Buffer {
  // Filled with zeros. The offsets are fixed by the field widths: the level takes bytes 13 and 14,
  // directly after the one-byte lock. A number too large for its field makes the write throw.
  const bytes = Buffer.alloc(ITEM_BYTES);
  bytes.writeUInt32LE(item.id, 0);
  bytes.writeUInt16LE(item.kind, 4);
  bytes.writeUInt16LE(item.generalId, 6);
  bytes.writeInt32LE(item.secondsLeft, 8);
  bytes.writeInt8(item.bind, 12);
  bytes.writeUInt16LE(item.level, 13);
  bytes.writeInt8(Number(item.isNew), 15);
  bytes.writeInt32LE(item.count, 16);
  return bytes;
}
