/*
 * Puts items on generals, takes them off and swaps them between two generals. What is worn is
 * recorded only in each item's `generalId`, so `wornBy` searches the player's items, and moving a
 * piece means changing that number. Each successful change is answered before the new power is
 * told.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { INSTALL_TYPE, ITEM_TYPE } from '@/core/enum/ItemEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ItemChangeRes } from '@/network/protocol/ProtocolEquipment';
import { feature } from '../feature';
import { tellPower } from '../power';
import type { Item } from './Item';
import { findItem, roomFor, rowOf } from './items';

const ALL = CommonConfig.GENERAL_MAX_VALUE_ID;

const typeOf = (item: Item) => rowOf(item).type;
/**
 * Relies on the order of the enum: the types up to jewelry can be worn, and the flag is added
 * separately.
 */
const isForGenerals = (item: Item) =>
  typeOf(item) <= ITEM_TYPE.ITEM_JEWELRY || typeOf(item) === ITEM_TYPE.ITEM_FLAG;

/** Wearing of items: each general has one of each type. */
export default feature((player, { on, send }) => {
  const isOwn = (generalId: number) => player.generals.some(({ id }) => id === generalId);
  const wornBy = (id: number) => player.items.filter(({ generalId }) => generalId === id);

  const answer = (ret: INSTALL_TYPE, genaral_id: number, req_item_id: number, effect = 0) => {
    const change = { genaral_id, req_item_id, effect_item_id: effect };
    // The new object supplies defaults for the fields that are not set here.
    send(Protocol.S_2_C_ITEM_CHAGE_RES, { ...new Protocol_S2C_ItemChangeRes(), ret, ...change });
  };

  on(Protocol.C_2_S_EQUIP_ITEM, ({ genaral_id, item_id }) => {
    const item = findItem(player, item_id);
    const mayWear =
      item &&
      isOwn(genaral_id) &&
      isForGenerals(item) &&
      item.generalId === 0 &&
      !item.isTemporary &&
      rowOf(item).needLevel <= player.level;
    if (!mayWear) {
      answer(INSTALL_TYPE.BED, genaral_id, item_id);
      return;
    }
    // Looked up before the new item is assigned, or the search could find that item itself. One
    // match is enough, since there is one piece of each type.
    const former = wornBy(genaral_id).find((one) => typeOf(one) === typeOf(item));
    if (former) former.generalId = 0;
    item.generalId = genaral_id;
    // Without a former piece the id is undefined, and the parameter falls back to 0.
    answer(INSTALL_TYPE.EQUIP, genaral_id, item_id, former?.id);
    player.deeds.add('dress');
    tellPower(player, send);
  });

  on(Protocol.C_2_S_UNEQUIP_ITEM, ({ genaral_id, item_id }) => {
    const isAll = item_id === ALL;
    const items = wornBy(genaral_id).filter(({ id }) => isAll || id === item_id);
    const [first] = items;
    if (!first) {
      answer(INSTALL_TYPE.BED, genaral_id, item_id);
      return;
    }
    // Taken off first, so that the check for room counts these items as lying in the bag. If any
    // type is then over its limit, all of them go back to the general.
    for (const item of items) item.generalId = 0;
    if (items.some((item) => roomFor(player, typeOf(item)) < 0)) {
      for (const item of items) item.generalId = genaral_id;
      answer(isAll ? INSTALL_TYPE.FULL_2 : INSTALL_TYPE.FULL_1, genaral_id, item_id);
      return;
    }
    answer(INSTALL_TYPE.UN_EQUIP, genaral_id, item_id, isAll ? ALL : 0);
    tellPower(player, send);
  });

  on(Protocol.C_2_S_EXCHANGE_ITEM, ({ generalId1, generalId2, exchangeFlag }) => {
    if (generalId1 === generalId2 || !isOwn(generalId1) || !isOwn(generalId2)) {
      send(Protocol.S_2_C_EXCHANGE_ITEM, { ret: ServerRetEnum.FAILED });
      return;
    }
    const moves = (item: Item) => exchangeFlag !== 0 || typeOf(item) !== ITEM_TYPE.ITEM_FLAG;
    // Both lists are made before anything moves. Otherwise the first general's pieces would be
    // found on the second and handed straight back.
    const [first, second] = [wornBy(generalId1), wornBy(generalId2)];
    for (const item of first.filter(moves)) item.generalId = generalId2;
    for (const item of second.filter(moves)) item.generalId = generalId1;
    send(Protocol.S_2_C_EXCHANGE_ITEM, { ret: ServerRetEnum.SUCCESS });
    tellPower(player, send);
  });
});
