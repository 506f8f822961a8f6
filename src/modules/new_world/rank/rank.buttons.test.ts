/*
 * Opens the two reward windows with just enough server data for their buttons to work. The table
 * at the end gives `testButtons` each button, the function that opens its window, and the name of
 * a request.
 */
import { findDeep, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView } from '@test/testStage';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

async function openScores(): Promise<Node> {
  const { node } = await openView(ViewModule.NEW_WORLD_RANK_REWARD_VIEW);
  // One point more than the 100 of the first reward, as a score has to be exceeded.
  const own = { rank: 1, rank_max: 1, integral: 101, legion_id: 11, legion_name: '荆襄义军' };
  server.answer(Protocol.S_2_C_NEWWORLD_PERSONAL_INTEGRAL_RANK_END, { ...own, integral_ary: [] });
  tap(findDeep(node, 'btn_score')!);
  clock.run(0.5);
  return node;
}

async function openSeason(): Promise<Node> {
  // In seconds, 2 ** 40 lies far ahead, so the season is still running.
  Object.assign(role.newWorld, { _seasonStartTime: 0, _seasonEndTime: 2 ** 40 });
  const { node } = await openView(ViewModule.NEW_WORLD_REWARD_POP_VIEW);
  server.answer(Protocol.S_2_C_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO, {
    ...{ is_draw: 0, war_end_time: 1 },
  });
  return node;
}

testButtons([
  ['btn_get_reward', openScores, 'C_2_S_NEWWORLD_GET_INTEGRAL_RANK_REWARD'],
  ['btnSure', openSeason, 'C_2_S_NEWWORLD_GET_CITY_REWARD'],
  ['btnCheck', openSeason, 'C_2_S_NEWWORLD_LEGION_REPORT_INFO'],
]);
