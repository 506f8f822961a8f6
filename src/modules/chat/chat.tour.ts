/*
 * Names the views that a tour visits, the second with a ready answer to its request.
 */
import { answerTo, tour } from '@test/tour/Stop';
import { Protocol } from '@/network/protocol/Protocol';

const { C_2_S_FOLLOWER_INFO, S_2_C_FOLLOWER_INFO } = Protocol;

export default tour(
  { see: 'CHAT_VIEW' },
  {
    see: 'PREVIEW_ROLE_VIEW',
    with: answerTo(C_2_S_FOLLOWER_INFO, { player_name: '韦兴霸' }, S_2_C_FOLLOWER_INFO),
  },
);
