/*
 * Turns the player's daily deeds into points and prizes. Deeds are read from player.deeds; a
 * finished task pays its rewards and adds credit, and enough credit opens chests. What has been
 * paid today is kept in DailyCounts, whereas the check-in days and the choice of doubling stay in
 * the closure from one day to the next. Refused claims of tasks and chests are answered with the
 * present state.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_VitalityInfo } from '@/network/protocol/ProtocolVitality';
import { DOUBLE_PRICE, lineFor, prizesOfDay, TAKEN } from '@/rules/vitality';
import { LivenessJson, type LivenessTaskRow } from '@/static_data/LivenessJson';
import { DailyCounts } from '../DailyCounts';
import { feature } from '../feature';
import { table } from '../table';
import { endOf, secondsSince } from '../time';

const DAY = 86_400;
const liveness = table(LivenessJson);
const tasks = liveness.getItemByKey('Task');
const rewards = liveness.getItemByKey('RewardList')[0].LivenessReward;
const checkins = liveness.getItemByKey('CheckinList')[0].Checkin;
/** Login days of a veteran account, with its last prize not yet taken. */
const VETERAN_DAYS = 13;

/** End of the server's day, in seconds since 1970. */
const endOfDay = () => Math.ceil(endOf(DAY - (secondsSince(0) % DAY)) / 1000);

/** Points for daily activities, and their rewards. */
export default feature((player, { on, send, atLogin, pay, gain }) => {
  const today = new DailyCounts();
  let checkinDays = player.isVeteran ? VETERAN_DAYS : 0;
  // A veteran starts with 13 days and 12 prizes taken, so one is waiting; a new account starts
  // with 0 and 0.
  let checkinRewardTaken = Math.max(0, checkinDays - 1);
  let selectDouble = 0;

  /** Tasks and chests, which differ in the new world. */
  const chestsNow = () => {
    const list = player.isAbroad ? 'RLLivenessList' : 'LivenessList';
    return Object.values(liveness.getItemByKey(list)[0].Liveness);
  };
  // Progress stops at the total: 7 deeds for a task of 5 count as 5, so a finished task can be
  // told by equality. TAKEN must differ from the total, or a paid task would be ready again.
  const countOf = ({ goal, ident, total }: LivenessTaskRow) =>
    today.get(`task ${ident}`) ? TAKEN : Math.min(total, player.deeds.today(goal));
  const tell = () =>
    send(Protocol.S_2_C_VITALITY_INFO, {
      ...new Protocol_S2C_VitalityInfo(),
      selectDouble,
      needCheckin: today.get('checkin') ? 0 : 1,
      resetTime: endOfDay(),
      inNationalWar: Number(player.isAbroad),
      checkinDays,
      checkinRewardTaken,
      credit: today.get('credit'),
      rewardTaken: today.get('chests'),
      VitalityItem: Object.values(tasks)
        .map((task) => ({ id: task.ident, num: countOf(task) }))
        .filter(({ num }) => num !== 0),
    });
  const give = (ids: string) => {
    // An unknown id, or one without a line for the player's level, is passed over in silence.
    for (const id of ids.split(',')) {
      const line = rewards[id] && lineFor(rewards[id], player.level);
      if (line) gain(line);
    }
  };

  /** Counts a login day, also for players who are online at midnight. */
  const arrive = () => {
    // Every keep-alive comes through here, so the check keeps the count at one a day.
    if (player.deeds.today('login') === 0) player.deeds.add('login');
  };

  atLogin(arrive);
  on(Protocol.C_2_S_KEEP_ALIVE, arrive);
  on(Protocol.C_2_S_VITALITY_LOAD, () => {
    arrive();
    tell();
  });

  on(Protocol.C_2_S_TASK_SELECT_DOUBLE_REWARD, ({ ident }) => {
    selectDouble = ident === 1 ? 1 : 0;
    send(Protocol.S_2_C_TASK_SELECT_DOUBLE_REWARD, { select_double: selectDouble });
  });
  on(Protocol.C_2_S_VITALITY_TASK_REWARD, ({ ident }) => {
    const task = tasks[ident];
    const isReady = task && player.level >= task.needlevel && countOf(task) === task.total;
    // pay() stands last because it takes the gold: it is reached only if the task is ready and
    // doubling is chosen.
    if (!isReady || (selectDouble && !pay({ costType: Kind.GOLD, value: DOUBLE_PRICE }))) {
      tell();
      return;
    }
    today.add(`task ${ident}`);
    today.add('credit', task.credit);
    // Runs once, or twice when doubled. The credit above is added once in both cases.
    for (let times = 0; times <= selectDouble; times++) give(task.rewards);
    send(Protocol.S_2_C_VITALITY_TASK_REWARD, { ident });
  });
  on(Protocol.C_2_S_VITALITY_TAKE_REWARD, ({ credit }) => {
    const chests = chestsNow();
    const place = chests.findIndex((chest) => chest.credit === credit);
    // Each chest has a bit by its place in the list: the first 1, the third 4, both together 5.
    // Adding works like setting the bit, since a chest already taken is turned away first.
    const bit = 1 << place;
    if (place < 0 || today.get('credit') < credit || today.get('chests') & bit) {
      tell();
      return;
    }
    today.add('chests', bit);
    give(chests[place].rewards);
    tell();
  });

  on(Protocol.C_2_S_VITALITY_CHECKIN, () => {
    if (today.get('checkin')) return;
    today.add('checkin');
    checkinDays++;
    checkinRewardTaken = checkinDays;
    give(prizesOfDay(checkins, checkinDays));
    tell();
  });
  on(Protocol.C_2_S_VITALITY_TAKE_CHECKIN_REWARD, ({ days }) => {
    // Only the prize of the latest check-in day can be fetched here, and only once.
    if (days === checkinDays && checkinRewardTaken < days) {
      checkinRewardTaken = days;
      give(prizesOfDay(checkins, days));
    }
    tell();
  });
});
