/*
 * Answers with fixed data: an empty list of confidants at login, and on request the default info
 * with surplusLookforCount set to 5.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ConfidantInfo } from '@/network/protocol/ProtocolConfidant';
import { feature } from '../feature';

/** The player's confidants; nobody has won one yet. */
export default feature((_player, { on, send, atLogin }) => {
  atLogin(() => send(Protocol.S_2_C_CONFIDANT_SEND_WELCOME, { setId: 0, ids: [] }));
  on(Protocol.C_2_S_CONFIDANT_INFO, () =>
    send(Protocol.S_2_C_CONFIDANT_INFO, {
      ...new Protocol_S2C_ConfidantInfo(),
      surplusLookforCount: 5,
    }),
  );
});
