/*
 * Lists buttons of the tavern and of the view for its generals with the request that each of them
 * has to lead to. The two helpers bring the game into a state where these buttons are there to be
 * tapped, and return the node of the view.
 */
import { findDeep, role, server, testButtons } from '@test/buttons';
import { loadLeader } from '@test/generals';
import { tap } from '@test/scene';
import { openView, settle } from '@test/testStage';
import { vi } from 'vitest';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

/** Opens the tavern with one ordinary guest, and a god who will come soon. */
async function openTavern(): Promise<Node> {
  // Without the open function the god stays hidden, however full his gauge is.
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  role.tavern.enter();
  server.answer(Protocol.S_2_C_TAVERN_LOAD_TAVERN_INFO, {
    immortal: CommonConfig.TAVERN_MAX_GOD_VAL,
    talkCounts: 0,
    immNpcs: [],
    npcInfos: [{ npcId: 1, npcType: 1 }],
  });
  await settle();
  // Gives the door and the guests time to be ready.
  clock.run(1);
  return UIManager.instance.getView(ViewModule.TAVERN_VIEW)!.node;
}

async function openPupils(): Promise<Node> {
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  loadLeader(101, 201).reincarnation_times = 9;
  role.tavern.leaderAttr = 100;
  const { node } = await openView(ViewModule.TAVERN_GENERAL_VIEW);
  tap(findDeep(node, 'tavern_general_item')!);
  return node;
}

// Each row names the button, the way to its view, and the request expected.
testButtons([
  ['mainBg', openTavern, 'C_2_S_TAVERN_TALK_WITH_NPC'],
  ['btnCity', openTavern, 'C_2_S_TAVERN_LOOK_FOR_OTHER_CITY'],
  ['btnDrink', openTavern, 'C_2_S_TAVERN_INVITE_FOR_DRINK'],
  ['btnInviteGod', openTavern, 'C_2_S_TAVERN_REQUEST_IMMORTAL'],
  ['btnSure', openPupils, 'C_2_S_TAVERN_ATTRI_ADD'],
]);
