/*
 * Opens windows for elite forces and dispatches in a prepared state and names the request that a
 * tap on a certain button must send. The openers are functions that promise a window, so
 * `testButtons` can call them when it needs them; `openFrom` wraps one of them to go a window
 * further. They feed in the server's answers for the state they want. The table at the end joins
 * button, opener and expected request.
 */
import { findDeep, opened, openTab, role, server, testButtons } from '@test/buttons';
import { loadLeader } from '@test/generals';
import { tap } from '@test/scene';
import { settle } from '@test/testStage';
import { vi } from 'vitest';
import { TRAIN_STATUS_TYPE } from '@/core/enum/CommandEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { DISPATCH_STATUS_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import {
  eliteForceSoldier,
  GeneralTaskData,
  Protocol_S2C_ExtraEliteForceSoldierList,
  SingleDispatchTask,
} from '@/network/protocol/ProtocolCommand';

/** A general at the top who commands this elite force, or could command another one. */
const openCommand = (military_id: number) => async () => {
  // Only the getter is replaced, so the data of the role stay as they are.
  vi.spyOn(role, 'level', 'get').mockReturnValue(240);
  // With 0 the leader commands no force, and `openForces` goes on from there to the choice; with 1
  // he has a force that `downBtn` can take from him.
  loadLeader(104, 204).military_id = military_id;
  const soldierList = [1, 2].map((soldier_id) => {
    const skill_list = [0, 1, 2].map((pos) => ({ skill_id: 0, pos, level: 0 }));
    return Object.assign(new eliteForceSoldier(), { soldier_id, skill_list });
  });
  // Sent before the tab opens, so both forces are known by the time the window is built.
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST, { soldierList });
  const window = await openTab(MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL);
  clock.run(1, 0.1);
  return window;
};

async function openForces(): Promise<Node> {
  tap(findDeep(await openCommand(0)(), 'commandBtn')!);
  return opened(ViewModule.COMMAND_SOLIDER_SELECT_VIEW);
}

/** The elite forces, with one of them chosen; the first is the player's and may be in training. */
const openMansion =
  (chosen: number, train_state = 0) =>
  async () => {
    // Materials 72 to 83, 999 of each, so that no price keeps a request from being sent.
    const materials = Array.from({ length: 12 }, (_, index): [number, number] => [72 + index, 999]);
    role.material.updateResourceById(REWARD_GOODS_TYPE.MATERIAL, materials);
    const window = await openTab(MOUDLE_TYPE.MOUDLE_ELITE_FORCE);
    const skill_list = [0, 1, 2].map((pos) => ({ skill_id: 0, pos, level: 0 }));
    // Later entries of a spread win, so the defaults come first. Level 6 is above 1, which the
    // reset button needs, and below the top, which training needs.
    const force = { ...new eliteForceSoldier(), soldier_id: 1, level: 6, train_state, skill_list };
    // Two places for one force, so that `winForce` does not stop for want of room when force 3 is
    // chosen.
    const quarters = { allUnclokPos: 2, canUnclokPos: 2 };
    server.answer(Protocol.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST, {
      ...new Protocol_S2C_ExtraEliteForceSoldierList(),
      ...quarters,
      soldierList: [force],
    });
    await settle();
    // The list holds force 1 alone. Choosing 1 therefore makes `upgradeBtn` train, and choosing 3
    // makes it win the force.
    tap(findDeep(window, `force${chosen}`)!);
    return window;
  };

const openFrom =
  (open: () => Promise<Node>, button: string, view: ViewModule) => async (): Promise<Node> => {
    const window = await open();
    // Lets the first window take in the server's answers before its button is looked for.
    await settle();
    tap(findDeep(window, button)!);
    return opened(view);
  };

/** A task for one general. */
const openDispatches = (state: DISPATCH_STATUS_TYPE) => async () => {
  const window = await openTab(MOUDLE_TYPE.MOUDLE_DISPATCH);
  const places = [2, 0, 0, 0].map((soldier_type) => ({ ...new GeneralTaskData(), soldier_type }));
  // Read as seconds since 1970 this is 2147483648, far enough ahead not to run out while the tests
  // go on.
  const cd_time = 2 ** 31;
  const task = { ...new SingleDispatchTask(), id: 1, ident: 1, name_id: 1, state, cd_time };
  // The list stands between its begin and end messages, and the three are sent in that order.
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_BEGIN, {});
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST, {
    task: [{ ...task, generals: places }],
  });
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_END, {});
  return window;
};

async function openHeroesOfTask(): Promise<Node> {
  // The leader is loaded before the choice opens; `oneKeyBtn` then fills the task, so that
  // `startBtn` has someone to send.
  loadLeader(104, 204);
  const open = openDispatches(DISPATCH_STATUS_TYPE.WILL);
  const node = await openFrom(open, 'commandBtn', ViewModule.COMMAND_DISPATCH_HERO_VIEW)();
  tap(findDeep(node, 'oneKeyBtn')!);
  return node;
}

// One name can stand for several requests: `upgradeBtn` trains force 1, wins force 3 and raises a
// skill in a view of its own, while `confirm` in the speed view depends on whether the force
// trains or settles in.
testButtons([
  ['confirm', openForces, 'C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL'],
  ['downBtn', openCommand(1), 'C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN'],
  ['upgradeBtn', openMansion(1), 'C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION'],
  ['upgradeBtn', openMansion(3), 'C_2_S_GENERAL_EXTRA_UNLOCK_ENEMY_COUNTRY'],
  ['resetBtn', openMansion(1), 'C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_RESET'],
  [
    'confirm',
    openFrom(openMansion(1, 1), 'speedBtn', ViewModule.COMMAND_LEVEL_SPEED_VIEW),
    'C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION_CD',
  ],
  [
    'confirm',
    openFrom(
      openMansion(1, TRAIN_STATUS_TYPE.UNLOCK),
      'speedBtn',
      ViewModule.COMMAND_LEVEL_SPEED_VIEW,
    ),
    'C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_UNLOCK_CD',
  ],
  [
    'upgradeBtn',
    openFrom(openMansion(1), 'skill0', ViewModule.COMMAND_SKILL_UPGRADE_VIEW),
    'C_2_S_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP',
  ],
  ['startBtn', openHeroesOfTask, 'C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH'],
  [
    'recallBtn',
    openDispatches(DISPATCH_STATUS_TYPE.ING),
    'C_2_S_GENERAL_EXTRA_MILITARY_MASION_CALLBACK_DISPATCH',
  ],
  [
    'getBtn',
    openDispatches(DISPATCH_STATUS_TYPE.GET),
    'C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH',
  ],
  [
    'onekeyBtn',
    openDispatches(DISPATCH_STATUS_TYPE.GET),
    'C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_REWARD',
  ],
  [
    'refreshBtn',
    openDispatches(DISPATCH_STATUS_TYPE.WILL),
    'C_2_S_GENERAL_EXTRA_MILITARY_MASION_FLUSH_TASK',
  ],
  [
    'sp3',
    openDispatches(DISPATCH_STATUS_TYPE.WILL),
    'C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH',
  ],
]);
