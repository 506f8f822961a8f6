/*
 * Walks through the screens of a raid, from the lobby where a team is created to the fight and the
 * windows that open from it. The stop seen as "team" is the lobby after "create" was tapped, and
 * the fight starts from there once gather has seen a full team.
 */
import { tour, type Visitor } from '@test/tour/Stop';

/** Lords come to the player's team, and get ready. */
const gather = ({ player }: Visitor) =>
  player.page.waitForFunction(
    () => {
      // Runs inside the page, so it reaches the game through globalThis and can use nothing from
      // this module.
      const { UIManager, ViewModule } = globalThis.game;
      const lobby = UIManager.instance.getView(ViewModule.CROSSBATTLE_CREATE_TEAM_VIEW);
      const count = lobby?.node.find('mid_parent/right_parent/create_team_right_item2/ready_num');
      // A lobby or label not found yet gives undefined, which keeps the wait going until the
      // timeout fails it.
      return count?.components.some((label) => 'text' in label && label.text === '5/5');
    },
    null,
    { timeout: 80_000 },
  );

export default tour(
  { see: 'CROSSBATTLE_CREATE_TEAM_VIEW' },
  { see: 'CROSSBATTLE_PRE_DROP_FLAG_VIEW', from: 'CROSSBATTLE_CREATE_TEAM_VIEW', tap: 'flags' },
  {
    see: 'CROSSBATTLE_CREATE_TEAM_VIEW',
    as: 'team',
    from: 'CROSSBATTLE_CREATE_TEAM_VIEW',
    tap: 'create',
  },
  {
    see: 'CROSSBATTLE_FIGHT_VIEW',
    from: 'CROSSBATTLE_CREATE_TEAM_VIEW team',
    first: gather,
    tap: 'fight',
  },
  {
    see: 'CROSSBATTLE_GENERAL_DETAIL_VIEW',
    from: 'CROSSBATTLE_FIGHT_VIEW',
    tap: 'crossbattle_general_item/icon',
  },
  { see: 'CROSSBATTLE_SELECT_GENERAL_VIEW', from: 'CROSSBATTLE_FIGHT_VIEW', tap: 'choose' },
  { see: 'CROSSBATTLE_DROP_FLAG_ALL_VIEW', from: 'CROSSBATTLE_FIGHT_VIEW' },
  { see: 'CROSSBATTLE_DROP_FLAG_VIEW', from: 'CROSSBATTLE_FIGHT_VIEW', with: [0] },
  { see: 'CROSSBATTLE_SELF_DROP_FLAG_VIEW', from: 'CROSSBATTLE_FIGHT_VIEW', with: [0] },
);
