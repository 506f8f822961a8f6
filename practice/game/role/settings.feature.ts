/*
 * Holds the client's settings as one unread text in memory and returns the last one received at
 * each login.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';

/** Storage for the client's settings. */
export default feature((_player, { on, send, atLogin }) => {
  let settings = '';

  atLogin(() => send(Protocol.S_2_C_GAME_CONFIG, { config_info: settings }));
  on(Protocol.C_2_S_GAME_CONFIG, ({ config_info }) => {
    settings = config_info;
  });
});
