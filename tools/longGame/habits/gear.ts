/*
 * Improves the equipment that generals wear: stamps, casting, rebuilding, refining, exclusive
 * weapons and battle flags. Most habits start from `worn`, which filters the player's items anew
 * at each call, and send one request per item or per general. Where an upgrade can be repeated,
 * the callback given to `repeat` returns a value that is falsy once the step fails. `addStones` is
 * a sequence of its own that the rebuilding habit runs after raising the rates.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { ATTACK_TYPE, ITEM_TYPE } from '@/core/enum/ItemEnum';
import { ETCH_QUALITY, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { priceOfRate, TOP_RATE } from '@/rules/rebuild';
import { BattleFlagComposeJson } from '@/static_data/BattleFlagComposeJson';
import { ExclusiveWeaponDrawingJson } from '@/static_data/ExclusiveWeaponDrawingJson';
import { ItemCastJson } from '@/static_data/ItemCastJson';
import type { Item } from '../../../practice/game/equipment/Item';
import { rowOf } from '../../../practice/game/equipment/items';
import { STAMP_KINDS, stampsOf } from '../../../practice/game/etched_house/stamps';
import { table } from '../../../practice/game/table';
import { type Habits, type Lord, repeat } from './Habit';

const casts = table(ItemCastJson);
/**
 * The keys of the table are the weapon ids; as object keys they are strings, while the request
 * takes numbers.
 */
const drawings = Object.keys(table(ExclusiveWeaponDrawingJson).json).map(Number);
const flags = Object.values(table(BattleFlagComposeJson).json);
/** Share of his silver that a point of a rate may cost. */
const SMALL_PART = 0.02;
/** Item place for stones. */
const ITEM_PLACE = 1;

/**
 * Depends on the numeric order of `ITEM_TYPE`: types up to and including `ITEM_JEWELRY` count. An
 * item with `generalId` 0 belongs to nobody and is left out.
 */
const worn = ({ player }: Lord): Item[] =>
  player.items.filter((item) => item.generalId > 0 && rowOf(item).type <= ITEM_TYPE.ITEM_JEWELRY);

/** Adds all fitting stones to an item. */
function addStones({ player, ask }: Lord, { id: epid }: Item): void {
  const { C_2_S_REBUILD_EQUIPMENT_PUT, S_2_C_REBUILD_EQUIPMENT_PUT_RET } = Protocol;
  const { C_2_S_REBUILD_EQUIPMENT_ATT_STONE, S_2_C_REBUILD_EQUIPMENT_ATT_STONE } = Protocol;
  const { C_2_S_REBUILD_EQUIPMENT_UPDATE, S_2_C_REBUILD_EQUIPMENT_UPDATE_RET } = Protocol;
  // The item must be put in place first: the stone requests carry just a stone id and the update
  // carries nothing, so neither says which item is meant.
  ask(C_2_S_REBUILD_EQUIPMENT_PUT, { epid, type: ITEM_PLACE }, S_2_C_REBUILD_EQUIPMENT_PUT_RET);
  for (const [stoneId, count] of player.goods.thingsOf(Kind.ATTSTONE)) {
    const answer = S_2_C_REBUILD_EQUIPMENT_ATT_STONE;
    // Adds one stone at a time, at most as many as are owned. The callback yields the stone id
    // from the answer, or undefined if there was none.
    repeat(() => ask(C_2_S_REBUILD_EQUIPMENT_ATT_STONE, { stoneId }, answer)?.stoneId, count);
  }
  // Sent once after the last stone, and also when no stone was added.
  ask(C_2_S_REBUILD_EQUIPMENT_UPDATE, {}, S_2_C_REBUILD_EQUIPMENT_UPDATE_RET);
}

/** Habits for gear beyond forging. */
export const gearHabits: Habits = {
  stamps: {
    from: CommonConfig.STAMP_OPEN_LEVEL,
    keep(lord) {
      const { player, ask } = lord;
      const { C_2_S_ETCHED_HOUSE_AUTO_UPGRADE, S_2_C_ETCHED_HOUSE_AUTO_UPGRADE } = Protocol;
      const request = { quality: ETCH_QUALITY.ETCH };
      // Runs before the stock of stamps is read below, so stamps gained by the upgrade can be put
      // on in the same visit.
      ask(C_2_S_ETCHED_HOUSE_AUTO_UPGRADE, request, S_2_C_ETCHED_HOUSE_AUTO_UPGRADE);
      for (const item of worn(lord)) {
        // The position of a kind in `STAMP_KINDS` is also its slot in `item.stamps`, so the two
        // orders must agree.
        for (const [slot, etchedType] of STAMP_KINDS.entries()) {
          const stamps = stampsOf(etchedType);
          // An empty or unknown slot counts as value 0, so a stamp of any positive value improves
          // it.
          const present = stamps.find(({ ident }) => ident === item.stamps[slot])?.value ?? 0;
          // Picks the most valuable stamp in stock that beats the present one. With 20 in the slot
          // and stamps of 10, 30 and 50 in stock, it takes 50; with just the 10, `best` is
          // undefined and nothing is sent.
          const [best] = stamps
            .filter(
              ({ ident, value }) => value > present && player.goods.get(etchedType, ident) > 0,
            )
            .sort((one, other) => other.value - one.value);
          const brand = { epId: item.id, etchedType, level: best?.ident ?? 0 };
          const { C_2_S_ETCHED_HOUSE_BRAND, S_2_C_ETCHED_HOUSE_BRAND } = Protocol;
          if (best) ask(C_2_S_ETCHED_HOUSE_BRAND, brand, S_2_C_ETCHED_HOUSE_BRAND);
        }
      }
    },
  },

  casting: {
    from: CommonConfig.CAST_OPEN_LEVEL,
    keep(lord) {
      const stackOf = (kind: number) => lord.player.items.find((item) => item.kind === kind)?.id;
      for (const { id: srcEqid, kind } of worn(lord)) {
        const cast = casts.getItemByOriginalId(kind);
        if (!cast) continue;
        // A material that the player lacks is sent as 0; the request goes out all the same.
        const materialId1 = stackOf(cast.itemId1) ?? 0;
        const materialId2 = stackOf(cast.itemId2) ?? 0;
        const request = { srcEqid, materialId1, materialId2 };
        const { C_2_S_ETCHED_HOUSE_CASTING, S_2_C_ETCHED_HOUSE_CASTING } = Protocol;
        lord.ask(C_2_S_ETCHED_HOUSE_CASTING, request, S_2_C_ETCHED_HOUSE_CASTING);
      }
    },
  },

  /**
   * Rebuilds each item while a point costs little of his silver, then improves the other rates and
   * adds stones.
   */
  rebuilding: {
    from: 100,
    keep(lord) {
      const { player, ask } = lord;
      const { C_2_S_REBUILD_EQUIPMENT_NORMAL_REBUILD: REBUILD } = Protocol;
      const answer = Protocol.S_2_C_REBUILD_EQUIPMENT_NORMAL_REBUILD_RET;
      // Compares the price of one more point of crit with 2% of the silver. If the point costs
      // 500, 30,000 silver allows 600 and the request is sent; 20,000 allows 400 and it is not. An
      // answer counts as a raise only if its `ret` is 0.
      const raise = ({ id: epid, rates: { crit } }: Item) =>
        priceOfRate(crit + 1) - priceOfRate(crit) < SMALL_PART * player.goods.get(Kind.COIN) &&
        ask(REBUILD, { epid, rebuild_type: ATTACK_TYPE.CRIT, count: 1 }, answer)?.ret === 0;
      // `filter` is used for its effect: it tries one point on each item per round, where `some`
      // would stop at the first success. A round without any raise gives length 0.
      repeat(() => worn(lord).filter(raise).length, TOP_RATE);
      for (const item of worn(lord)) addStones(lord, item);
    },
  },

  refining: {
    from: CommonConfig.REFINE_EQUIPMENT_OPEN_LEVEL,
    keep(lord) {
      const { C_2_S_EQUIPMENT_EXTRA_ENCHANTING, S_2_C_EQUIPMENT_EXTRA_ENCHANTING } = Protocol;
      for (const { id: eqId } of worn(lord)) {
        const request = { eqId, effectType: 0 };
        lord.ask(C_2_S_EQUIPMENT_EXTRA_ENCHANTING, request, S_2_C_EQUIPMENT_EXTRA_ENCHANTING);
      }
    },
  },

  weapons: {
    from: CommonConfig.EXCLUSIVE_WEAPON_OPEN_LEVEL,
    keep(lord) {
      const { player, ask } = lord;
      for (const targetObject of drawings) {
        const { C_2_S_EXCLUSIVE_WEAPON_COMPOSE, S_2_C_EXCLUSIVE_WEAPON_COMPOSE } = Protocol;
        const request = { targetObject };
        // Composes the same weapon again while the answer reports success; a missing answer gives
        // undefined.
        repeat(
          () =>
            ask(C_2_S_EXCLUSIVE_WEAPON_COMPOSE, request, S_2_C_EXCLUSIVE_WEAPON_COMPOSE)?.success,
        );
      }
      // The set holds each general once, however many pieces he wears.
      const fighters = new Set(worn(lord).map(({ generalId }) => generalId));
      for (const general_id of fighters) {
        repeat(() => {
          // Read inside the callback because the request states the present rank and level: values
          // taken before the loop would be out of date after the first upgrade. A general without
          // a weapon starts from 0 and 0.
          const { ex_rank: rank = 0, ex_level: level = 0 } = player.weapons.get(general_id) ?? {};
          const request = { general_id, rank, level };
          const { C_2_S_EXCLUSIVE_WEAPON_UPGRADE, S_2_C_EXCLUSIVE_WEAPON_UPGRADE } = Protocol;
          return ask(C_2_S_EXCLUSIVE_WEAPON_UPGRADE, request, S_2_C_EXCLUSIVE_WEAPON_UPGRADE)
            ?.success;
        });
      }
    },
  },

  flags: {
    from: CommonConfig.BATTLE_FLAG_OPEN_LEVEL,
    keep(lord) {
      const { player, ask } = lord;
      const isFlag = (item: Item) => rowOf(item).type === ITEM_TYPE.ITEM_FLAG;
      // Flags that nobody carries add 0 to this list, which matches no fighter, since worn items
      // have a `generalId` above 0.
      const bearers = player.items.filter(isFlag).map(({ generalId }) => generalId);
      const fighters = new Set(worn(lord).map(({ generalId }) => generalId));
      for (const genaral_id of fighters) {
        if (bearers.includes(genaral_id)) continue;
        const { C_2_S_EQUIPMENT_EXTRA_FLAG_COMPOSE, S_2_C_EQUIPMENT_EXTRA_FLAG_COMPOSE } = Protocol;
        const answer = S_2_C_EQUIPMENT_EXTRA_FLAG_COMPOSE;
        // Tries the rows from the last to the first and stops at the first one that gets an
        // answer, so at most one flag is composed for each general.
        flags.findLast(({ ident }) => ask(C_2_S_EQUIPMENT_EXTRA_FLAG_COMPOSE, { ident }, answer));
        // Looked up after composing, so that the new flag can be found. A flag that was already
        // free serves too, even if nothing could be composed.
        const free = player.items.find((item) => isFlag(item) && item.generalId === 0);
        const request = { genaral_id, item_id: free?.id ?? 0 };
        if (free) ask(Protocol.C_2_S_EQUIP_ITEM, request, Protocol.S_2_C_ITEM_CHAGE_RES);
      }
      // Reads the items again, so flags handed out above are included, as are flags that nobody
      // carries. Each gets one upgrade request per visit.
      for (const { id: eqId } of player.items.filter(isFlag)) {
        const { C_2_S_BATTLE_FLAG_UPGRADE, S_2_C_BATTLE_FLAG_UPGRADE } = Protocol;
        ask(C_2_S_BATTLE_FLAG_UPGRADE, { eqId }, S_2_C_BATTLE_FLAG_UPGRADE);
      }
    },
  },
};
