/*
 * Changes the three rates of a piece of equipment by separate routes. Gold, a sacrificed item or a
 * stone puts an offer into a map, and the item keeps its rates until that offer is taken; silver
 * writes new rates at once. The slot holds the id of the item being worked on: the gold and
 * sacrifice route must name that same item, stones and the decision on an offer use the slot
 * alone, and silver takes the id from its request. Requests are checked first and paid last, so a
 * refused one costs nothing.
 */
import { BuildEnum } from '@/core/enum/BuildEnum';
import { RebuildType } from '@/core/enum/EquipmentRebuildEnum';
import { ATTACK_TYPE, ITEM_TYPE } from '@/core/enum/ItemEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import {
  ceilingOfRates,
  changeOfOther,
  freeGoldRebuilds,
  GOLD_REBUILD_VIP,
  goldRebuildPrice,
  MOST_LOCKS,
  NO_OFFER,
  priceOfRate,
  REBUILD_QUALITY,
  stoneFor,
  TOP_RATE,
  topRateByStones,
} from '@/rules/rebuild';
import { AttrStoneJson } from '@/static_data/AttrStoneJson';
import { roll } from '../dice';
import { feature } from '../feature';
import { table } from '../table';
import type { Item } from './Item';
import { findItem, isLoose, rowOf, useItem } from './items';

type Rate = keyof Item['rates'];
/** Offered changes to an item's rates, until the player accepts them. */
interface Offer {
  /** Whether a stone was spent on it; then it is never dropped. */
  isByStone: boolean;
  /**
   * Differences to add to the rates, not new values. A missing rate has no offer, whereas 0 is an
   * offer that leaves the rate as it is, for instance for a locked one.
   */
  changes: Partial<Record<Rate, number>>;
}

/** Name of the daily counter. */
const FOR_GOLD = 'rebuilds for gold';
/** Index of the item's slot; the other one is for a sacrificed item. */
const ITEM_PLACE = 1;
/**
 * Kinds of attribute as requests and stones name them. Looking up an unknown kind gives undefined,
 * which the callers use to refuse it.
 */
const RATES = new Map<number, Rate>([
  [ATTACK_TYPE.CRIT, 'crit'],
  [ATTACK_TYPE.BATE_BACK, 'beatBack'],
  [ATTACK_TYPE.DEC_INJURE, 'decInjure'],
]);

const { json: stones } = table(AttrStoneJson);
const stoneRows = Object.values(stones);
const retOf = (isDone: boolean) => ({ ret: isDone ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED });

/** Changes of an item's rates, for silver, gold, another item or stones. */
export default feature((player, { on, send, pay }) => {
  // An epid of 0 means an empty slot. The rebuild_type is just repeated to the client by the load
  // info; a rebuild follows the type in its own request.
  const slot = { epid: 0, rebuild_type: RebuildType.NORMAL_REBUILD };
  /** Offers by item, which outlast its stay in the slot. */
  const offers = new WeakMap<Item, Offer>();

  // Looks the item up anew at each request, because the slot holds an id and the item may have
  // gone since it was put there. The comparison of types relies on equipment having the numbers up
  // to ITEM_JEWELRY.
  const findRebuildable = (id: number): Item | undefined => {
    const item = findItem(player, id);
    if (!item || item.isTemporary) return undefined;
    const { type, qualityType } = rowOf(item);
    return type <= ITEM_TYPE.ITEM_JEWELRY && qualityType >= REBUILD_QUALITY ? item : undefined;
  };
  const tellOffer = (item: Item | undefined) => {
    const { crit, beatBack, decInjure } = (item && offers.get(item)?.changes) ?? {};
    return {
      epcritrate: crit ?? NO_OFFER,
      epbeatbackrate: beatBack ?? NO_OFFER,
      epdecinjurerate: decInjure ?? NO_OFFER,
    };
  };

  // Adds the offer to the rates and forgets it. The range is applied again here, since silver may
  // have moved the rates after the offer was rolled: a change of -5 rolled at 40 must stop at 0 if
  // the rate is 3 by now. The result is false if there was no offer.
  const take = (item: Item): boolean => {
    const { changes } = offers.get(item) ?? {};
    for (const rate of RATES.values()) {
      item.rates[rate] = withinRange(item.rates[rate] + (changes?.[rate] ?? 0));
    }
    return offers.delete(item);
  };
  /** Applies an offer from a stone before another action replaces it. */
  const keepStone = (item: Item) => {
    if (offers.get(item)?.isByStone) take(item);
  };

  on(Protocol.C_2_S_REBUILD_EQUIPMENT_LOAD_INFO, () => {
    const item = findRebuildable(slot.epid);
    const epid = item?.id ?? 0;
    const offer = tellOffer(item);
    // The epid has to follow the spread of the slot, so that 0 replaces the id of an item that is
    // no longer found.
    send(Protocol.S_2_C_REBUILD_EQUIPMENT_LOAD_INFO, {
      ...slot,
      epid,
      ...offer,
      oblation_epid: 0,
      rate: 0,
      goldRebuildNum: player.today.get(FOR_GOLD),
    });
  });
  on(Protocol.C_2_S_REBUILD_EQUIPMENT_PUT, ({ epid, type }) => {
    const isDone = type === ITEM_PLACE && findRebuildable(epid) !== undefined;
    // A refused item leaves the earlier one in the slot.
    if (isDone) slot.epid = epid;
    send(Protocol.S_2_C_REBUILD_EQUIPMENT_PUT_RET, retOf(isDone));
  });
  on(Protocol.C_2_S_REBUILD_EQUIPMENT_UNLOAD, ({ type }) => {
    // Clears the id but not the offer, which shows up again when the item is put back.
    if (type === ITEM_PLACE) slot.epid = 0;
    send(Protocol.S_2_C_REBUILD_EQUIPMENT_UNLOAD_RET, retOf(true));
  });
  on(Protocol.C_2_S_REBUILD_EQUIPMENT_CHANGE_TYPE, ({ type }) => {
    const isDone = type in RebuildType;
    if (isDone) slot.rebuild_type = type;
    send(Protocol.S_2_C_REBUILD_EQUIPMENT_CHANGE_TYPE_RET, retOf(isDone));
  });

  // Change for gold or another item

  const payGold = (locks: number): boolean => {
    const { vip_level } = player.info;
    const free = freeGoldRebuilds(vip_level, player.today.get(FOR_GOLD));
    const price = goldRebuildPrice(locks, free);
    // The VIP level is tested before pay is called, so a player below it loses nothing. Free
    // rebuilds also pass through pay and count for the day, which is what uses them up.
    const isPaid = vip_level >= GOLD_REBUILD_VIP && pay({ costType: Kind.GOLD, value: price });
    if (isPaid) player.today.add(FOR_GOLD);
    return isPaid;
  };
  const sacrifice = (id: number): boolean => {
    const item = findRebuildable(id);
    // The item in the slot can't be sacrificed for itself, and a locked one is spared. The item is
    // used up in the last step, after all these checks.
    const isFree = item && id !== slot.epid && !item.isLocked && isLoose(player, item);
    return Boolean(isFree) && useItem(player, send, id);
  };
  on(Protocol.C_2_S_REBUILD_EQUIPMENT_REBUILD, (request) => {
    const { epid, rebuild_type, oblation_epid, lockAttri1, lockAttri2 } = request;
    // A lock of 0 means that the field is unused.
    const locks = [lockAttri1, lockAttri2].filter((kind) => kind > 0);
    // Comparing the size of the set with the list refuses the same lock given twice: two equal
    // kinds make a set of 1 but a list of 2.
    const areLocksRight =
      locks.length <= MOST_LOCKS &&
      new Set(locks).size === locks.length &&
      locks.every((kind) => RATES.has(kind));
    const item = epid === slot.epid ? findRebuildable(epid) : undefined;
    // The order matters: payGold and sacrifice take something from the player, so they run after
    // the item and the locks have been accepted.
    const isPaid =
      item !== undefined &&
      areLocksRight &&
      ((rebuild_type === RebuildType.GOLD_REBUILD && payGold(locks.length)) ||
        (rebuild_type === RebuildType.EQUIPMENT_REBUILD && sacrifice(oblation_epid)));
    if (isPaid) {
      // Must come before the rolls and before the new offer is stored. A pending stone point on a
      // rate of 59 makes it 60, and the roll then starts from 60; otherwise the paid point would
      // be overwritten.
      keepStone(item);
      const changes = [...RATES].map(([kind, rate]) => [
        rate,
        locks.includes(kind) ? 0 : rollChange(item.rates[rate]),
      ]);
      offers.set(item, { isByStone: false, changes: Object.fromEntries(changes) });
      player.deeds.add('rebuild');
    }
    // After a refusal this still tells the offer that was open before, if the request named the
    // item in the slot.
    send(Protocol.S_2_C_REBUILD_EQUIPMENT_REBUILD_RET, {
      ...retOf(isPaid),
      ...tellOffer(item),
      lockAttri1,
      lockAttri2,
      goldRebuildNum: player.today.get(FOR_GOLD),
    });
  });
  on(Protocol.C_2_S_REBUILD_EQUIPMENT_UPDATE, () => {
    const item = findRebuildable(slot.epid);
    send(Protocol.S_2_C_REBUILD_EQUIPMENT_UPDATE_RET, retOf(item !== undefined && take(item)));
  });
  on(Protocol.C_2_S_REBUILD_EQUIPMENT_RESET, () => {
    const item = findRebuildable(slot.epid);
    const isDone = item !== undefined && offers.delete(item);
    send(Protocol.S_2_C_REBUILD_EQUIPMENT_RESET_RET, retOf(isDone));
  });

  // Change for silver

  const raise = (item: Item, kind: number, count: number): boolean => {
    // The kind is one of the keys of RATES, and no offer is involved: the rates change as soon as
    // the silver is paid.
    const chosen = RATES.get(kind);
    if (!chosen || count < 1) return false;
    const raised = item.rates[chosen] + count;
    // priceOfRate is the total up to a rate, so a raise costs the difference between two totals.
    const price = priceOfRate(raised) - priceOfRate(item.rates[chosen]);
    const isPaid =
      raised <= ceilingOfRates(player.buildings.get(BuildEnum.SHOP) ?? 0) &&
      pay({ costType: Kind.COIN, value: price });
    if (!isPaid) return false;
    for (const rate of RATES.values()) {
      // The other two rates move depending on the new value of the chosen one. That value was
      // computed before the loop, so the order of the rates doesn't matter.
      item.rates[rate] += rate === chosen ? count : changeOfOther(item.rates[rate], raised);
    }
    player.deeds.add('rebuild');
    return true;
  };
  on(Protocol.C_2_S_REBUILD_EQUIPMENT_NORMAL_REBUILD, ({ epid, rebuild_type, count }) => {
    const item = findRebuildable(epid);
    // In this request rebuild_type carries a kind of attribute, which raise looks up in RATES, and
    // not a RebuildType.
    const isDone = item !== undefined && raise(item, rebuild_type, count);
    const { crit = 0, beatBack = 0, decInjure = 0 } = item?.rates ?? {};
    send(Protocol.S_2_C_REBUILD_EQUIPMENT_NORMAL_REBUILD_RET, {
      ...retOf(isDone),
      epcritresult: crit,
      epbeatbackresult: beatBack,
      epdecinjureresult: decInjure,
    });
  });

  // Change with stones

  const inject = (item: Item, stoneId: number): boolean => {
    const kind = stones[stoneId]?.effectType;
    const rate = RATES.get(kind);
    if (!rate) return false;
    const offer = offers.get(item);
    // Counts a stone point that is still pending, as it will be applied below. A rate of 59 with
    // one point pending is judged as 60, both for the limit and for the choice of the stone.
    const value = item.rates[rate] + (offer?.changes[rate] ?? 0);
    // An open offer from gold or a sacrifice blocks stones, because keepStone wouldn't apply it
    // and the new offer would replace it.
    const isDone =
      (!offer || offer.isByStone) &&
      value < topRateByStones(player.level) &&
      stoneFor(stoneRows, kind, value)?.ident === stoneId &&
      pay({ costType: Kind.ATTSTONE, value: stoneId, num: 1 });
    if (!isDone) return false;
    // The earlier stone's point goes into the rates before its offer is overwritten.
    keepStone(item);
    offers.set(item, { isByStone: true, changes: { [rate]: 1 } });
    return true;
  };
  on(Protocol.C_2_S_REBUILD_EQUIPMENT_ATT_STONE, ({ stoneId }) => {
    const item = findRebuildable(slot.epid);
    const isDone = item !== undefined && inject(item, stoneId);
    // A stone id of 0 means that nothing has happened.
    const answer = { eqId: slot.epid, stoneId: isDone ? stoneId : 0 };
    send(Protocol.S_2_C_REBUILD_EQUIPMENT_ATT_STONE, answer);
  });
});

/** Random change of a rate; higher rates improve more rarely. */
function rollChange(rate: number): number {
  // The span shifts with the rate. If TOP_RATE were 100, a rate of 40 would get -6 to 8, and a
  // rate of 90 would get -11 to 3.
  const most = 2 + Math.ceil((TOP_RATE - rate) / 10);
  const least = -2 - Math.ceil(rate / 10);
  const change = least + roll(most - least + 1);
  // Returns the difference that remains after the limits: a rate of 1 with a change of -2 offers
  // -1, so the client is told what really happens.
  return withinRange(rate + change) - rate;
}

/**
 * A constant is not hoisted like a function, but its callers run while requests are handled, after
 * the module has loaded.
 */
const withinRange = (rate: number): number => Math.min(TOP_RATE, Math.max(0, rate));
