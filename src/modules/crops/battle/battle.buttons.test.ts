/*
 * Checks that buttons of the sign-up board and the battle screen send their requests. declare
 * plays the server's news of a battle; openBoard, openBattle and openDuel build on it to reach a
 * state in which the button under test can act, and the table at the end pairs each button with
 * its opener and the expected request.
 */
import { open, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { settle } from '@test/testStage';
import { CropsPositionEnum, CropsStateEnum } from '@/core/enum/CropsEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { CorpBattleSignInMemberItemView } from '@/modules/crops/battle/CorpBattleSignInMemberItemView';
import { Protocol } from '@/network/protocol/Protocol';
import { ProtocolCorpBattle } from '@/network/protocol/ProtocolWorld';

const [OWN, FOE, XIANGYANG, BATTLE] = [7, 8, 32, 3];

/** Declares a battle of the player's corps at 20:05. */
function declare(): void {
  // The leader's position matters: the board shows the part of its bottom bar with the remove
  // button to leaders only.
  Object.assign(role.crops, {
    cropsId: OWN,
    cropsState: CropsStateEnum.CROPS,
    positionId: CropsPositionEnum.LEADER,
  });
  const corps = { attack_corp_id: OWN, defence_corp_id: FOE, battle_id: BATTLE };
  server.answer(Protocol.S_2_C_MUTIL_BATTLE_MSG, {
    world_area_id: XIANGYANG,
    battle_count: 1,
    corp_battles: [Object.assign(new ProtocolCorpBattle(), { hour: 20, minute: 5, ...corps })],
  });
}

/** Opens the sign-up board, on which one other member has signed up. */
async function openBoard(): Promise<Node> {
  declare();
  const board = await open(ViewModule.CORP_BATTLE_SIGN_VIEW)();
  // Area, hour and minute have to equal those in declare, or the board ignores the answer as one
  // for another battle.
  server.answer(Protocol.S_2_C_LOAD_MEMBER_INFO_FROM_MUTI_BATTLE, {
    ...{ world_area_id: XIANGYANG, hour: 20, minute: 5 },
    player_info: [{ acc_id: 21, name: '甲', position_id: 7, level: 9, name_len: 0 }],
  });
  // Gives the board time to build the member's list item, which the next line looks up.
  await settle();
  // Selects the member, because the remove button stays disabled without a selection.
  tap(board.getComponentInChildren(CorpBattleSignInMemberItemView)!.node);
  return board;
}

async function openBattle(): Promise<Node> {
  declare();
  // Enough gold that onGold sends its request instead of showing a warning.
  role.gold = 1e5;
  role.corpBattle.openView(BATTLE, XIANGYANG);
  // The battle data has to be there before the screen opens, as its onLoad reads it.
  server.answer(Protocol.S_2_C_MUTIL_BATTLER_PVP_ADD_REP, {
    ...{ ret: 0, battle_id: BATTLE, buff_type: [1, 1, 0, 0], attack_lvl: 0, def_lvl: 0 },
    ...{ cool_time: 0, delta_time: 3725 },
  });
  return open(ViewModule.CORP_BATTLE_VIEW)();
}

/** Opens a battle with a duel that waits for a challenger. */
async function openDuel(): Promise<Node> {
  const battle = await openBattle();
  const duel = { fight_round: 1, remain_time: 60, atk_cool_time: 0, def_cool_time: 0 };
  server.answer(Protocol.S_2_C_LOAD_GENERAL_FIGHT_INFO, { ...duel, atk_name: '', def_name: '丙' });
  return battle;
}

// Each row holds the button, the function that prepares its screen and the name of the request
// expected from the tap.
testButtons([
  ['join', openBoard, 'C_2_S_REQUEST_JOIN_OR_QUIT_MUTI_BATTLE'],
  ['remove', openBoard, 'C_2_S_REMOVE_MEMBER_FROM_MUTI_BATTLE'],
  ['limit', openBoard, 'C_2_S_GET_MUTI_BATTLE_LIMIT'],
  ['gold', openBattle, 'C_2_S_REQUEST_MUTIL_BATTLE_INSPIRE'],
  ['ok', openDuel, 'C_2_S_TAKEUP_FIGHT_GENERAL'],
]);
