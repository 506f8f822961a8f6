import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';

/** The player's children; he has none yet. */
export default feature((_player, { on, send }) => {
  on(Protocol.C_2_S_GENERAL_SCHOOL_CHILDREN_INFO, () =>
    send(Protocol.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO, { childs: [] }),
  );
});
