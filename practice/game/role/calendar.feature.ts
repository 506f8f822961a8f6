/*
 * Sends the date at login and then, on a keep-alive, only if a season has passed since `told`, the
 * count at the last sending.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { dateAfter, seasonsPassed } from '../date';
import { feature } from '../feature';

/** Tells the player the year and the season. */
export default feature((_player, { on, send, atLogin }) => {
  let told = 0;

  const tell = () => {
    told = seasonsPassed();
    send(Protocol.S_2_C_UPDATE_GAMETIME, dateAfter(told));
  };

  atLogin(tell);
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    if (seasonsPassed() > told) tell();
  });
});
