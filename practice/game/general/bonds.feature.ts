/*
 * Answers a query about one general with the progress that bondsOf derives from his current
 * values; a general the player does not own gets no reply.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { bondsOf } from './bonds';

/** Bonds between the player's generals. */
export default feature(({ generals }, { on, send }) => {
  on(Protocol.C_2_S_SWORN_CONDITION_INFO, ({ general_id }) => {
    const general = generals.find(({ id }) => id === general_id);
    if (general) send(Protocol.S_2_C_SWORN_CONDITION_INFO, { general_id, items: bondsOf(general) });
  });
});
