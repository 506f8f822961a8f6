import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { inheritanceReturns, rewardOf } from '@/rules/generalReturns';
import { findItem, rowOf, takeItem } from '../equipment/items';
import { feature } from '../feature';
import { tellRecruits } from '../messages';
import { tellPower } from '../power';
import { removeGeneral } from './generals';
import { forgetInvestment, investmentIn, returnTables } from './investments';

/** Generals who leave for good, and whose place and goods somebody else takes over. */
export default feature((player, { on, send, gain }) => {
  const { generals, recruits, seated } = player;

  on(Protocol.C_2_S_Inherit, ({ ep_db_id, demotion_general_id, inherit_general_id }) => {
    const token = findItem(player, ep_db_id);
    const general = generals.find(({ id }) => id === demotion_general_id);
    const heir = recruits.get(inherit_general_id);
    const isToken = token && rowOf(token).type === ITEM_TYPE.ITEM_INHERIT_TOKEN;
    // Nobody gives a child away.
    const isChild = player.children.some((child) => child.general === general);
    const canGo = general && !isChild && !seated.has(general.id);
    if (!isToken || !canGo || heir?.level !== 1 || !takeItem(player, token)) return;
    const investment = investmentIn(player, general);
    const { effectValue: percent } = rowOf(token);
    gain(...inheritanceReturns(returnTables, investment, heir.id, percent).map(rewardOf));
    removeGeneral(player, general.id, heir.id);
    player.troops.delete(heir.id);
    forgetInvestment(player, general);
    recruits.delete(heir.id);
    generals.push(heir);
    send(Protocol.S_2_C_Inherit, {
      ep_db_id,
      demotion_general_id,
      inherit_general_id,
      general: heir,
    });
    // The client does not know that he has been recruited.
    tellRecruits(player, send);
    if (player.mainGeneral === general.id) {
      player.mainGeneral = heir.id;
      send(Protocol.S_2_C_SET_MAIN_GENERAL, { ret: 0, general_id: heir.id });
    }
    tellPower(player, send);
  });
});
