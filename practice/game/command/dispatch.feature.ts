/*
 * Keeps a player's list of missions, sends his generals on them, and pays out goods once their
 * time is up. The list, the wish and the last id live in the closure and are shared by the
 * handlers. A mission's state is not stored but derived from its end, so each request compares
 * that time with the clock. A mission leaves the list when its prizes are taken, and the gap is
 * filled when the whole list is next sent. Refused requests are answered with that list.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { MATERIAL_TYPE } from '@/core/enum/CommandEnum';
import { REWARD_GOODS_TYPE as Kind, DISPATCH_STATUS_TYPE as Status } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { SingleDispatchTask } from '@/network/protocol/ProtocolCommand';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import {
  type Arms,
  chanceOfSuccess,
  comesAlone,
  DISPATCH_TIME,
  EACH_TASK_REFRESH_COST,
  fitSlots,
  MATERIAL_IDS,
  withOffice,
} from '@/rules/dispatch';
import { DispatchTaskJson } from '@/static_data/DispatchTaskJson';
import { EliteForceDispatchJson } from '@/static_data/EliteForceDispatchJson';
import { drawByWeight, roll } from '../dice';
import { feature } from '../feature';
import { soldierOf } from '../general/troops';
import { table } from '../table';
import { endOf, now, secondsUntil } from '../time';

const orders = Object.values(table(DispatchTaskJson).json);
const prizes = table(EliteForceDispatchJson);
const TASKS = 6;
const GRADES = [40, 30, 20, 10].map((weight, index) => ({ grade: index + 1, weight }));

/**
 * The grade of the order is also the largest number of generals that the mission accepts.
 */
interface Task {
  readonly id: number;
  readonly order: (typeof orders)[number];
  /** Generals on the mission, in the chosen order. */
  sent: readonly GeneralInfo[];
  /** End of the mission in milliseconds since 1970; 0 before its start. */
  end: number;
}

interface Item {
  id: number;
  num: number;
}

/** Missions of generals, which bring goods for elite forces. */
export default feature((player, { on, send, pay, gain }) => {
  let lastId = 0;
  // Id of the material that the player wants as the lucky prize; 0 means no wish.
  let wish = 0;
  let tasks: Task[] = [];

  // Draws an order of the grade that no listed mission has. The table needs more orders of a grade
  // than the list can hold of it, or there is nothing to choose from.
  const newTask = (grade = drawByWeight(GRADES)[0].grade): Task => {
    const known = new Set(tasks.map(({ order }) => order.ident));
    const choices = orders.filter((order) => order.grade === grade && !known.has(order.ident));
    return { id: ++lastId, order: choices[roll(choices.length)], sent: [], end: 0 };
  };
  // Each new mission is in the list before the next is drawn, so their orders differ.
  const fill = () => {
    while (tasks.length < TASKS) tasks.push(newTask());
  };
  const leave = (task: Task, sent: readonly GeneralInfo[], seconds = DISPATCH_TIME) => {
    task.sent = sent;
    task.end = endOf(seconds);
  };
  /** A veteran account has running and finished missions. */
  if (player.isVeteran) {
    // These grades admit the four and three generals sent below. The two slices take the last four
    // generals and the three before them, so nobody is on both missions.
    for (const grade of [4, 3]) tasks.push(newTask(grade));
    leave(tasks[0], player.generals.slice(-4));
    leave(tasks[1], player.generals.slice(-7, -4), 0);
  }
  /** Sends the missions, also as the answer to a refused request. */
  const tell = () => {
    fill();
    send(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_BEGIN, {});
    send(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST, {
      reward_choose1: wish ? MATERIAL_TYPE.SKILL : MATERIAL_TYPE.CANCEL,
      reward_choose2: wish,
      task: tasks.map(entryOf),
    });
    send(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_END, {});
  };

  /** Takes the result of a mission, and replaces it with another one. */
  const takePrizes = (task: Task): Item[] => {
    const { grade } = task.order;
    const [sure, lucky] = prizes.getItemById(grade)?.Reward ?? [];
    const office = player.buildings.get(BuildEnum.ARMY_OFFICE) ?? 0;
    const isWhole = roll(100) < chanceOfSuccess(grade, fits(task).filter(Boolean).length);
    const whole = withOffice(sure.num ?? 0, office);
    // A failed mission still brings half of the sure prize, rounded up: 5 becomes 3.
    const items = [{ id: sure.value, num: isWhole ? whole : Math.ceil(whole / 2) }];
    // This rate is a fraction from 0 to 1, unlike the chance above, which is in percent.
    if (lucky && Math.random() < (lucky.rate ?? 0)) {
      const id = wish || MATERIAL_IDS[roll(MATERIAL_IDS.length - 1)];
      const count = comesAlone(id) ? 1 : withOffice(lucky.num ?? 0, office);
      items.push({ id, num: count });
    }
    gain(...items.map(({ id, num }) => ({ costType: Kind.MATERIAL, value: id, num })));
    // Replaces the array instead of changing it, so a caller that is still going through the old
    // list is not disturbed.
    tasks = tasks.filter((other) => other !== task);
    return items;
  };

  on(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST, tell);

  on(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH, (request) => {
    const task = tasks.find(({ id }) => id === request.id);
    const { general_id1, general_id2, general_id3, general_id4 } = request;
    const ids = [general_id1, general_id2, general_id3, general_id4].filter((id) => id > 0);
    // Generals of a finished mission count as away too, until its prizes are taken.
    const away = new Set(tasks.flatMap(({ sent }) => sent.map(({ id }) => id)));
    const sent = player.generals.filter(({ id }) => ids.includes(id) && !away.has(id));
    // Each id must have found a free general of its own. An id given twice fails: [7, 7] finds one
    // general for two ids. Unknown generals, those who are away and an empty choice fail as well.
    const isValid = sent.length === ids.length && ids.length > 0;
    if (!task || task.end || !isValid || ids.length > task.order.grade) return tell();
    // The filter above returns the generals in the player's order; this restores the order of the
    // request, in which they take the slots.
    leave(
      task,
      ids.flatMap((id) => sent.find((general) => general.id === id) ?? []),
    );
    player.deeds.add('dispatch');
    const cd_time = now() + secondsUntil(task.end);
    send(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH, { id: task.id, cd_time });
  });

  on(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_CALLBACK_DISPATCH, ({ id }) => {
    const task = tasks.find((one) => one.id === id);
    if (!task || stateOf(task) !== Status.ING) return tell();
    // The mission keeps its id and order, and its generals are free again without a prize.
    Object.assign(task, { sent: [], end: 0 });
    send(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_CALLBACK_DISPATCH, { id });
  });

  on(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH, ({ id }) => {
    const task = tasks.find((one) => one.id === id);
    if (!task || stateOf(task) !== Status.GET) return tell();
    const answer = { id, rate: 1, items: takePrizes(task) };
    send(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH, answer);
  });
  on(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_REWARD, () => {
    // Adds up the same material from several missions, so 3 and 2 of one id become a single entry
    // of 5.
    const sums = new Map<number, number>();
    for (const { id, num } of tasks
      .filter((task) => stateOf(task) === Status.GET)
      .flatMap(takePrizes)) {
      sums.set(id, (sums.get(id) ?? 0) + num);
    }
    if (sums.size === 0) return tell();
    const items = [...sums].map(([id, num]) => ({ id, num }));
    send(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH_LIST, { rate: 1, items });
  });

  on(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH, ({ wishType, itemId }) => {
    const isKnown = MATERIAL_IDS.some((id) => id === itemId);
    if (wishType === MATERIAL_TYPE.SKILL && !isKnown) return tell();
    // Any other type clears the wish, whatever item came with it.
    wish = wishType === MATERIAL_TYPE.SKILL ? itemId : 0;
    const answer = { wishType, itemId: wish };
    send(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH, answer);
  });

  on(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_FLUSH_TASK, () => {
    const waiting = tasks.filter(({ end }) => end === 0);
    const price = waiting.length * EACH_TASK_REFRESH_COST;
    if (waiting.length > 0 && pay({ costType: Kind.GOLD, value: price })) {
      // Missions under way or finished stay. While the map runs, tasks is still the old list, so
      // no replaced order comes straight back.
      tasks = tasks.map((task) => (task.end ? task : newTask()));
    }
    tell();
  });
});

/**
 * Arms wanted in each slot, padded with 0: with four slots, '2,1' gives [2, 1, 0, 0].
 */
const needsOf = ({ order }: Task): number[] => {
  const arms = order.soldierType.split(',').map(Number);
  return Array.from({ length: CommonConfig.DISPATCH_GENERAL_MAX_COUNT }, (_, slot) => {
    return arms[slot] ?? 0;
  });
};

const armsOf = ({ soldier_id_1, soldier_id_2 }: GeneralInfo): Arms => [
  soldierOf(soldier_id_1)?.type ?? 0,
  soldierOf(soldier_id_2)?.type ?? 0,
];

const fits = (task: Task): boolean[] => fitSlots(needsOf(task), task.sent.map(armsOf));

function stateOf({ end }: Task): Status {
  // This test has to come first, since 0 lies in the past and would otherwise count as finished.
  if (end === 0) return Status.WILL;
  return Date.now() < end ? Status.ING : Status.GET;
}

/**
 * An empty slot gets the general id 0, and a mission that has not started the time 0. The field
 * ident carries the grade, while name_id carries the order's own id.
 */
function entryOf(task: Task): SingleDispatchTask {
  const fit = fits(task);
  return {
    id: task.id,
    ident: task.order.grade,
    name_id: task.order.ident,
    state: stateOf(task),
    fitNum: fit.filter(Boolean).length,
    cd_time: task.end && now() + secondsUntil(task.end),
    generals: needsOf(task).map((soldier_type, slot) => ({
      soldier_type,
      general_id: task.sent[slot]?.id ?? 0,
      isFitGeneral: Number(fit[slot]),
    })),
  };
}
