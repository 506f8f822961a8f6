/*
 * Maps each event to a starting level and a `keep` function that plays one visit by sending
 * protocol requests. `ask` takes a request, its payload and the message expected as the answer.
 * Some habits walk static tables and try each row; others first ask for the current state and act
 * on what came back. The module keeps no record between visits, so a reward may be asked for again
 * at the next one. In the sacrifice and the arrows, the exchanges come after the donations and the
 * sails.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { LaternEnum } from '@/core/enum/EventBattleEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { FOGS, FREE_SAILS } from '@/rules/borrowArrow';
import { OPEN_LIMIT_LV } from '@/rules/sacrifice';
import { HolyBattleTaskJson } from '@/static_data/HolyBattleTaskJson';
import { WorldBossAchieveReward } from '@/static_data/WorldBossAchieveReward';
import { OFFER as MERIT_OFFER } from '../../../practice/game/borrow_arrow/offer';
import { OFFER as HEAVEN, portionOf } from '../../../practice/game/sacrifice/offer';
import { table } from '../../../practice/game/table';
import { type Habits, repeat } from './Habit';

const { arrTasks, arrAchievements } = table(HolyBattleTaskJson);
const demonGifts = table(WorldBossAchieveReward).achieveRewards;
const WEEK = [1, 2, 3, 4, 5, 6, 7];
/** Level from which on the great events are open. */
const GREAT = 30;
/** Share of his goods that he sacrifices. */
const GIFT = 0.1;

/** Habits for events: the calendar's gifts, and the games of the great events. */
export const eventHabits: Habits = {
  calendar: {
    from: 10,
    keep({ ask }) {
      const { C_2_S_GET_SEVEN_DAYS_LOGIN_REWARD, S_2_C_GET_SEVEN_DAYS_LOGIN_REWARD } = Protocol;
      const answer = S_2_C_GET_SEVEN_DAYS_LOGIN_REWARD;
      ask(Protocol.C_2_S_ACTIVITY_SIGN_IN, { is_resign: 0 }, Protocol.S_2_C_ACTIVITY_SIGN_IN);
      // Tries the seven days without checking which one is due. The results are not read, so a day
      // without an answer does not hold back the next.
      for (const day of WEEK) ask(C_2_S_GET_SEVEN_DAYS_LOGIN_REWARD, { day }, answer);
    },
  },

  holyBattle: {
    from: CommonConfig.HOLY_BATTLE_OPEN_LEVEL,
    keep({ ask }) {
      const { C_2_S_HOLY_BATTLE_ATTACK_GUARD, S_2_C_HOLY_BATTLE_ATTACK_GUARD } = Protocol;
      // Without an answer, or without guards in it, the list is empty: the attacks are skipped,
      // but the rewards below are still claimed.
      const { secretGuard = [] } =
        ask(Protocol.C_2_S_HOLY_BATTLE_INFO, {}, Protocol.S_2_C_HOLY_BATTLE_INFO) ?? {};
      for (const { guardType, index } of secretGuard) {
        const request = { guardType, index, multiple: 0 };
        ask(C_2_S_HOLY_BATTLE_ATTACK_GUARD, request, S_2_C_HOLY_BATTLE_ATTACK_GUARD);
      }
      const { C_2_S_HOLY_BATTLE_GET_REWARD, S_2_C_HOLY_BATTLE_GET_REWARD } = Protocol;
      // The position in this array becomes `isTask`: 0 for achievements, 1 for tasks. Swapping the
      // two lists would send each ident under the wrong flag.
      for (const [isTask, goals] of [arrAchievements, arrTasks].entries()) {
        for (const { ident } of goals) {
          ask(C_2_S_HOLY_BATTLE_GET_REWARD, { isTask, ident }, S_2_C_HOLY_BATTLE_GET_REWARD);
        }
      }
    },
  },

  /** Lets the assistant fight the demon, and collects the rewards. */
  demon: {
    from: CommonConfig.TIGER_PRISON_PASS_OPEN_LEVEL,
    keep({ ask }) {
      const { C_2_S_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD: CLAIM } = Protocol;
      const answer = Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD;
      // Asks for each row of the gift table whether or not its goal is reached, since progress is
      // not looked up here.
      for (const { ident } of demonGifts) ask(CLAIM, { ident, is_double: 0 }, answer);
    },
  },

  edict: {
    from: 8,
    keep({ ask }) {
      const { C_2_S_PASSPORT_INFO, S_2_C_PASSPORT_DAYLY_TASK_INFO } = Protocol;
      const { C_2_S_PASSPORT_GET_TASK_REWARD, S_2_C_PASSPORT_GET_TASK_REWARD } = Protocol;
      // The order sets `bDayReward` below: the week's list has index 0, the day's list index 1.
      const lists = [Protocol.S_2_C_PASSPORT_WEEK_TASK_INFO, S_2_C_PASSPORT_DAYLY_TASK_INFO];
      for (const [bDayReward, list] of lists.entries()) {
        // The same info request is sent once per list; the third argument picks which of its
        // answers is read. A missing answer gives an empty list and so no claims.
        for (const { ident } of ask(C_2_S_PASSPORT_INFO, {}, list)?.PassPortTaskInfo ?? []) {
          const request = { bDayReward, ident };
          ask(C_2_S_PASSPORT_GET_TASK_REWARD, request, S_2_C_PASSPORT_GET_TASK_REWARD);
        }
      }
      const { C_2_S_PASSPORT_GET_LEVEL_REWARD, S_2_C_PASSPORT_GET_LEVEL_REWARD } = Protocol;
      ask(C_2_S_PASSPORT_GET_LEVEL_REWARD, {}, S_2_C_PASSPORT_GET_LEVEL_REWARD);
    },
  },

  sacrifice: {
    from: OPEN_LIMIT_LV,
    keep({ player, ask }) {
      const { C_2_S_SACRIFICE_HEAVEN_DONATE, S_2_C_SACRIFICE_HEAVEN_DONATE } = Protocol;
      for (const {
        rewards: [portion],
      } of HEAVEN.donate) {
        const [itemType, itemId] = portion;
        const itemNum = portionOf(portion, player.level);
        const request = { itemType, itemId, itemNum };
        // Skips a portion above a tenth of the stock. With 1000 in stock, the limit is 100: a
        // portion of 90 is given, one of 150 is not. The stock is read again for each portion, so
        // earlier gifts can lower the limit.
        if (itemNum > GIFT * player.goods.get(itemType)) continue;
        ask(C_2_S_SACRIFICE_HEAVEN_DONATE, request, S_2_C_SACRIFICE_HEAVEN_DONATE);
      }
      const { C_2_S_SACRIFICE_HEAVEN_REWARD_BOX, S_2_C_SACRIFICE_HEAVEN_COUNTRY_REWARD_BOX } =
        Protocol;
      for (const { donate: box } of HEAVEN.nation) {
        const answer = S_2_C_SACRIFICE_HEAVEN_COUNTRY_REWARD_BOX;
        ask(C_2_S_SACRIFICE_HEAVEN_REWARD_BOX, { box }, answer);
      }
      // Shop places count from 1, array keys from 0. The keys are walked backwards, so three
      // offers are tried as 3, 2, 1 and the last row has first call on the contributions.
      for (const place of [...HEAVEN.contributionExchange.keys()].reverse()) {
        const request = { shopIndex: place + 1, num: 1 };
        const { C_2_S_SACRIFICE_HEAVEN_BUY, S_2_C_SACRIFICE_HEAVEN_BUY } = Protocol;
        repeat(() => ask(C_2_S_SACRIFICE_HEAVEN_BUY, request, S_2_C_SACRIFICE_HEAVEN_BUY));
      }
    },
  },

  /** Helps callers, and lets a lantern rise if it costs nothing. */
  lantern: {
    from: 100,
    keep({ ask }) {
      const { C_2_S_LATERN_INFO, S_2_C_LATERN_PLAYER_INFO } = Protocol;
      const caller = ask(C_2_S_LATERN_INFO, {}, S_2_C_LATERN_PLAYER_INFO);
      const { C_2_S_LATERN_ASSIST, S_2_C_LATERN_ASSIST } = Protocol;
      // Without an answer there is nobody to help, but the lanterns below are still tried.
      if (caller) {
        const request = { acc_id: caller.acc_id, server_id_len: 0, server_id: '' };
        ask(C_2_S_LATERN_ASSIST, request, S_2_C_LATERN_ASSIST);
      }
      for (const select of [LaternEnum.SENIOR, LaternEnum.ORDINARY]) {
        const request = { select, index: 0 };
        ask(Protocol.C_2_S_LATERN_SELECT, request, Protocol.S_2_C_LATERN_INFO);
      }
    },
  },

  arrows: {
    from: GREAT,
    keep({ ask }) {
      const { C_2_S_BORROW_ARROWS_SAIL, S_2_C_BORROW_ARROWS_BACK } = Protocol;
      const sail = () => {
        // Drawn inside the callback, so each sail gets its own fog. `Math.random()` stays below 1,
        // which keeps the level within 0 and `FOGS.length - 1`.
        const level = Math.floor(Math.random() * FOGS.length);
        return ask(C_2_S_BORROW_ARROWS_SAIL, { level }, S_2_C_BORROW_ARROWS_BACK);
      };
      repeat(sail, FREE_SAILS);
      // `toReversed` copies the list, so the shared offer table keeps its order while the last
      // exchanges are tried first.
      for (const { index } of MERIT_OFFER.exchange.toReversed()) {
        const { C_2_S_BORROW_ARROWS_EXCHANGE_AWARD: TRADE } = Protocol;
        const answer = Protocol.S_2_C_BORROW_ARROWS_EXCHANGE_AWARD;
        repeat(() => ask(TRADE, { index, num: 1 }, answer));
      }
    },
  },

  /** Opens the box with the key of the day, and turns the dial. */
  sevenStars: {
    from: GREAT,
    keep({ ask }) {
      const { C_2_S_ACTIVITY_ROTARY_DRAW_LOAD, S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD } = Protocol;
      const { C_2_S_ACTIVITY_ROTARY_DRAW_THIRD, S_2_C_ACTIVITY_ROTARY_DRAW_THIRD } = Protocol;
      for (const activityType of [ACTIVITY_TYPE.SEVENSTAR_BOX, ACTIVITY_TYPE.SEVENSTAR_SPIN]) {
        const answer = S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD;
        // The draw that follows has an empty payload, so this load is the one request that names
        // the activity. The two must stay paired, load first, for each type.
        ask(C_2_S_ACTIVITY_ROTARY_DRAW_LOAD, { activityType }, answer);
        ask(C_2_S_ACTIVITY_ROTARY_DRAW_THIRD, {}, S_2_C_ACTIVITY_ROTARY_DRAW_THIRD);
      }
    },
  },
};
