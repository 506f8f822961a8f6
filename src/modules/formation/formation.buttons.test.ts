/*
 * Ties buttons of the formation screens to the requests they belong to. Each row at the end names
 * a button, a function that opens its screen and a protocol message. The openers first feed the
 * server answers that put the screen into a state in which the button has something to do.
 */
import { role, server, testButtons } from '@test/buttons';
import { LEADER, openGenerals } from '@test/generals';
import { tap } from '@test/scene';
import { openView, settle } from '@test/testStage';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { GeneralBeautyHeadItem } from '@/modules/formation/beauty/GeneralBeautyHeadItem';
import { Protocol } from '@/network/protocol/Protocol';

async function openBonds(): Promise<Node> {
  const { node } = await openView(ViewModule.GENERAL_BEAUTY_AUTO_SET_VIEW);
  // Even an empty list brings up the offer row, which is where addBtn is looked for.
  server.answer(Protocol.S_2_C_CONFIDANT_BIND_GENERAL, { bosomFriendBind: [] });
  return node;
}

/** On the ground of a formation that is not the default one, with these generals. */
const openFormation =
  (...standing: number[]) =>
  async () => {
    // The shown formation differs from the default one, which leaves btnSelect a change to ask
    // for.
    const [shown, default_id] = [1, 2];
    // Generals stand on places counted from 1 in the order given; without arguments the formation
    // is empty.
    const formationInfos = standing.map((general_id, index) => ({ index: index + 1, general_id }));
    const formations = [shown, default_id].map((formation_id) => {
      return {
        formation_id,
        open_loc_info: 0,
        lvl: 6,
        general_nums: standing.length,
        formationInfos,
      };
    });
    server.answer(Protocol.S_2_C_ALL_FORMATION_INFOS, { default_id, formations });
    // Set before the screen opens, so that it starts with the formation that is not the default.
    role.formation.selectId = shown;
    return openGenerals(MOUDLE_TYPE.MOUDLE_GENERAL_FORMATION)();
  };

/** The ground on which confidants stand, one of whom is chosen. */
async function openConfidants(): Promise<Node> {
  await openFormation(LEADER)();
  const confidants = [{ ident: 1, level: 9, happyLv: 1 }];
  server.answer(Protocol.S_2_C_CONFIDANT_INFO, { talkNum: 0, npc: [], confidants });
  // Uses the id of the shown formation and leaves its places empty, so pressing btnFormate places
  // the confidant.
  const battle_info = [{ formation_id: 1, open_loc_info: 0, lvl: 5, num: 0, battle: [] }];
  server.answer(Protocol.S_2_C_LOAD_ALL_BOSOM_FRIEND_BATTLE, { battle_info });
  const { node } = await openView(ViewModule.GENERAL_BEAUTY_FORMATION_VIEW);
  await settle();
  tap(node.getComponentInChildren(GeneralBeautyHeadItem)!.node.find('spIcon')!);
  return node;
}

// btnFormation appears twice because its request depends on who stands there: an empty formation
// gets a general, one with LEADER loses him. openFormation is called here to get its opener, while
// the other openers are passed as they are.
testButtons([
  ['btnAuto', openConfidants, 'C_2_S_AUTO_BOSOM_FRIEND_BATTLE'],
  ['btnFormate', openConfidants, 'C_2_S_BOSOM_FRIEND_BATTLE'],
  ['addBtn', openBonds, 'C_2_S_CONFIDANT_BIND_GENERAL_NUM_ADD'],
  ['btnFormation', openFormation(), 'C_2_S_FORMATION_GENARAL_BATTLE'],
  ['btnFormation', openFormation(LEADER), 'C_2_S_FORMATION_REMOVEGENARAL'],
  ['btnSelect', openFormation(), 'C_2_S_SET_DEFAULTFORMATION'],
]);
