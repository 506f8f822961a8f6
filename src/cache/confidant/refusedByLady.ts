import { Protocol } from '@/network/protocol/Protocol';
import { warn } from '@/utils/warn';

/** A server that cannot do something with somebody tells where the player is and who his confidants are. */
export const refusedByLady = {
  refusal: Protocol.S_2_C_CONFIDANT_INFO,
  onRefusal: () => warn('confidant.changed'),
};
