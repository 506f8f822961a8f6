/*
 * Ties buttons of the seal screens to the requests that they should send. Each row for testButtons
 * holds a button, a function that opens its screen, and the name of a request. The openers build
 * on one another: openSeals feeds in a record and opens the tab, and the others go on from there.
 */
import { findDeep, open, opened, openTab, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { settle } from '@test/testStage';
import { vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { MedalInfo, NewMedalInfo } from '@/network/protocol/ProtocolEquipment';

/**
 * Five slots are open, so those after them are locked, which openLockedSlot depends on.
 */
const tell = (medalInfo: MedalInfo[], new_medal_info: NewMedalInfo[]) =>
  server.answer(Protocol.S_2_C_MEDAL_INFO, { num: 5, cd_time: 0, medalInfo, new_medal_info });

/** The lord's seals; 1001 can rise, 1002 can be composed. */
async function openSeals(): Promise<Node> {
  // 300 is above the 200 from which GeneralSealUI shows the button for raising seals.
  vi.spyOn(role, 'level', 'get').mockReturnValue(300);
  Object.assign(role, { gold: 5000, insigniaNum: 5000 });
  // Place 0 makes these seals free, so there is something to put into the empty slots.
  const parts = [3, 4, 5].map((medalId) => ({ medalId, pos: 0, count: 0 }));
  tell(parts, [{ medalId: 1001, level: 5, pos: 0 }]);
  return openTab(MOUDLE_TYPE.MOUDLE_GENERAL_ARMY_SEAL);
}

async function openLockedSlot(): Promise<Node> {
  const slots = findDeep(await openSeals(), 'node0')!.find('layout')!;
  return slots.children.find((slot) => findDeep(slot, 'nodeLock'))!;
}

async function openList(): Promise<Node> {
  await openSeals();
  return open(ViewModule.GENERAL_SEAL_LIST_VIEW)();
}

async function openOffer(): Promise<Node> {
  const list = await openList();
  // This record replaces the first while the list is open. Its only seal has place -1 and not 0,
  // so the tap leads to the offer.
  tell([{ medalId: 6, pos: -1, count: 0 }], []);
  await settle();
  tap(findDeep(list, 'equipBtn')!);
  return list;
}

/** A senior seal by its place in the list. */
const openWork = (place: number) => async () => {
  await openSeals();
  const node = await open(ViewModule.GENERAL_SEAL_INTENSIFY_VIEW)();
  // Place 0 is the seal that can rise, place 1 the one that can be composed.
  tap(node.find('node1/sv/view/content')!.children[place]);
  return node;
};

async function openDemotion(): Promise<Node> {
  // This needs a seal above level 1, since onDemotion only warns at level 1; the one at place 0
  // has level 5.
  tap(findDeep(await openWork(0)(), 'btnDemotion')!);
  return opened(ViewModule.GENERAL_SEAL_DEMOTION_VIEW);
}

testButtons([
  ['btnOnkey', openSeals, 'C_2_S_MEDAL_HANDLE'],
  ['nodeTouch', openLockedSlot, 'C_2_S_BUY_MEDAL_POS'],
  ['equipBtn', openList, 'C_2_S_MEDAL_HANDLE'],
  ['btn_buy', openOffer, 'C_2_S_BUY_MEDAL'],
  ['btnIntensify', openWork(0), 'C_2_S_MEDAL_INTENSIFY'],
  ['btnCompose', openWork(1), 'C_2_S_MEDAL_COMBINE'],
  ['demotionBtn', openDemotion, 'C_2_S_MEDAL_REBUILD'],
]);
