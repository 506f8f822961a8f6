/*
 * Replaces a serving general with a recruit at the cost of a token, and pays back part of what was
 * spent on the old one. All conditions are checked before the token is taken; from then on the
 * exchange runs to its end. The investment has to be added up first, because the later steps
 * delete the records it is read from.
 */
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { inheritanceReturns, rewardOf } from '@/rules/generalReturns';
import { findItem, rowOf, takeItem } from '../equipment/items';
import { feature } from '../feature';
import { tellRecruits } from '../messages';
import { tellPower } from '../power';
import { removeGeneral } from './generals';
import { forgetInvestment, investmentIn, returnTables } from './investments';

/** Dismissal of a general in favour of a successor, who gets his place and goods. */
export default feature((player, { on, send, gain }) => {
  const { generals, recruits, seated } = player;

  on(Protocol.C_2_S_Inherit, ({ ep_db_id, demotion_general_id, inherit_general_id }) => {
    const token = findItem(player, ep_db_id);
    const general = generals.find(({ id }) => id === demotion_general_id);
    // The successor is looked up among the recruits, and must still be at level 1.
    const heir = recruits.get(inherit_general_id);
    const isToken = token && rowOf(token).type === ITEM_TYPE.ITEM_INHERIT_TOKEN;
    // Children of the player cannot be dismissed.
    const isChild = player.children.some((child) => child.general === general);
    const canGo = general && !isChild && !seated.has(general.id);
    // Taking the token comes last in the condition, so a request refused for another reason does
    // not cost one.
    if (!isToken || !canGo || heir?.level !== 1 || !takeItem(player, token)) return;
    const investment = investmentIn(player, general);
    // The row of the token sets the share that is returned.
    const { effectValue: percent } = rowOf(token);
    gain(...inheritanceReturns(returnTables, investment, heir.id, percent).map(rewardOf));
    removeGeneral(player, general.id, heir.id);
    // `removeGeneral` has just handed the old general's troops to the heir. They are dropped
    // again, so he starts without them.
    player.troops.delete(heir.id);
    forgetInvestment(player, general);
    recruits.delete(heir.id);
    // He moves from the recruits to the serving generals as the same object.
    generals.push(heir);
    send(Protocol.S_2_C_Inherit, {
      ep_db_id,
      demotion_general_id,
      inherit_general_id,
      general: heir,
    });
    // The client does not update the recruits by itself.
    tellRecruits(player, send);
    if (player.mainGeneral === general.id) {
      player.mainGeneral = heir.id;
      send(Protocol.S_2_C_SET_MAIN_GENERAL, { ret: 0, general_id: heir.id });
    }
    tellPower(player, send);
  });
});
