/*
 * Keeps a lord's duel weapons in slots and merges equal ones into a better one. Slots hold item
 * ids, with 0 for empty, while the items themselves stay in player.items; isLoose reads the same
 * arrays, so a slotted weapon takes up no room and cannot be slotted twice. The two composition
 * slots feed compose, which the one-key request runs on loose weapons instead.
 */
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { ItemCompositeJson } from '@/static_data/ItemCompositeJson';
import { feature } from '../feature';
import { table } from '../table';
import type { Item } from './Item';
import { addItem, findItem, isLoose, roomFor, rowOf, takeItem } from './items';

const { SUCCESS, FAILED } = ServerRetEnum;
/** Result for an empty slot; `FAILED` means a full bag. */
const NOT_THERE = 2;

const { itemtMap: results } = table(ItemCompositeJson);

/** Weapons of the lord for duels: three slots, and composition of two equal ones. */
export default feature((player, { on, send }) => {
  const { info, items } = player;
  info.gf_item_id = [0, 0, 0];
  info.comp_item_id = [0, 0];

  const isFree = (item: Item) =>
    rowOf(item).type >= ITEM_TYPE.ITEM_HIDDEN_WEAPON &&
    rowOf(item).type <= ITEM_TYPE.ITEM_ARMOUR &&
    !item.isTemporary &&
    isLoose(player, item);

  const putIn = (slots: number[], slot: number, id: number): ServerRetEnum => {
    const item = findItem(player, id);
    // Only existing indexes pass `slot in slots`, so 3 is refused for three slots. A weapon
    // already in the slot is replaced and becomes loose; that needs no room check, because the new
    // one leaves the store at the same time.
    if (!item || !isFree(item) || !(slot in slots)) return FAILED;
    slots[slot] = id;
    return SUCCESS;
  };
  const takeOut = (slots: number[], slot: number): number => {
    if (!slots[slot]) return NOT_THERE;
    // roomFor does not count slotted weapons, so taking one out needs a free place.
    if (roomFor(player, ITEM_TYPE.ITEM_HIDDEN_WEAPON) <= 0) return FAILED;
    slots[slot] = 0;
    return SUCCESS;
  };

  on(Protocol.C_2_S_EQUIP_GF_ITEM, ({ destPos, newItemId }) =>
    send(Protocol.S_2_C_EQUIP_GF_ITEM, { ret: putIn(info.gf_item_id, destPos, newItemId) }),
  );
  on(Protocol.C_2_S_UNEQUIP_GF_ITEM, ({ pos }) =>
    send(Protocol.S_2_C_UNEQUIP_GF_ITEM, { ret: takeOut(info.gf_item_id, pos) }),
  );
  on(Protocol.C_2_S_COMPOSITE_PUTIN_ITEM, ({ destPosType, newItemId }) => {
    const partner = findItem(player, info.comp_item_id[1 - destPosType]);
    // Item ids start at 1, so the 0 of an empty slot finds no partner and a weapon of either kind
    // fits.
    const fits = !partner || partner.kind === findItem(player, newItemId)?.kind;
    const ret = fits ? putIn(info.comp_item_id, destPosType, newItemId) : FAILED;
    send(Protocol.S_2_C_COMPOSITE_PUTIN_ITEM, { ret });
  });
  on(Protocol.C_2_S_COMPOSITE_TAKEOUT_ITEM, ({ posType }) =>
    send(Protocol.S_2_C_COMPOSITE_TAKEOUT_ITEM, { ret: takeOut(info.comp_item_id, posType) }),
  );

  /** Composes two weapons; undefined if they differ or have the highest grade. */
  const compose = (one?: Item, other?: Item): Item | undefined => {
    const result = results.get(one?.kind ?? 0);
    if (!one || !other || one === other || one.kind !== other.kind || !result) return undefined;
    takeItem(player, one);
    takeItem(player, other);
    return addItem(player, result)[0];
  };
  on(Protocol.C_2_S_COMPOSITE_ITEM, () => {
    const [one, other] = info.comp_item_id.map((id) => findItem(player, id));
    const item = compose(one, other);
    // Both slots still name the removed weapons, so both are overwritten. The result stays in the
    // first slot, ready for another partner.
    if (item) info.comp_item_id = [item.id, 0];
    const ret = item ? SUCCESS : FAILED;
    send(Protocol.S_2_C_COMPOSITE_ITEM, { ret, epDBId: item?.id ?? 0 });
  });

  /** Two equal free weapons that can be composed. */
  const findPair = (): Item[] | undefined => {
    const free = items.filter((item) => isFree(item) && !item.isLocked && results.get(item.kind));
    const alike = free.map(({ kind }) => free.filter((item) => item.kind === kind));
    return alike.find(({ length }) => length > 1);
  };
  on(Protocol.C_2_S_ONE_KEY_COMPOSITE_ITEM, () => {
    const before = [...items];
    // Results can pair up again: four of one kind become two, then one. Each round leaves one
    // weapon fewer, so the loop ends.
    for (let pair = findPair(); pair; pair = findPair()) compose(pair[0], pair[1]);
    // Comparing with the earlier copy leaves out intermediate weapons, which are neither in it nor
    // in the final bag.
    const gone = before.filter((item) => !items.includes(item)).map(({ id }) => id);
    const made = items.filter((item) => !before.includes(item));
    const item = `${gone.join()};${made.map(({ id, kind }) => `${id},${kind}`).join()}`;
    send(Protocol.S_2_C_UPDATE_ONE_KEY_COMPOSITE_ITEM, { packetNum: 0, item });
  });
});
