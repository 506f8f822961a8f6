/*
 * Sends the ids of the task table at login, all complete for veterans and all incomplete for
 * others.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { rowsOf } from '../../tables';
import { feature } from '../feature';

/**
 * Object keys are strings, while the message carries numbers.
 */
const ids = Object.keys(rowsOf('Task', 'Task')).map(Number);

/** The player's main tasks. */
export default feature((player, { send, atLogin }) => {
  const is_complete = player.isVeteran ? 1 : 0;

  atLogin(() =>
    send(Protocol.S_2_C_LOAD_NEW_TASK, {
      new_task_info_ary: ids.map((task_id) => ({ task_id, is_complete })),
    }),
  );
});
