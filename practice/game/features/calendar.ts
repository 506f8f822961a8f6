/*
 * Turns the days since this module was loaded into seasons, and tells the player at login and on
 * the first keep-alive after a season has ended.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { secondsSince } from '../time';

const SEASON_SECONDS = 86_400;
const SEASONS = 4;
const FIRST_YEAR = 184;

const start = Date.now();

/** The game's calendar, which begins with the server. */
export default feature((_player, { on, send, atLogin }) => {
  let told = 0;

  const tell = () => {
    // On day 9, told is 9, which gives year 186 and season 1.
    told = Math.floor(secondsSince(start) / SEASON_SECONDS);
    const year = FIRST_YEAR + Math.floor(told / SEASONS);
    send(Protocol.S_2_C_UPDATE_GAMETIME, { year, season: told % SEASONS });
  };

  atLogin(tell);
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    if (secondsSince(start) >= (told + 1) * SEASON_SECONDS) tell();
  });
});
