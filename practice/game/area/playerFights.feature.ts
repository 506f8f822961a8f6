/*
 * Turns the request to attack a lord by name into a raid, which does the fighting; the result goes
 * unused here.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { neighbours } from '../homes';
import { raid } from './raids';

/** The player's attacks on other lords, by name. */
export default feature((player, service) => {
  service.on(Protocol.C_2_S_REQUEST_BATLE_PVP, ({ attacked_name }) => {
    const enemy = neighbours(service).find(({ name }) => name === attacked_name);
    raid(player, enemy, service);
  });
});
