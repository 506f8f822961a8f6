/*
 * Offers the main tasks whose predecessor is drawn and whose level is reached. The player accepts
 * a task, fulfils it and draws its reward, which in turn opens its successors. Progress does not
 * depend on acceptance, so a task may be complete as soon as it is accepted.
 */
import { TaskState } from '@/core/enum/TaskEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { TaskRow } from '@/static_data/Task';
import { rowsOf } from '../../tables';
import { feature } from '../feature';
import { TaskBook } from './TaskBook';

const rows = Object.values(rowsOf<TaskRow>('Task', 'Task')).filter(({ isTarget }) => !isTarget);
/** Level from which tasks are still open in a veteran account. */
const VETERAN_LEVEL = 200;

/** Main tasks, in several lines of successive ones. */
export default feature((player, { on, send, gain }) => {
  const book = new TaskBook(player);
  const accepted = new Set<number>();
  const drawn = new Set<number>();
  if (player.isVeteran) {
    // Counting these as drawn also opens their successors: a task from level 199 is over, one from
    // 200 can be offered.
    for (const { ident, openLevel } of rows) if (openLevel < VETERAN_LEVEL) drawn.add(ident);
  }

  // A task without a predecessor begins a line.
  const isOffered = ({ ident, after, openLevel }: TaskRow) =>
    !drawn.has(ident) && (!after || drawn.has(after)) && player.level >= openLevel;
  const tell = (task: TaskRow) => ({
    task_id: task.ident,
    is_complete: Number(book.isDone(task)),
    state: accepted.has(task.ident) ? TaskState.ACCEPT : TaskState.NOT_ACCEPT,
  });

  on(Protocol.C_2_S_LOAD_MAIN_TASK, () =>
    send(Protocol.S_2_C_LOAD_MAIN_TASK, { task_info_ary: rows.filter(isOffered).map(tell) }),
  );
  on(Protocol.C_2_S_ACCEPT_MAIN_TASK, ({ task_id }) => {
    // Accepting twice changes nothing, as the idents form a set.
    if (rows.some((task) => task.ident === task_id && isOffered(task))) accepted.add(task_id);
  });
  on(Protocol.C_2_S_CANCEL_MAIN_TASK, ({ task_id }) => {
    accepted.delete(task_id);
  });
  on(Protocol.C_2_S_DRAW_MAIN_TASK_REWARD, ({ task_id }) => {
    const task = rows.find(({ ident }) => ident === task_id);
    if (!task || !isOffered(task) || !accepted.has(task_id) || !book.isDone(task)) return;
    // Has to come before the successors are sought, since isOffered requires their predecessor to
    // be drawn.
    drawn.add(task_id);
    gain(...task.Reward);
    const next = rows.filter((one) => one.after === task_id && isOffered(one));
    send(Protocol.S_2_C_DRAW_MAIN_TASK_REWARD, { task_id, task_info_ary: next.map(tell) });
  });
});
