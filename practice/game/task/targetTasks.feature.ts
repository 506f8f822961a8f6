/*
 * Shows the player the first few targets that suit his level and are not drawn yet. Drawing one
 * makes room for the next in table order.
 */
import { Protocol } from '@/network/protocol/Protocol';
import type { TaskRow } from '@/static_data/Task';
import { rowsOf } from '../../tables';
import { feature } from '../feature';
import { TaskBook } from './TaskBook';

const rows = Object.values(rowsOf<TaskRow>('Task', 'Task')).filter(({ isTarget }) => isTarget);
/** Number of open targets. */
const AT_ONCE = 3;

/** Next targets of the player. */
export default feature((player, { on, send, atLogin, gain }) => {
  const book = new TaskBook(player);
  const drawn = new Set<number>();
  // The list as last sent, so that a deed which changes nothing visible sends nothing.
  let told = '';

  const current = () =>
    rows
      .filter(({ ident, openLevel }) => !drawn.has(ident) && player.level >= openLevel)
      .slice(0, AT_ONCE);
  const states = () =>
    current().map((task) => ({ task_id: task.ident, is_complete: Number(book.isDone(task)) }));
  const tell = () => {
    const new_task_info_ary = states();
    told = JSON.stringify(new_task_info_ary);
    send(Protocol.S_2_C_LOAD_NEW_TASK, { new_task_info_ary });
  };

  atLogin(tell);
  player.deeds.onAdd(() => {
    if (JSON.stringify(states()) !== told) tell();
  });

  on(Protocol.C_2_S_DRAW_NEW_TASK_REWARD, ({ task_id }) => {
    // Looking only among the open targets also refuses those already drawn or still to come.
    const task = current().find(({ ident }) => ident === task_id);
    if (!task || !book.isDone(task)) return;
    // Must precede tell, which would otherwise list the drawn target again.
    drawn.add(task_id);
    gain(...task.Reward);
    send(Protocol.S_2_C_DRAW_NEW_TASK_REWARD, { task_id });
    tell();
  });
});
