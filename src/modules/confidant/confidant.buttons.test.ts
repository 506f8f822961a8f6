/*
 * Checks for the confidants' buttons that a tap sends the expected request. Each row at the end
 * names a button, the function that opens a screen with it, and the request. The openers build on
 * each other: openPartings needs openFriend, which needs openWindow, while openHome and
 * openProposal start from server answers of their own.
 */
import { findDeep, open, opened, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { settle } from '@test/testStage';
import { vi } from 'vitest';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ConfidantInfo } from '@/network/protocol/ProtocolConfidant';

/** Ids of 貂蝉, 孙尚香 and 摇橹老翁. */
const [FRIEND, WIFE, OARSMAN] = [1, 6, 107];

/** Opens the confidants' screen with one confidant and one person on the bridge. */
async function openWindow(): Promise<Node> {
  // Reports each function as open, so that no button is held back by the player's progress.
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  role.gold = 1e5;
  const window = await open(ViewModule.CONFIDANT_VIEW)();
  const confidants = [{ ident: FRIEND, level: 40, happyLv: 3 }];
  const meeting = { placeId: 2, npc: [OARSMAN], cdTime: 0 };
  const info = { ...new Protocol_S2C_ConfidantInfo(), ...meeting, confidants };
  server.answer(Protocol.S_2_C_CONFIDANT_INFO, info);
  clock.run(0.5);
  await settle();
  return window;
}

async function openFriend(): Promise<Node> {
  const window = await openWindow();
  role.confidant.setExpireTime(FRIEND, 0);
  tap(findDeep(window, 'confidant_head_item')!);
  clock.run(1, 0.1);
  await settle();
  return window;
}

/**
 * The parting buttons stay hidden until btnBreak is tapped, because the screen starts with their
 * panel closed.
 */
async function openPartings(): Promise<Node> {
  const window = await openFriend();
  tap(findDeep(window, 'btnBreak')!);
  return window;
}

/** Opens the buttons for a divorce. */
async function openHome(): Promise<Node> {
  // The wife's state and her id are answered before the screen opens, so it finds a marriage in
  // the cache.
  const state = { npcId: WIFE, level: 40, exp: 0, happyLevel: 0, lockTime: 0 };
  server.answer(Protocol.S_2_C_CONFIDANT_PERSONAL_INFO, state);
  server.answer(Protocol.S_2_C_CONFIDANT_WIFE, { wifeId: WIFE });
  const home = await open(ViewModule.CONFIDANT_WIFE_VIEW)();
  clock.run(0.1);
  await settle();
  tap(findDeep(home, 'btnBreak')!);
  return home;
}

async function openProposal(): Promise<Node> {
  // The proposal comes from the server, not from a tap, and its message box is what gets searched
  // for the confirm button.
  server.answer(Protocol.S_2_C_CONFIDANT_MARRY_PROMISE, { ret: 1, npcId: FRIEND });
  return opened(ViewModule.MESSAGE_BOX_VIEW);
}

// The name btnBreak1 occurs twice with different requests: it parts from a friend in one screen
// and divorces the wife in the other.
testButtons([
  ['btnOther', openWindow, 'C_2_S_CONFIDANT_SEARCH'],
  ['btnHigh', openWindow, 'C_2_S_CONFIDANT_ADVANCED_SEARCH'],
  ['confidant_search_item', openWindow, 'C_2_S_CONFIDANT_NPC_REWARD'],
  ['btnTalk', openFriend, 'C_2_S_CONFIDANT_TALK'],
  ['btnBye', openFriend, 'C_2_S_CONFIDANT_TALK'],
  ['lockBtn', openFriend, 'C_2_S_CONFIDANT_BIND'],
  ['btnBreak1', openPartings, 'C_2_S_CONFIDANT_FAMOUS_DEAL_WITH'],
  ['confirm', openProposal, 'C_2_S_CONFIDANT_MARRY'],
  ['btnBreak1', openHome, 'C_2_S_CONFIDANT_DIVORCE'],
  ['btnBreak3', openHome, 'C_2_S_CONFIDANT_WIFE_RESET'],
]);
