/*
 * Lists, for the world boss view and its reward view, which request a tap on each button is
 * expected to send. A row holds the button's node name, a function that brings up the view and the
 * request's name. The reward rows build on the boss view, so its answers are in place first.
 */
import { findDeep, opened, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView } from '@test/testStage';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_CrossWorldBossPlayerInfo } from '@/network/protocol/ProtocolWorldBoss';

/** The player has struck the demon before, and has strikes left. */
async function openBoss(): Promise<Node> {
  const { node } = await openView(ViewModule.WORLD_BOSS_VIEW, 3, 1);
  // The spread supplies the record's other fields; the two damage values come after it because
  // later properties win.
  server.answer(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_PLAYER_INFO, {
    ...new Protocol_S2C_CrossWorldBossPlayerInfo(),
    hurt: 500_000,
    max_hurt: 500_000,
  });
  server.answer(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_INFO, { id: 1, level: 10 });
  return node;
}

async function openRewards(): Promise<Node> {
  tap(findDeep(await openBoss(), 'btn_reward')!);
  return opened(ViewModule.WORLD_BOSS_REWARD_VIEW);
}

testButtons([
  ['btn_fight', openBoss, 'C_2_S_CROSS_SERVER_WORLD_BOSS_ATTACK'],
  ['btn_auto', openBoss, 'C_2_S_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK'],
  ['btn_add', openBoss, 'C_2_S_CROSS_SERVER_WORLD_BOSS_BUY_TIMES'],
  ['btn_save', openBoss, 'C_2_S_CROSS_SERVER_WORLD_BOSS_SAVE'],
  ['getBtn', openRewards, 'C_2_S_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD'],
]);
