/*
 * Sells items from the bag and buys new ones. Both kinds of sale pass through sell, which takes
 * the item only after its checks, and the proceeds are given only once it has succeeded. A
 * purchase runs the other way round: room, payment, then the item. Refused requests are answered
 * too, with FAILED.
 */
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_BuyEquipment } from '@/network/protocol/ProtocolEquipment';
import { clothOfFlag, salePrice } from '@/rules/items';
import { EquipmentJson } from '@/static_data/EquipmentJson';
import type { Item } from '../equipment/Item';
import { addItem, findItem, hasRoomFor, isLoose, rowOf, takeItem } from '../equipment/items';
import { feature } from '../feature';
import { table } from '../table';

const { SUCCESS, FAILED } = ServerRetEnum;
const equipment = table(EquipmentJson);

const isFlag = (item: Item) => rowOf(item).type === ITEM_TYPE.ITEM_FLAG;

/** Trade of items. Battle flags have requests of their own, and are sold for cloth. */
export default feature((player, { on, send, pay, gain }) => {
  /** Removes a sold item; false if the player lacks it or cannot sell it. */
  const sell = (item: Item | undefined, count: number): item is Item =>
    item !== undefined &&
    isLoose(player, item) &&
    !item.isLocked &&
    item.stamps.every((stamp) => stamp === 0) &&
    takeItem(player, item, count);

  on(Protocol.C_2_S_SALE_EQUIPMENT_FROM_WAREHOUSE, ({ ep_db_id, num }) => {
    const item = findItem(player, ep_db_id);
    // A missing item or a flag gets the price 0, which ends the sale before sell is called.
    const price = item && !isFlag(item) ? salePrice(rowOf(item)) : { costType: 0, value: 0 };
    const isSold = price.value > 0 && sell(item, num);
    // salePrice is for one piece: 3 pieces at 200 bring 600.
    if (isSold) gain({ ...price, value: price.value * num });
    send(Protocol.S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE, {
      ret: isSold ? SUCCESS : FAILED,
      ep_db_id,
      left_num: item?.count ?? 0,
    });
  });

  on(Protocol.C_2_S_BATTLE_FLAG_SELL, ({ eqId }) => {
    const flag = findItem(player, eqId);
    // sell must stay last in this condition, because it removes the flag as soon as its own checks
    // pass.
    if (!flag || !isFlag(flag) || !sell(flag, 1)) {
      send(Protocol.S_2_C_BATTLE_FLAG_SELL, { ret: FAILED, eqId, costCloth: 0 });
      return;
    }
    // The cloth depends on the flag's level, read from the object still held here after its
    // removal from the bag.
    const costCloth = clothOfFlag(rowOf(flag).sell, flag.level);
    gain({ costType: Kind.CLOTH, value: costCloth });
    send(Protocol.S_2_C_BATTLE_FLAG_SELL, { ret: SUCCESS, eqId, costCloth });
  });

  on(Protocol.C_2_S_BUY_EQUIPMENT, ({ equipmentTypeId }) => {
    // The defaults of the class fill the fields that a refusal does not set.
    const answer = { ...new Protocol_S2C_BuyEquipment(), equipmentTypeId };
    // An unknown type has no costType, and so fails the next check.
    const { costType, cost = 0 } = equipment.getItemById(equipmentTypeId) ?? {};
    const mayBuy = costType && hasRoomFor(player, equipmentTypeId);
    // Payment is the last condition, so a full bag costs nothing.
    if (!mayBuy || !pay({ costType, value: cost })) {
      send(Protocol.S_2_C_BUY_EQUIPMENT, { ...answer, ret: FAILED });
      return;
    }
    // left_num is the count of the first item that addItem returns.
    const [{ id: equipmentId, count: left_num }] = addItem(player, equipmentTypeId);
    send(Protocol.S_2_C_BUY_EQUIPMENT, { ...answer, ret: SUCCESS, equipmentId, left_num });
  });
});
