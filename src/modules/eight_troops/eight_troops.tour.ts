/*
 * Lists screens to visit, each with the screen it is reached from and the node to tap there; a
 * starting screen always appears in an earlier stop.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'EIGHTTROOPS_ENTER_VIEW' },
  { see: 'EIGHTTROOPS_RANK_VIEW', from: 'EIGHTTROOPS_ENTER_VIEW', tap: 'rank' },
  { see: 'EIGHTTROOPS_EXPLAIN_VIEW', from: 'EIGHTTROOPS_ENTER_VIEW', tap: 'explain' },
  {
    see: 'EIGHTTROOPS_MAP_UI_VIEW',
    from: 'EIGHTTROOPS_ENTER_VIEW',
    tap: 'panel/level_1/enter',
  },
  { see: 'EIGHTTROOPS_REWARD_VIEW', from: 'EIGHTTROOPS_MAP_UI_VIEW', tap: 'reward' },
  { see: 'EIGHTTROOPS_STRATEGY_VIEW', from: 'EIGHTTROOPS_MAP_UI_VIEW', tap: 'notice' },
);
