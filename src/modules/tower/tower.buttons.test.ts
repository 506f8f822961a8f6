/*
 * Lists buttons of the tower's windows for testButtons, each with a function that opens its window
 * and the request that belongs to the button. The opening functions first bring the role and the
 * server's answers into a state in which the button can be used, then return the node in which it
 * is looked for.
 */
import { findDeep, opened, openTab, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView } from '@test/testStage';
import { vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

const openStairs = async () => (await openView(ViewModule.TOWER_FIGHT_VIEW, 57, 0)).node;

const openTowerDefeat = async () =>
  (await openView(ViewModule.TOWER_FINISHED_FAIL_VIEW, false, null, 3)).node;

const openTowerRush = async () => {
  // The mocked answer serves one call; later calls get the real one.
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValueOnce(true);
  const window = await openTab(MOUDLE_TYPE.MODULE_TOWER);
  // One free rush is left, without which refresh_tower would not react to the tap below.
  const info = { curMaxLayerNo: 56, leftfreeRushNum: 1, rankInfo: [] };
  server.answer(Protocol.S_2_C_LOAD_TRIALS_TOWER_INFO, info);
  tap(findDeep(window, 'refresh_tower')!);
  return opened(ViewModule.TOWER_REFRESH_VIEW);
};

/** The altar of the weapons' souls, or one of its questions. */
const openSouls = (ask?: () => Promise<{ node: Node }>) => async (): Promise<Node> => {
  const exp = { dragon: 900, tiger: 0, basaltic: 0, suzaku: 0, roc: 0 };
  Object.assign(role, { money: 1e9, weaponSoul: 5000 });
  // A lock time of 0 means that the lock is open, the state in which the altar shows unlockNode.
  server.answer(Protocol.S_2_C_GENERAL_SOUL_INFO, { ...exp, astrology: 0 });
  return (await (ask?.() ?? openView(ViewModule.TOWER_WEAPON_SOUL_VIEW))).node;
};

async function openTowerHall(): Promise<Node> {
  role.weaponSoul = 5000;
  const window = await openTab(MOUDLE_TYPE.MOUDLE_TOWER_GENERAL);
  const info = { soul: 5000, passLayerId: 50, latestRecGeneralId: 0 };
  // The hall gets its numbers after the tab has opened, as an answer to the open window.
  server.answer(Protocol.S_2_C_LOAD_TOWER_RECRUIT_INFO, info);
  return window;
}

testButtons([
  [
    'btn_inject',
    openSouls(() => openView(ViewModule.TOWER_INJECT_SOUL_VIEW)),
    'C_2_S_GENERAL_SOUL_LEVELUP',
  ],
  [
    'button',
    openSouls(() => openView(ViewModule.TOWER_RESET_SOUL_VIEW, [[1, 2]])),
    'C_2_S_GENERAL_SOUL_RESET',
  ],
  ['unlockNode', openSouls(), 'C_2_S_GENERAL_SOUL_LOCK'],
  ['btn_choose', openTowerHall, 'C_2_S_RECRUIT_TOWER_GENERAL'],
  ['gold_praise', openStairs, 'C_2_S_TOWER_INSPIRE'],
  ['goon', openTowerDefeat, 'C_2_S_CONTINUE_RUSH_TOWER'],
  ['btn_get10', openTowerRush, 'C_2_S_AUTORUSH_TOWER_EXCHANGE'],
]);
