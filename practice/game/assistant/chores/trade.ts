/*
 * Carries out daily chores of production, trade and games: caravans, workshop, smelting, hunting,
 * jars, task rewards and silver draws. Each chore first looks up how many runs remain, and a run
 * then makes its request and returns whether it worked. The small helpers at the end fetch the
 * state that both steps share. Follow-up requests, such as selling or killing animals, come after
 * the main one because they use its result.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { HUNTING_GAME_TYPE } from '@/core/enum/HuntingEnum';
import { AppointType } from '@/core/enum/TavernEnum';
import { ASSISTANT_SET_STATE, ASSISTANT_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { mayHunt, priceOfHunt } from '@/rules/hunting';
import { leftOf } from '@/rules/jars';
import { FIERCE_FIRE, TOUCH_OF_GOLD } from '@/rules/smelting';
import { priceOfFineWork } from '@/rules/workshop';
import { AppointNewJson } from '@/static_data/AppointNewJson';
import { hunterOf } from '../../hunting/hunterOf';
import { table } from '../../table';
import type { Chores, Errand } from './Chore';

const appointments = table(AppointNewJson);
const { NOR, ONE, TWO, THREE } = HUNTING_GAME_TYPE;

/** Chores for production, trade and games. */
export const tradeChores: Chores = {
  /** Free journeys of businessmen, after one free refresh. */
  [ASSISTANT_TYPE.TRAVELING]: {
    by: Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH,
    left: (errand) => {
      const caravan = caravanOf(errand);
      // Missing information is passed on as undefined rather than as a count of 0.
      return caravan && CommonConfig.DISPATCH_MAX_COUNT - caravan.dispatchNum;
    },
    once: (errand) => {
      const { ask } = errand;
      // The refresh must precede the dispatch to affect this journey. Once the counter has left 0,
      // later runs skip it, and the dispatch is tried whether or not the refresh was answered.
      if (caravanOf(errand)?.refreshNum === 0) {
        ask(
          Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_REFRESH,
          {},
          Protocol.S_2_C_ETCHED_HOUSE_CARAVAN_INFO,
        );
      }
      return !!ask(
        Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH,
        {},
        Protocol.S_2_C_ETCHED_HOUSE_CARAVAN_DISPATCH,
      );
    },
  },

  [ASSISTANT_TYPE.SPIN]: {
    by: Protocol.C_2_S_PRODUCT,
    left: (errand) => workshopOf(errand)?.produceNums,
    once: (errand) => {
      const { ask, choice } = errand;
      const { items = [], selCrit: critical = 0 } = workshopOf(errand) ?? {};
      // Sorts a copy, because sorting in place would reorder the list inside the information that
      // was looked up.
      const [dearest] = [...items].sort((one, other) => other.price - one.price);
      if (!dearest) return false;
      // The same item type and critical setting serve for making and for selling, so the sale
      // concerns what was just made.
      const request = { item_type: dearest.item_type, critical };
      const gold = priceOfFineWork(critical);
      const made = ask(Protocol.C_2_S_PRODUCT, request, Protocol.S_2_C_PRODUCT, gold);
      // Selling is an extra: its answer does not change whether the run succeeded.
      if (made && choice('s0')) ask(Protocol.C_2_S_SALE, request, Protocol.S_2_C_SALE);
      return !!made;
    },
  },

  [ASSISTANT_TYPE.SMELTING]: {
    by: Protocol.C_2_S_DO_SMELT,
    left: (errand) => furnaceOf(errand)?.times,
    once: (errand) => {
      const { ask, choice } = errand;
      const { selCrit, selGold } = furnaceOf(errand) ?? {};
      // The two options are priced separately and added up; with both closed, or without furnace
      // information, the smelting costs 0.
      const gold =
        (selCrit === ASSISTANT_SET_STATE.OPEN ? FIERCE_FIRE : 0) +
        (selGold === ASSISTANT_SET_STATE.OPEN ? TOUCH_OF_GOLD : 0);
      const answer = ask(Protocol.C_2_S_DO_SMELT, {}, Protocol.S_2_C_DO_SMELT, gold);
      const kinds = choice('s0') === ASSISTANT_SET_STATE.OPEN ? (answer?.item ?? []) : [];
      // The index in the list is the type of the product and the entry its amount: [0, 3] sells
      // only type 1, since nothing was made of type 0.
      for (const [type, count] of kinds.entries()) {
        if (count > 0) ask(Protocol.C_2_S_SELL_SMELT, { type }, Protocol.S_2_C_SELL_SMELT);
      }
      return answer?.result === 0;
    },
  },

  [ASSISTANT_TYPE.HUNT]: {
    by: Protocol.C_2_S_HUNTING_START,
    left: ({ look }) =>
      look(Protocol.C_2_S_HUNTING_COUNT_INFO, {}, Protocol.S_2_C_HUNTING_COUNT_INFO)?.leftCount,
    /** Uses the chosen quality, or the best one allowed. */
    once: ({ player, ask, choice }) => {
      const lord = hunterOf(player);
      // The order from THREE down to ONE makes `find` return the best quality. With TWO chosen,
      // TWO is tried first, then ONE, and NOR remains if the lord may hunt neither.
      const kinds = [THREE, TWO, ONE].filter((kind) => kind <= choice('s0'));
      const huntingType = kinds.find((kind) => mayHunt(kind, lord)) ?? NOR;
      const hunt = ask(
        Protocol.C_2_S_HUNTING_START,
        { huntingType },
        Protocol.S_2_C_HUNTING_START,
        priceOfHunt(huntingType, lord),
      );
      // The animals are known only from the answer to the start, so each is killed by its own
      // request afterwards. A refused start has no animals and skips the loop.
      for (const ident of hunt?.animalIds ?? []) {
        ask(Protocol.C_2_S_HUNTING_ANIMAL_KILL, { ident }, Protocol.S_2_C_HUNTING_FINISH);
      }
      return !!hunt;
    },
  },

  [ASSISTANT_TYPE.JAR]: {
    by: Protocol.C_2_S_PLAY_JAR_HIT,
    left: (errand) => boardOf(errand)?.hitCount,
    /** Breaks jars, and replaces them after the last one. */
    once: (errand) => {
      // The setting is also the index into the three boards below, so their order must match the
      // jar types.
      const jarType = errand.choice('s0');
      const { jarInfo, jarInfoAd, jarInfoSp } = boardOf(errand) ?? {};
      const [pos] = leftOf([jarInfo, jarInfoAd, jarInfoSp][jarType] ?? 0);
      // Compares with undefined because 0 is a valid position.
      if (pos === undefined) {
        errand.ask(Protocol.C_2_S_PLAY_JAR_RESET, { jarType }, Protocol.S_2_C_PLAY_JAR_RESET);
      }
      // After a reset the board is new, so the first position can be hit without reading the board
      // again.
      const request = { pos: pos ?? 0, jarType };
      return !!errand.ask(Protocol.C_2_S_PLAY_JAR_HIT, request, Protocol.S_2_C_PLAY_JAR_HIT);
    },
  },

  [ASSISTANT_TYPE.DayTask]: {
    by: Protocol.C_2_S_DRAW_DAY_TASK_REWARD,
    left: ({ look }) =>
      look(Protocol.C_2_S_LOAD_DAY_TASK, {}, Protocol.S_2_C_LOAD_DAY_TASK)?.remain_task_num,
    once: ({ ask }) =>
      !!ask(Protocol.C_2_S_DRAW_DAY_TASK_REWARD, {}, Protocol.S_2_C_DRAW_DAY_TASK_REWARD),
  },

  /** Free draws from the silver pool. */
  [ASSISTANT_TYPE.DELEGATE]: {
    by: Protocol.C_2_S_APPOINT_ITEM,
    left: ({ look }) => {
      const info = look(Protocol.C_2_S_LOAD_APPOINT_INFO, {}, Protocol.S_2_C_LOAD_APPOINT_INFO);
      // Only the free draws count; when `buy_num` has reached their number, the result is 0.
      return info && appointments.getFreeNum(AppointType.BT_SILVER) - info.buy_num;
    },
    once: ({ ask }) => {
      const request = { cost_type: AppointType.BT_SILVER, is_auto: 0 };
      return !!ask(Protocol.C_2_S_APPOINT_ITEM, request, Protocol.S_2_C_APPOINT_ITEM);
    },
  },
};

const caravanOf = ({ look }: Errand) =>
  look(
    Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH_INFO,
    {},
    Protocol.S_2_C_ETCHED_HOUSE_CARAVAN_INFO,
  );

const workshopOf = ({ look }: Errand) =>
  look(Protocol.C_2_S_LOAD_WORKSHOP, {}, Protocol.S_2_C_LOAD_WORKSHOP);

const furnaceOf = ({ look }: Errand) =>
  look(Protocol.C_2_S_LOAD_SMELT_INFO, {}, Protocol.S_2_C_LOAD_SMELT_INFO);

const boardOf = ({ look }: Errand) =>
  look(Protocol.C_2_S_PLAY_JAR_INFO, {}, Protocol.S_2_C_PLAY_JAR_INFO);
