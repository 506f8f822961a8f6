/*
 * Lists buttons of the tournament and its reward window with the request that a tap on each must
 * send. Each entry has a function that first brings the screen into a state in which the button
 * works.
 */
import { server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView } from '@test/testStage';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

/** The tournament, with rewards to be drawn. */
async function openTournament(): Promise<Node> {
  const { node } = await openView(ViewModule.TOURNAMENT_VIEW);
  const counts = {
    battle_num: 9,
    win_num: 9,
    draw_index: [],
    cur_integral: 900,
    max_integral: 900,
  };
  // A start at 0 lies long past, so the start button is not refused as too early.
  const week = { start_time: 0, end_time: 0, rank: 5, cur_credit: 0 };
  server.answer(Protocol.S_2_C_TOURNAMENT_LOAD, { ...counts, ...week });
  clock.run(0.5, 0.1);
  return node;
}

const openTournamentRewards = (tab: string) => async () => {
  const node = await openTournament();
  tap(node.find('buttons/reward')!);
  const window = node.find('tournament_reward_ui/container')!;
  tap(window.find(`buttons/${tab}`)!);
  clock.run(0.5, 0.1);
  return window;
};

// The name "get" stands twice because both tabs of the window have such a button, each with its
// own request.
testButtons([
  ['first', openTournament, 'C_2_S_TOURNAMENT_SAVE_FORMATION'],
  ['start', openTournament, 'C_2_S_TOURNAMENT_ENTER_MATCH'],
  ['get', openTournamentRewards('daily'), 'C_2_S_TOURNAMENT_DRAW_REWARD'],
  ['get', openTournamentRewards('integral'), 'C_2_S_TOURNAMENT_DRAW_INTEGRAL_REWARD'],
]);
