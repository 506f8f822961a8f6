import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';

/** The player's corps; he has joined none. */
export default feature((_player, { send, atLogin }) => {
  atLogin(() =>
    send(Protocol.S_2_C_LOAD_CROPS_PERSON_INFO, { crops_state: 0, position_id: 0, crops_level: 0 }),
  );
});
