/*
 * Pairs each button with a way to open its view and the request that a tap has to send. openFronts
 * prepares the state first: front 1 is passed and its reward unclaimed, without which the claim
 * button would not react.
 */
import { beginActivity } from '@test/beginActivity';
import { open, role, server, testButtons } from '@test/buttons';
import { openView, settle } from '@test/testStage';
import { vi } from 'vitest';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { Protocol } from '@/network/protocol/Protocol';

/** A front of the eight troops is passed, and its reward waits. */
const openFronts = (view: ViewModule) => async () => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(100);
  const rewards = { 1: { easyRewards: [[REWARD_GOODS_TYPE.COIN, 1, 5]] } };
  beginActivity(server, ACTIVITY_TYPE.EIGHT_TROOPS, rewards);
  // Front 1 is among the passed fronts but not among the claimed rewards, which makes its row
  // claimable.
  const state = { level: 1, outFront: 1, inFront: 0, fronts: [1], buffs: [], rewards: [] };
  server.answer(Protocol.S_2_C_EIGHT_TROOS_ENTRY, state);
  // The state has to be in place before the view opens, because the reward list reads the
  // difficulty when it loads.
  await settle();
  return (await openView(view)).node;
};

testButtons([
  ['enter', open(ViewModule.EIGHTTROOPS_ENTER_VIEW), 'C_2_S_EIGHT_TROOS_ENTRY'],
  ['reset', openFronts(ViewModule.EIGHTTROOPS_MAP_UI_VIEW), 'C_2_S_EIGHT_TROOS_RESET'],
  ['take_reward', openFronts(ViewModule.EIGHTTROOPS_REWARD_VIEW), 'C_2_S_EIGHT_TROOS_REWARD'],
  ['one_key', openFronts(ViewModule.EIGHTTROOPS_REWARD_VIEW), 'C_2_S_EIGHT_TROOS_REWARD_ONEKEY'],
]);
