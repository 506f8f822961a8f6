/*
 * Answers the request for the first days' tasks with an empty list and an end time reckoned once,
 * at setup.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';

const DAY = 86_400;
const DAYS = 7;

/** Tasks for a role's first seven days. */
export default feature((player, { on, send }) => {
  // Seven days add 604,800 seconds.
  const endTime = player.createdAt + DAYS * DAY;

  on(Protocol.C_2_S_SEVEN_TASK_INFO, () =>
    send(Protocol.S_2_C_SEVEN_TASK_INFO, { endTime, day: 1, SevenTask: [] }),
  );
});
