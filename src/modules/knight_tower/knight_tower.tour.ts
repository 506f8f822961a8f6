/*
 * Visits the knight tower, then creates a team there, and goes on to the fight.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'KNIGHT_TOWER_VIEW' },
  { see: 'KNIGHT_TOWER_VIEW', as: 'team', from: 'KNIGHT_TOWER_VIEW', tap: ['teams', 'create_btn'] },
  {
    see: 'KNIGHT_FIGHT_VIEW',
    from: 'KNIGHT_TOWER_VIEW team',
    // Waits for more than five members, thus at least six.
    first: ({ player }) =>
      player.page.waitForFunction(() => {
        const { selfTeamMemberInfo: team } = globalThis.game.Account.get().role.knightTower;
        return team && team.player_data_ary.length > 5;
      }),
    tap: 'fire_btn',
  },
);
