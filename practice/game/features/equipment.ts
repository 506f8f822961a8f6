/*
 * Tells the client about the player's items: all of them as packed bytes, one with its effects, or
 * a new one as soon as it is gained. The items themselves live in the player's list, which addItem
 * extends and the requests read.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import {
  Protocol_S2C_AddNewEquipment,
  Protocol_S2C_SingleEquipmentItemInfo,
} from '@/network/protocol/ProtocolEquipment';
import { feature } from '../feature';
import { addItem, effectOf } from '../items';
import type { Item } from '../Player';

const ITEM_BYTES = 20;
/** The length of the list counts the message's number, too. */
const NUMBER_BYTES = 4;

/** The player's bag, and what his generals wear. */
export default feature((player, { on, send, atLogin, onGain }) => {
  const { items } = player;

  atLogin(() =>
    send(Protocol.S_2_C_LOAD_WAREHOUSE_CELL_INFO, { id: 1, online_second: 0, cost: 0 }),
  );

  on(Protocol.C_2_S_EQUIPMENT_LOADALL, () => {
    // Must match the bytes that follow: two items give 4 + 2 * 20 = 44.
    const data_len = NUMBER_BYTES + ITEM_BYTES * items.length;
    send(Protocol.S_2_C_EQUIPMENT_LOADALL_BEGIN, {});
    send(Protocol.S_2_C_EQUIPMENT_LOADALL, { data_len }, ...items.map(packItem));
    send(Protocol.S_2_C_EQUIPMENT_LOADALL_END, {});
  });

  on(Protocol.C_2_S_LOAD_SINGLE_EQUIPMENT_INFO, ({ ep_db_id }) => {
    const item = items.find(({ id }) => id === ep_db_id);
    // An unknown id gets no answer.
    if (!item) return;
    const { value, soldiers } = effectOf(item);
    const details = new Protocol_S2C_SingleEquipmentItemInfo();
    send(Protocol.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO, {
      ...details,
      ep_db_id,
      ep_level: item.level,
      ep_value: value,
      ep_soldier_num: soldiers,
    });
  });

  // Both kinds need a handler because each gain makes an item with an id and a level, not just a
  // higher count.
  for (const kind of [Kind.EQUIPMENT, Kind.WEAPON]) {
    onGain(kind, (row, count) => {
      const item = addItem(player, row, count);
      send(Protocol.S_2_C_ADD_NEW_EQUIPMENT, {
        ...new Protocol_S2C_AddNewEquipment(),
        ep_db_id: item.id,
        ep_id: item.kind,
        ep_level: item.level,
        left_num: item.count,
      });
    });
  }
});

/** An item as the client reads it from the list of all. */
function packItem({ id, kind, generalId, level, count }: Item): Buffer {
  // The buffer starts out as zeros, so bytes 8 to 12 and 15, which are not written below, are sent
  // as 0. The offsets are fixed by the client's format, and numbers are little-endian.
  const bytes = Buffer.alloc(ITEM_BYTES);
  bytes.writeUInt32LE(id, 0);
  bytes.writeUInt16LE(kind, 4);
  bytes.writeUInt16LE(generalId, 6);
  bytes.writeUInt16LE(level, 13);
  bytes.writeInt32LE(count, 16);
  return bytes;
}
