/*
 * Gives equipment up to two additional attributes and lets the player replace one of them.
 * Enchanting fills an empty place directly, while washing draws a replacement that waits on the
 * item until it is taken or refused. The state lives on the item itself: its attributes, the open
 * offer and the lock. Handlers check everything before payFor, and most refusals end without an
 * answer.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { Protocol } from '@/network/protocol/Protocol';
import { attributesOf, isRefinable } from '@/rules/refining';
import { EnchantJson } from '@/static_data/EnchantJson';
import { draw } from '../dice';
import { feature } from '../feature';
import { tellPower } from '../power';
import { table } from '../table';
import type { Item } from './Item';
import { findItem, rowOf, takeItem } from './items';

const { dataMap, enchantMap1 } = table(EnchantJson);
/** Grade of every attribute; 0 means none. */
const GRADE = 1;
/**
 * A function, so that every use gets its own object and no two items share one.
 */
const nothing = () => ({ id: 0, type: 0 });

/** Additional attributes of equipment, and their replacement. */
export default feature((player, { on, send }) => {
  const find = (id: number): Item | undefined => {
    const item = findItem(player, id);
    const { type = 0, needLevel = 0 } = item ? rowOf(item) : {};
    const isOpen = player.level >= CommonConfig.REFINE_EQUIPMENT_OPEN_LEVEL;
    return isOpen && isRefinable(type, needLevel) ? item : undefined;
  };

  const payFor = (item: Item): boolean => {
    // Relies on the table having a row for each type that isRefinable accepts.
    const { itemId1, itemNum1 } = dataMap.get(rowOf(item).type)!;
    const stack = player.items.find(({ kind }) => kind === itemId1);
    if (!stack || !takeItem(player, stack, itemNum1)) return false;
    // Sent after the removal, so the client learns how many are left.
    send(Protocol.S_2_C_EQUIPMENT_EXTRA_WASHING_ITEMS, {
      item: [{ eqId: stack.id, num: stack.count }],
    });
    return true;
  };

  const tell = ({ id, refined: [first, second], offered, lockedAttribute }: Item) =>
    send(Protocol.S_2_C_EQUIPMENT_EXTRA_ENCHANTING, {
      eqId: id,
      attrid: first.id,
      attrtype: first.type,
      attrid2: second.id,
      attrtype2: second.type,
      replaceid: offered.id,
      replacetype: offered.type,
      lock_attr: lockedAttribute,
    });

  // A place with type 0 is empty; the number of places depends on the type of item.
  const isFull = (item: Item) =>
    item.refined.filter(({ type }) => type).length >= attributesOf(rowOf(item).type);

  /** Random attribute that the item lacks. */
  const drawAttribute = (item: Item) => {
    const effects = [...(enchantMap1.get(rowOf(item).type)?.keys() ?? [])];
    // Leaves out both present attributes, also the one about to be replaced, so an offer always
    // brings something new.
    const others = effects.filter((effect) => item.refined.every(({ id }) => id !== effect));
    return { id: draw(others, 1)[0], type: GRADE };
  };

  /** Index of the attribute to replace; -1 if there are two and none is locked. */
  const freePlace = ({ refined, lockedAttribute }: Item) => {
    if (refined[1].type === 0) return 0;
    // Locks count from 1 and places from 0, so the subtraction gives the other place: lock 1
    // leaves index 1, lock 2 leaves index 0.
    return lockedAttribute ? 2 - lockedAttribute : -1;
  };

  on(Protocol.C_2_S_EQUIPMENT_EXTRA_ENCHANTING, ({ eqId }) => {
    const item = find(eqId);
    if (!item || isFull(item) || !payFor(item)) return;
    // Fills the first place if it is empty, otherwise the second.
    item.refined[item.refined[0].type ? 1 : 0] = drawAttribute(item);
    tell(item);
    if (item.generalId) tellPower(player, send);
  });
  on(Protocol.C_2_S_EQUIPMENT_EXTRA_WASHING, ({ eqId }) => {
    const item = find(eqId);
    // An open offer has to be decided before the next wash, or it would be overwritten after being
    // paid for.
    const isReady = item && isFull(item) && !item.offered.type && freePlace(item) >= 0;
    if (!isReady || !payFor(item)) return;
    item.offered = drawAttribute(item);
    tell(item);
  });
  on(Protocol.C_2_S_EQUIPMENT_EXTRA_WASHING_HOLD, ({ eqId }) => {
    const item = find(eqId);
    if (!item) return;
    item.offered = nothing();
    tell(item);
  });
  on(Protocol.C_2_S_EQUIPMENT_EXTRA_WASHING_REPLACE, ({ eqId }) => {
    const item = find(eqId);
    if (!item?.offered.type) return;
    // The place is the one that was free at the wash, since the lock can't change while an offer
    // is open.
    item.refined[freePlace(item)] = item.offered;
    item.offered = nothing();
    tell(item);
  });
  on(Protocol.C_2_S_EQUIPMENT_EXTRA_WASHING_LOCK, ({ eqId, pos }) => {
    const item = find(eqId);
    if (!item?.refined[1].type) return;
    // An open offer fixes the lock.
    if (!item.offered.type && (pos === 1 || pos === 2)) item.lockedAttribute = pos;
    // Also answers a refused change, with the lock that remains in force.
    send(Protocol.S_2_C_EQUIPMENT_EXTRA_WASHING_LOCK, { eqId, num: item.lockedAttribute });
  });
});
