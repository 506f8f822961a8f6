/*
 * Answers the request for the fleet's state with the player's id and fixed allowances; the
 * timestamp is read afresh at each request.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { now } from '../time';

/** Voyages of the player's merchant fleet. */
export default feature((player, { on, send }) => {
  on(Protocol.C_2_S_SEA_TRADE_LOAD_SELF_INFO, () =>
    send(Protocol.S_2_C_SEA_TRADE_LOAD_SELF_INFO, {
      accId: player.id,
      remainTime: 0,
      remainAccelerateNums: 10,
      remainRobNums: 5,
      remainVoyageNums: 3,
      cdTime: 0,
      seaTradeTimeStamp: now(),
    }),
  );
});
