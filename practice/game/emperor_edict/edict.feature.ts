/*
 * Runs the season pass as a festival with seasons of 30 days. Most requests go through `wish`,
 * which answers with the full present state when its grant returns false. Deeds are only counted
 * outside; here each one makes `tellTasks` compare the lists and send them if they changed. All
 * handlers share `pass` and `knownDay`: `tell` sets the day, and `begin` replaces the pass and
 * puts the day back to 0 until the client loads again.
 */
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind, MAIL_TYPE } from '@/core/enum/TypeEnum';
import { seniorPass } from '@/login/channels/settings';
import { Protocol, type RequestId } from '@/network/protocol/Protocol';
import { LEVEL_PRICE, LEVELS_ON_SALE, markOf } from '@/rules/emperorEdict';
import { festival, makeRun, type Run } from '../activity/festivals';
import { daysPassed, seasonsPassed } from '../date';
import { findItem, rowOf, useItem } from '../equipment/items';
import { EdictPass } from './EdictPass';
import { edictOffer } from './edictOffer';

/** Length of a season in days. The first one began some days before the server. */
const SEASON = 30;
/**
 * Leaves 30 - 9 = 21 days of the first season.
 */
const BEFORE = 9;
/** Price of replacing a task. */
const REFRESH_PRICE = 10;
/** Initial progress of a veteran account, with some rewards not yet taken. */
const VETERAN = { levels: 11, points: 260, drawn: 10 };

/** Present season; a new one starts as soon as the last has ended. */
function seasonOf(): Run {
  // When 21 days have passed, `days` is 30, which gives season 1 at day 0. The part of the day
  // that has gone by is added below.
  const days = seasonsPassed() + BEFORE;
  return makeRun(Math.floor(days / SEASON), (days % SEASON) + (daysPassed() % 1), SEASON);
}

/** Season pass: tasks that count the player's usual deeds, and rewards for each level. */
export default festival(
  ACTIVITY_TYPE.PASSPORT,
  '天子诏',
  (player, service) => {
    const { on, claim, send, pay, gain, onPurchase, tellDay, today } = service;
    // Kept outside the pass, which each season replaces, so that a veteran's head start is given
    // only once.
    let isFirstSeason = true;
    let pass = new EdictPass(player);
    /** Day that the client has been told last; 0 before it has loaded this season. */
    let knownDay = 0;
    // Both task lists as last sent, so that a deed that changes neither causes no message.
    // Progress stops at the goal, so a third deed for a goal of 2 is such a case.
    let knownTasks = '';

    const tasksOf = (isDay: boolean) =>
      pass.tasksOf(isDay).map(({ row: { ident }, progress }) => ({ ident, progress }));
    const tellTasks = () => {
      const [day, week] = [tasksOf(true), tasksOf(false)];
      const news = JSON.stringify([day, week]);
      if (news === knownTasks) return;
      knownTasks = news;
      send(Protocol.S_2_C_PASSPORT_DAYLY_TASK_INFO, { PassPortTaskInfo: day });
      send(Protocol.S_2_C_PASSPORT_WEEK_TASK_INFO, { PassPortTaskInfo: week });
    };
    const tell = () => {
      knownDay = today();
      knownTasks = '';
      // The pass must stand at the present day before its info and tasks are read.
      pass.goTo(knownDay);
      send(Protocol.S_2_C_PASSPORT_INFO, pass.info);
      tellTasks();
    };
    /**
     * Handles a request. One that fails, or belongs to the last season, is answered with the
     * present state.
     */
    const wish = <Request extends object>(
      id: RequestId<Request>,
      grant: (request: Request) => boolean,
    ) =>
      claim(id, (request) => {
        if (knownDay === 0) tellDay();
        // Checked again because telling the day may have led to `tell`. While the day is still 0
        // the grant is skipped, so nothing is done to a pass that the client has not seen.
        if (knownDay === 0 || !grant(request)) tell();
      });
    /** Finds a task of the present day or week. */
    const findTask = (ident: number, isDay: boolean) =>
      knownDay === today() ? pass.find(ident, isDay) : undefined;

    claim(Protocol.C_2_S_PASSPORT_INFO, tell);
    wish(Protocol.C_2_S_PASSPORT_GET_LEVEL_REWARD, () => {
      const rewards = pass.takeRewards();
      // Nothing to take counts as a failure, which makes `wish` send the present state.
      if (rewards.length === 0) return false;
      gain(...rewards);
      send(Protocol.S_2_C_PASSPORT_GET_LEVEL_REWARD, { drawLevel: pass.drawLevel });
      return true;
    });
    wish(Protocol.C_2_S_PASSPORT_BUY_LEVEL, ({ level }) => {
      const isOnSale = LEVELS_ON_SALE.some((count) => count === level);
      // The offered counts are checked first, so a negative level never becomes a negative price.
      if (!isOnSale || !pay({ costType: Kind.GOLD, value: level * LEVEL_PRICE })) return false;
      gain({ costType: Kind.PASSPORT_POINT, value: pass.pointsFor(level) });
      pass.buyLevel += level;
      tell();
      return true;
    });

    wish(Protocol.C_2_S_PASSPORT_GET_TASK_REWARD, ({ bDayReward, ident }) => {
      const task = findTask(ident, bDayReward === 1);
      if (!task?.isReady) return false;
      const { Reward } = task.row;
      const addExp = Reward.find(({ costType }) => costType === Kind.PASSPORT_POINT)?.value ?? 0;
      // From here on `isReady` fails, so a repeated claim pays nothing.
      task.isTaken = true;
      gain(...Reward);
      send(Protocol.S_2_C_PASSPORT_GET_TASK_REWARD, { bDayReward, ident });
      send(Protocol.S_2_C_PASSPORT_ADDEXP, { addExp });
      return true;
    });
    wish(Protocol.C_2_S_PASSPORT_USE_SECRETORDER, ({ taskId, bDayTask }) => {
      const task = findTask(taskId, bDayTask === 1);
      // An order is not spent on a task that is already complete or taken.
      if (!task?.isOpen || pass.taskPoint === 0) return false;
      task.isOrdered = true;
      pass.usedOrders++;
      // Read after the count has gone up, so the client learns what is left after this order.
      const { taskPoint: task_point } = pass;
      send(Protocol.S_2_C_PASSPORT_USE_SECRETORDER, { taskId, bDayTask, task_point });
      return true;
    });
    const refresh = (ident: number, isDay: boolean): boolean => {
      const task = findTask(ident, isDay);
      const other = pass.otherTask(isDay);
      const isPossible = task?.isOpen && other !== undefined;
      // Payment is tried last, so no gold is lost if the task is closed or no other one exists.
      if (!isPossible || !pay({ costType: Kind.GOLD, value: REFRESH_PRICE })) return false;
      // The task object stays in its place. Progress now follows the new goal, and deeds already
      // done in the period count for it.
      task.row = other;
      tellTasks();
      return true;
    };
    wish(Protocol.C_2_S_PASSPORT_REFRESH_DAILY_TASK, ({ ident }) => refresh(ident, true));
    wish(Protocol.C_2_S_PASSPORT_REFRESH_WEEK_TASK, ({ ident }) => refresh(ident, false));

    const unlock = () => {
      pass.isSenior = true;
      send(Protocol.S_2_C_PASSPORT_RECHARGE, { senior: 1 });
      tell();
    };
    on(Protocol.C_2_S_PASS_PORT_SENIOR_UNLOCK, ({ ep_id }) => {
      const key = findItem(player, ep_id);
      const isKey = key !== undefined && rowOf(key).type === ITEM_TYPE.ITEM_PEERLESS_KEY;
      // The order of conditions matters: the item is used up only if it is the right key and the
      // rank is still locked.
      const isTurned = isKey && !pass.isSenior && useItem(player, send, ep_id);
      if (isTurned) unlock();
      send(Protocol.S_2_C_PASS_PORT_SENIOR_UNLOCK, { ep_id: isTurned ? ep_id : 0 });
    });
    onPurchase(({ gift }) => {
      if (gift === seniorPass.id) unlock();
    });
    player.deeds.onAdd(() => {
      // Skipped until the client has loaded the present day, since its lists would belong to
      // another one.
      if (knownDay === today()) tellTasks();
    });

    return {
      offer: () => edictOffer,
      tell,
      begin() {
        // Must come before the pass is replaced, or the rewards not yet taken would be lost with
        // it.
        const left = knownDay > 0 ? pass.takeRewards() : [];
        if (left.length > 0) {
          player.mailbox.post({
            type: MAIL_TYPE.MAIL_TYPE_SYS,
            title: '诏令收卷',
            content: '本季诏令已收卷入库。爱卿未及领取的赏赐，朕命人一并送到府上。',
            goods: left,
          });
        }
        pass = new EdictPass(player);
        pass.goTo(today());
        knownDay = 0;
        // Points are goods of the player and would outlive the old pass, so the whole amount is
        // taken away.
        gain({
          costType: Kind.PASSPORT_POINT,
          value: -player.goods.get(Kind.PASSPORT_POINT),
        });
        if (player.isVeteran && isFirstSeason) {
          gain({
            costType: Kind.PASSPORT_POINT,
            value: pass.pointsFor(VETERAN.levels) + VETERAN.points,
          });
          pass.drawLevel = markOf(VETERAN.drawn, false);
        }
        isFirstSeason = false;
      },
    };
  },
  seasonOf,
);
