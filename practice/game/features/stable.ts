/*
 * Answers the horse request with the message's default values; rushTotalNum follows the spread, so
 * its 5 replaces the default.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_HorseInfo } from '@/network/protocol/ProtocolStable';
import { feature } from '../feature';

/** The player's horses; the stable is empty. */
export default feature((_player, { on, send }) => {
  on(Protocol.C_2_S_HORSE_INFO, () =>
    send(Protocol.S_2_C_HORSE_INFO, { ...new Protocol_S2C_HorseInfo(), rushTotalNum: 5 }),
  );
});
