/*
 * Lists windows to visit, each with the place and the tap that lead there. A name given by `as`
 * lets a later stop start from that state, as 'NEW_WORLD_RANK_VIEW players' does.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'NEW_WORLD_RANK_VIEW', from: 'NEW_WORLD_MENU_VIEW', tap: 'rankBtn' },
  {
    see: 'NEW_WORLD_RANK_VIEW',
    as: 'players',
    from: 'NEW_WORLD_RANK_VIEW',
    tap: 'btn_personal_rank',
  },
  {
    see: 'NEW_WORLD_RANK_REWARD_VIEW',
    from: 'NEW_WORLD_RANK_VIEW players',
    tap: 'btn_reward_preview',
  },
  {
    see: 'NEW_WORLD_RANK_REWARD_VIEW',
    as: 'scores',
    from: 'NEW_WORLD_RANK_REWARD_VIEW',
    tap: 'btn_score',
  },
  { see: 'NEW_WORLD_REWARD_POP_VIEW', from: 'NEW_WORLD_MENU_VIEW', tap: 'layout/season' },
);
