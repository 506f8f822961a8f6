/*
 * Tells the client what the player owns: benefits and resources unasked at login, the jades,
 * delicacies and the store as soon as it requests them.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { tellBenefit, tellDelicacies, tellJades, tellResources, tellStore } from '../messages';

/** Sends all goods of the player. */
export default feature((player, { on, send, atLogin }) => {
  atLogin(() => {
    tellBenefit(player, send);
    tellResources(player, send);
  });
  on(Protocol.C_2_S_SHOW_JADES_NUM, () => tellJades(player, send));
  on(Protocol.C_2_S_LOAD_REWARD_RESOURCE_INFO, () => tellDelicacies(player, send));
  on(Protocol.C_2_S_LOAD_RESOURCE_WAREHOUSE, () => tellStore(player, send));
});
