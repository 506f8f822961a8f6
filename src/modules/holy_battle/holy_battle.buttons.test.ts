/*
 * Pairs three buttons with an opener for their view and the name of a client message, and hands
 * these rows to testButtons. Both openers prepare the server's answer, open the view and return
 * its node.
 */
import { role, server, testButtons } from '@test/buttons';
import { openView, settle } from '@test/testStage';
import { EHolyBattleGuardType } from '@/core/enum/EventBattleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

const guard = {
  guardType: EHolyBattleGuardType.NORMAL,
  alive: 1,
  level: 120,
  imgType: 0,
  imgId: 0,
};

async function openGuard(): Promise<Node> {
  role.gold = 100;
  // Registered before the view opens, so that a request made during opening already finds its
  // answer.
  server.answer(Protocol.S_2_C_HOLY_BATTLE_INFO, {
    refreshNum: 0,
    secretGuard: [{ ...guard, index: 0 }],
  });
  return (await openView(ViewModule.HOLY_BATTLE_ENEMY_INFO_VIEW, { ident: 1 })).node;
}

async function openRewards(): Promise<Node> {
  const taskId = [{ value1: 1, value2: 1 }];
  server.answer(Protocol.S_2_C_HOLY_BATTLE_TASK_INFO, { update: 0, taskId });
  const { node } = await openView(ViewModule.HOLY_BATTLE_REWARD_VIEW);
  // Unlike in openGuard, the node is handed over only after settling.
  await settle();
  return node;
}

testButtons([
  ['btnAttack', openGuard, 'C_2_S_HOLY_BATTLE_ATTACK_GUARD'],
  ['btnRefresh', openGuard, 'C_2_S_HOLY_BATTLE_REFRESH_GUARD'],
  ['btnReward', openRewards, 'C_2_S_HOLY_BATTLE_GET_REWARD'],
]);
