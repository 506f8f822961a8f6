/*
 * Opens the pop-up of an own general and checks that its change button sends the request for other
 * soldiers.
 */
import { testButtons } from '@test/buttons';
import { LEADER, loadLeader } from '@test/generals';
import { openView } from '@test/testStage';
import { ViewModule } from '@/core/enum/ViewModule';

async function openGeneral() {
  loadLeader(101, 201);
  return (await openView(ViewModule.GENERAL_INFO_POP_VIEW, LEADER, 101, true)).node;
}

testButtons([['change_btn', openGeneral, 'C_2_S_GENARAL_SET_BATTLE_SOLDIER']]);
