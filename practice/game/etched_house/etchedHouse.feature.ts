/*
 * Handles a player's requests about stamps, which are either counted in the bag or worn in an
 * item's slot. Putting on, taking apart and engraving look up the stamp's row, take the price with
 * pay, and only then change the slot or hand out the result; if a check or the payment fails, they
 * end without an answer. Bag and slot must change together, or a stamp would be lost or doubled.
 */
import { ETCH_QUALITY, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { canComeApart, priceOfParts, STAMPS_FOR_NEXT } from '@/rules/etchedHouse';
import type { StampRow } from '@/static_data/EtchedJson';
import { EtchedUpgradeCostJson } from '@/static_data/EtchedUpgradeCostJson';
import type { Item } from '../equipment/Item';
import { findItem, rowOf } from '../equipment/items';
import { feature } from '../feature';
import { tellStore } from '../messages';
import { tellPower } from '../power';
import { table } from '../table';
import { STAMP_KINDS, stampsOf } from './stamps';

const { ETCH, STAMP } = ETCH_QUALITY;

const prices = table(EtchedUpgradeCostJson);

/**
 * The ident found here is also the number under which the bag counts the stamp and the one kept in
 * an item's slot.
 */
const findStamp = (kind: Kind, id: number) => stampsOf(kind).find(({ ident }) => ident === id);
/** Stamp of the same kind with another level or quality. */
const likeOf = (kind: Kind, level: number, quality: number) =>
  stampsOf(kind).find((stamp) => stamp.level === level && stamp.quality === quality);

/** Stamps, stored as goods by their row ids. */
export default feature((player, { on, send, pay, gain }) => {
  const one = (kind: Kind, { ident }: StampRow, num = 1) => ({ costType: kind, value: ident, num });
  const countOf = (kind: Kind, { ident }: StampRow) => player.goods.get(kind, ident);
  const takesStamps = (item?: Item): item is Item =>
    item !== undefined && rowOf(item).hasNotch === 1 && !item.isTemporary;

  // The feature starts once per role, so this does not repeat at login. It must stay below
  // takesStamps, a const that furnish reads.
  if (player.isVeteran) furnish();

  /** Gives a veteran account some of all stamps, with the best ones in use. */
  function furnish(): void {
    for (const [slot, kind] of STAMP_KINDS.entries()) {
      const stamps = stampsOf(kind);
      // The top level is taken over both qualities; if no row of quality STAMP has it, the slots
      // are set to 0, which means empty.
      const best = likeOf(kind, Math.max(...stamps.map(({ level }) => level)), STAMP);
      for (const item of player.items) {
        if (item.generalId > 0 && takesStamps(item)) item.stamps[slot] = best?.ident ?? 0;
      }
      for (const stamp of stamps) {
        // Level 3 of quality ETCH gives 9 pieces; level 4 of the other quality in slot 1 gives (4
        // + 1) % 3 = 2.
        const count = stamp.quality === ETCH ? 12 - stamp.level : (stamp.level + slot) % 3;
        player.goods.add(kind, count, stamp.ident);
      }
    }
  }

  const changeStamp = (item: Item, kind: Kind, id: number) => {
    item.stamps[STAMP_KINDS.indexOf(kind)] = id;
    // Items in the bag add nothing to a general, so only worn ones change the power.
    if (item.generalId > 0) tellPower(player, send);
  };

  /** Removes an item's stamp of a kind, and returns it to the bag. */
  const takeOff = (item: Item, kind: Kind) => {
    // An empty slot holds 0, which matches no row, so nothing is returned. The slot is not cleared
    // here: the caller must overwrite it with changeStamp, or the stamp would be in both places.
    const stamp = findStamp(kind, item.stamps[STAMP_KINDS.indexOf(kind)] ?? 0);
    if (stamp) gain(one(kind, stamp));
  };

  // The field named level carries the row id of the stamp, here and in the requests to brand,
  // unbrand or decompose where it occurs.
  on(Protocol.C_2_S_ETCHED_HOUSE_INFO, () =>
    send(Protocol.S_2_C_ETCHED_HOUSE_MIX, {
      etchedInfo: STAMP_KINDS.flatMap((type) =>
        player.goods
          .thingsOf(type)
          .filter(([, num]) => num > 0)
          .map(([level, num]) => ({ type, level, num })),
      ),
    }),
  );

  on(Protocol.C_2_S_ETCHED_HOUSE_BRAND, ({ epId, etchedType, level }) => {
    const [item, stamp] = [findItem(player, epId), findStamp(etchedType, level)];
    // Payment comes last in the condition, so a refused request costs nothing.
    if (!takesStamps(item) || !stamp || !pay(one(etchedType, stamp))) return;
    takeOff(item, etchedType);
    changeStamp(item, etchedType, stamp.ident);
    send(Protocol.S_2_C_ETCHED_HOUSE_BRAND, { epId, etchedType, level });
  });

  on(Protocol.C_2_S_ETCHED_HOUSE_UNBRAND, ({ epId, etchedType }) => {
    const item = findItem(player, epId);
    if (!takesStamps(item)) return;
    takeOff(item, etchedType);
    changeStamp(item, etchedType, 0);
    send(Protocol.S_2_C_ETCHED_HOUSE_UNBRAND, { epId, etchedType });
  });

  /** Takes a stamp apart, and returns the id of the result. */
  const takeApart = (kind: Kind, stamp: StampRow | undefined, jade: number): number => {
    const part = stamp && likeOf(kind, stamp.level - 1, stamp.quality);
    // The lowest level has no part below it. The result 0 tells the caller that nothing was
    // changed.
    if (!part || !canComeApart(stamp)) return 0;
    // Stamp and jade go in one payment, so neither is taken if the other is lacking.
    const isPaid = pay(one(kind, stamp), { costType: Kind.ORANGE_JADE, value: jade });
    if (isPaid) gain(one(kind, part, STAMPS_FOR_NEXT));
    return isPaid ? part.ident : 0;
  };

  on(Protocol.C_2_S_ETCHED_HOUSE_DECOMPOSE, ({ etchedType, level: id }) => {
    const stamp = findStamp(etchedType, id);
    if (stamp?.quality === ETCH) takeApart(etchedType, stamp, 0);
  });

  on(Protocol.C_2_S_ETCHED_HOUSE_STAMP_DEGRADE, ({ etched_type, id }) => {
    const stamp = findStamp(etched_type, id);
    if (stamp?.quality !== STAMP) return;
    const jadeOf = (level: number) => prices.getEtchedCost(level)?.jade ?? 0;
    const jade = priceOfParts(jadeOf(stamp.level - 1), jadeOf(stamp.level));
    const new_id = takeApart(etched_type, stamp, jade);
    if (new_id === 0) return;
    send(Protocol.S_2_C_ETCHED_HOUSE_STAMP_DEGRADE, { epId: 0, new_id, add_num: STAMPS_FOR_NEXT });
  });

  on(Protocol.C_2_S_ETCHED_HOUSE_AUTO_UPGRADE, ({ quality }) => {
    for (const kind of STAMP_KINDS) {
      for (const stamp of stampsOf(kind).filter((one) => one.quality === quality)) {
        const next = likeOf(kind, stamp.level + 1, quality);
        // The count is read when the loop reaches the stamp, so pieces just made are joined again
        // if their row comes later: 7 of level 1 become 3 of level 2, and these become 1 of level
        // 3, with one left over at levels 1 and 2.
        const count = Math.floor(countOf(kind, stamp) / STAMPS_FOR_NEXT);
        if (!next || count === 0) continue;
        player.goods.add(kind, -count * STAMPS_FOR_NEXT, stamp.ident);
        player.goods.add(kind, count, next.ident);
      }
    }
    // The counts were changed without pay and gain, so the whole store is told once at the end.
    tellStore(player, send);
    send(Protocol.S_2_C_ETCHED_HOUSE_AUTO_UPGRADE, { quality });
  });

  on(Protocol.C_2_S_ETCHED_HOUSE_STAMP_UPGRADE, ({ epId, etched_type, id }) => {
    const stamp = findStamp(etched_type, id);
    // Engraving keeps the level and changes only the quality from ETCH to STAMP.
    const engraved = stamp?.quality === ETCH && likeOf(etched_type, stamp.level, STAMP);
    const price = engraved && prices.getEtchedCost(engraved.level);
    const item = findItem(player, epId);
    // With an epId, the item must wear this very stamp; without one, the payment below checks the
    // bag.
    const isThere = epId ? item?.stamps[STAMP_KINDS.indexOf(etched_type)] === id : true;
    if (!price || !isThere) return;
    const costs = [
      { costType: Kind.COIN, value: price.coin },
      { costType: Kind.ORANGE_JADE, value: price.jade },
    ];
    // A worn stamp is not in the bag, so it is replaced in its slot and only coins and jade are
    // paid; a loose one is part of the price.
    if (!pay(...costs, ...(item ? [] : [one(etched_type, stamp)]))) return;
    if (item) changeStamp(item, etched_type, engraved.ident);
    else gain(one(etched_type, engraved));
    const new_id = engraved.ident;
    send(Protocol.S_2_C_ETCHED_HOUSE_STAMP_UPGRADE, { epId, etched_type, new_id });
  });
});
