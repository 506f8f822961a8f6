/*
 * Lists stops by the view to see, the view to start from and what to tap there. All but the first
 * start from HOLY_BATTLE_VIEW; a second stop at the same view is told apart by its "as".
 */
import { tour, type Visitor } from '@test/tour/Stop';

export default tour(
  { see: 'HOLY_BATTLE_VIEW', from: 'DAILY_ACTIVITY_VIEW', tap: 'HOLY_BATTLE' },
  {
    see: 'HOLY_BATTLE_VIEW',
    as: 'spirit',
    from: 'HOLY_BATTLE_VIEW',
    tap: 'btnSpirit',
  },
  {
    see: 'HOLY_BATTLE_ENEMY_INFO_VIEW',
    from: 'HOLY_BATTLE_VIEW',
    first: ({ player }: Visitor) => player.pass(1),
    tap: 'nodeEnemy3/NodeItem/spIcon',
  },
  {
    see: 'HOLY_BATTLE_ENEMY_INFO_VIEW',
    as: 'demon',
    from: 'HOLY_BATTLE_VIEW',
    // Two taps are listed for this stop, kind_3 ahead of the icon.
    first: ({ player }: Visitor) => player.pass(1),
    tap: ['kind_3', 'nodeEnemy8/NodeItem/spIcon'],
  },
  { see: 'HOLY_BATTLE_REWARD_VIEW', from: 'HOLY_BATTLE_VIEW', tap: 'btnReward' },
  { see: 'HOLY_BATTLE_EXPLAIN_VIEW', from: 'HOLY_BATTLE_VIEW', tap: 'btnExplain' },
);
