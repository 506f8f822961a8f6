/*
 * Runs a list of tasks spread over a role's first days and pays for each finished task and for
 * reaching certain totals. Progress is not stored here but derived from the player's deeds through
 * the task book, while two sets remember what has been taken. The client gets the whole state on
 * request, and unasked when a deed raises the number of finished tasks. Claims are checked against
 * the same derived state.
 */
import { SEVEN_DAY_TASK_TYPE as Task } from '@/core/enum/SevenDayTaskEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { type SevenDayTaskRow, SevenRegisterJson } from '@/static_data/SevenRegisterJson';
import type { Deed, Feat } from '@/static_data/TaskGoal';
import { daysPassed } from '../date';
import { feature } from '../feature';
import { table } from '../table';
import { TaskBook } from '../task/TaskBook';
import { endOf, secondsSince } from '../time';
import { isGrown } from '../whenGrown';

const DAY = 86_400;
const DRAWN = -1;
/** Day of the first week at which a veteran account starts. */
const VETERAN_DAY = 4;

const FROM_LEVEL = 5;

/** Deed or state that each kind of task counts. */
const GOALS: Partial<Record<Task, Deed | Feat>> = {
  [Task.LOGIN]: 'login',
  [Task.GENERAL_UPDATE]: 'general',
  [Task.UPGRAD]: 'forge',
  [Task.UPGRAD_SECOND]: 'forge',
  [Task.UPGRAD_THIRD]: 'forge',
  [Task.UPGRAD_FOURTH]: 'gear',
  [Task.TRANSFER]: 'soldiers',
  [Task.BUY_ORDER]: 'orders',
  [Task.UPDATE_BUILD]: 'build',
  [Task.MAIN_CITY_UPDATE]: 'build',
  [Task.MAIN_CITY_LEVEL]: 'city',
  [Task.MAIN_CITY_UPDATE_SEVEN]: 'city',
  [Task.GENERAL_ATTR]: 'talk',
  [Task.GENERAL_REWARD]: 'recruit',
  [Task.EPUIPMENT_MAKE]: 'rebuild',
  [Task.WOUND]: 'draft',
  [Task.TOWER]: 'tower',
  [Task.TOWER_FOURTH]: 'tower',
  [Task.TOWER_FIFTH]: 'tower',
  [Task.HULAO]: 'victory',
  [Task.SKILL_UPREADE]: 'skill',
  [Task.SKILL_UPREADE_SEVEN]: 'skill',
  [Task.EXCHANGE]: 'arena',
  [Task.EQUIPMENT]: 'dress',
};

const week = table(SevenRegisterJson);
const days = Object.values(week.getTasks());
const tasks = days.flatMap(({ Task: rows }) => Object.values(rows));
const boxes = Object.values(week.getRewards());

/** Tasks of a role's first seven days, with chests for the number of finished ones. */
export default feature((player, { on, send, gain }) => {
  // Three days back, so that today() starts at 4 for a veteran. The creation time is kept in
  // seconds and is turned into milliseconds here.
  const start = player.isVeteran ? endOf(-(VETERAN_DAY - 1) * DAY) : player.createdAt * 1000;
  /** Its days are those of the calendar, like the login days that it counts. */
  const firstDay = Math.floor(secondsSince(0, start) / DAY);
  // Counted from zero in whole days and then divided by 1000, because the message takes seconds.
  const endTime = Math.floor(endOf((firstDay + days.length) * DAY, 0) / 1000);
  const book = new TaskBook(player);
  const drawn = new Set<number>();
  const drawnBoxes = new Set<number>();
  // Number of finished tasks in the last message; deeds that do not raise it send nothing.
  let told = 0;

  const today = () => Math.floor(daysPassed()) - firstDay + 1;
  const progressOf = ({ ident, taskId, taskData: total }: SevenDayTaskRow) => {
    const goal = GOALS[taskId];
    // Must come before the real progress. Only zeros are filtered out of the message, so a taken
    // task stays in it with the value -1.
    if (drawn.has(ident)) return DRAWN;
    // A veteran account has logged in on each day.
    if (goal === 'login' && player.isVeteran) return Math.min(today(), total);
    return goal ? book.progressOf({ ident, goal, total }) : 0;
  };
  // The set is asked first because a taken task reports -1, which would otherwise count as
  // unfinished and lower the total for the chests.
  const isFinished = (task: SevenDayTaskRow) =>
    drawn.has(task.ident) || progressOf(task) >= task.taskData;
  const countFinished = () => tasks.filter(isFinished).length;

  /** Sends both messages that the client waits for, in this order. */
  const tell = () => {
    told = countFinished();
    send(Protocol.S_2_C_SEVEN_TASK_INFO, {
      endTime: isGrown(player, FROM_LEVEL) ? endTime : 0,
      day: today(),
      SevenTask: tasks
        .map((task) => ({ id: task.ident, value: progressOf(task) }))
        .filter(({ value }) => value !== 0),
    });
    send(Protocol.S_2_C_DRAW_SEVEN_TASK_NUM_INFO, { drawTaskNum: [...drawnBoxes] });
  };

  on(Protocol.C_2_S_SEVEN_TASK_INFO, tell);
  player.deeds.onAdd(() => {
    if (isGrown(player, FROM_LEVEL) && countFinished() > told) tell();
  });
  on(Protocol.C_2_S_DRAW_SEVEN_REWARD, ({ day, taskId }) => {
    const task = week.getTasksByDay(day)?.[taskId];
    // Tasks of past days can still be claimed, but those of later days stay closed even if their
    // goal is already reached.
    if (!task || day > today() || drawn.has(taskId) || !isFinished(task)) return;
    drawn.add(taskId);
    gain(...task.Reward);
    send(Protocol.S_2_C_DRAW_SEVEN_REWARD, { day, taskId });
  });
  on(Protocol.C_2_S_DRAW_SEVEN_TASK_NUM_REWARD, ({ taskNum }) => {
    const box = boxes.find((one) => one.taskNum === taskNum);
    // Each chest is compared with the total of finished tasks, which opening another chest does
    // not use up.
    if (!box || drawnBoxes.has(taskNum) || countFinished() < taskNum) return;
    drawnBoxes.add(taskNum);
    gain(...box.Reward);
    send(Protocol.S_2_C_DRAW_SEVEN_TASK_NUM_REWARD, { taskNum });
  });
});
