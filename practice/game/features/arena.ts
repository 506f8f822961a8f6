/*
 * Sends two fixed messages at login, one with the status of athletics and one that hides the king
 * cup; it handles no requests.
 */
import { KingState } from '@/core/enum/ChallengeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';

/** Duels and cups between players. */
export default feature((_player, { send, atLogin }) => {
  atLogin(() => {
    send(Protocol.S_2_C_ATHLETICS_STATUS, { is_local: 1, status: 1, master_address: '' });
    send(Protocol.S_2_C_KING_CUP_STATE, { state: KingState.HIDE });
  });
});
