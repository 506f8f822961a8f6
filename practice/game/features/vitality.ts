/*
 * Answers the vitality request with default values, a check-in flag and the next reset. That is
 * the next multiple of 86,400: at 100,000 it is 172,800.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_VitalityInfo } from '@/network/protocol/ProtocolVitality';
import { feature } from '../feature';
import { now } from '../time';

const DAY = 86_400;

/** Points for what the player does every day. */
export default feature((_player, { on, send }) => {
  on(Protocol.C_2_S_VITALITY_LOAD, () =>
    send(Protocol.S_2_C_VITALITY_INFO, {
      ...new Protocol_S2C_VitalityInfo(),
      needCheckin: 1,
      resetTime: now() + DAY - (now() % DAY),
    }),
  );
});
