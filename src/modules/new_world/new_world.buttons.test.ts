/*
 * Checks which request each action of the new world sends. Changing worlds is tested with the real
 * buttons of the menu. The other actions are called on the model through a button made for the
 * test, so they run through the same check. Each row names the button, the function that prepares
 * it and the expected request.
 */
import { open, role, testButtons } from '@test/buttons';
import { vi } from 'vitest';
import { NEW_WORLD_PALYER_STATUS } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Node } from '@/engine';

const CHANGAN = 403;
const { OLD_WORLD, NEW_WORLD } = NEW_WORLD_PALYER_STATUS;

/** Opens the city's bars for a player in one of the two worlds. */
const openIn = (world: NEW_WORLD_PALYER_STATUS) => () => {
  const { newWorld } = role;
  newWorld.playerStatus = world;
  // Level and season are fixed here, so the buttons do not depend on the sample player or the
  // date.
  vi.spyOn(role, 'level', 'get').mockReturnValue(210);
  vi.spyOn(newWorld, 'inSeason').mockReturnValue(true);
  return open(ViewModule.MENU_VIEW)();
};

/** Makes a button for an action of the model. */
const buttonFor = (act: () => void) => async () => {
  const { data } = role.newWorld.spy;
  // Leaves one spy to send and one search to make.
  Object.assign(data, { leftSpyNum: 1, leftSeekNum: 1 });
  const node = new Node('button');
  node.setSize(100, 100);
  node.addComponent(Button);
  node.on('click', act, node);
  // The high order puts the button above its siblings, so that none of them covers it.
  UIManager.instance.pop.addChild(node, 1e6);
  return node;
};

// The second entry is a function, so the role is prepared when a case runs and not when the table
// is built.
testButtons([
  ['new_btn', openIn(OLD_WORLD), 'C_2_S_NEWWORLD_ENTER'],
  ['old_btn', openIn(NEW_WORLD), 'C_2_S_NEWWORLD_RETURN_OLD_WORLD'],
  ['button', buttonFor(() => role.newWorld.reqAttackTeam()), 'C_2_S_NEWWORLD_REFRESH_TEAM'],
  ['button', buttonFor(() => role.newWorld.reqAttack(7)), 'C_2_S_NEWWORLD_ATTACK_ENEMY_TEAM'],
  ['button', buttonFor(() => role.newWorld.reqAttackWall()), 'C_2_S_NEWWORLD_ATTACK_WALL'],
  ['button', buttonFor(() => role.newWorld.spy.send(CHANGAN)), 'C_2_S_NEWWORLD_SPY'],
  ['button', buttonFor(() => role.newWorld.spy.search(CHANGAN)), 'C_2_S_NEWWORLD_INVESTIGATE_SPY'],
  ['button', buttonFor(() => role.newWorld.spy.attack(CHANGAN, 1)), 'C_2_S_NEWWORLD_ATTACK_SPY'],
]);
