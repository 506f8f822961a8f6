import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';

/** The emperor's edict, a pass with tasks of its own. */
export default feature((_player, { send, atLogin }) => {
  atLogin(() => {
    send(Protocol.S_2_C_PASSPORT_DAYLY_TASK_INFO, { PassPortTaskInfo: [] });
    send(Protocol.S_2_C_PASSPORT_WEEK_TASK_INFO, { PassPortTaskInfo: [] });
  });
});
