import { warnIfRefused } from '@/core/common/ask';
import { Protocol } from '@/network/protocol/Protocol';

/**
 * Options for requests about a person, which the server refuses with the state of the search and
 * the confidants.
 */
export const refusedByLady = {
  refusal: Protocol.S_2_C_CONFIDANT_INFO,
  onRefusal: warnIfRefused('confidant.changed'),
};
