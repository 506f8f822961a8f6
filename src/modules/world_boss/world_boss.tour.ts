/*
 * Lists the stops of a tour, where the later ones start from the boss view and name the taps to
 * make.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'WORLD_BOSS_VIEW', with: [3, 1] },
  { see: 'WORLD_BOSS_REWARD_VIEW', from: 'WORLD_BOSS_VIEW', tap: 'btn_reward' },
  {
    see: 'WORLD_BOSS_REWARD_VIEW',
    as: 'ranks',
    from: 'WORLD_BOSS_VIEW',
    tap: ['btn_reward', 'btn_1'],
  },
  { see: 'WORLD_BOSS_EXPLAIN_VIEW', from: 'WORLD_BOSS_VIEW', tap: 'btn_desc' },
);
