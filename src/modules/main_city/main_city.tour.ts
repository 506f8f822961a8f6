/*
 * Lists the stops at which the main city's screens are looked at. A stop gives the view, and where
 * needed the button to tap, the view to start from or a function that computes the opening
 * parameters; BUILD_LEVEL_UP_VIEW comes four times, so three stops carry a name of their own.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'MAIN_CITY_VIEW' },
  { see: 'MENU_VIEW' },
  { see: 'RIGHT_TOP_BAR_VIEW' },
  { see: 'ACTIVE_PANEL_VIEW', tap: 'btnActive' },
  { see: 'OPEN_LEVEL_FUNC_VIEW', tap: 'level_btn' },
  { see: 'BUY_ORDER_VIEW', tap: 'military/add' },
  { see: 'BUILD_TEAM_VIEW', tap: 'build_team_btn' },
  {
    see: 'BUILD_LEVEL_UP_VIEW',
    with: ({ mainCity }, { StaticData }) => {
      const row = StaticData.instance.castleMap.getBuildById(9)!;
      return [mainCity.getBuildLevelById(9), row];
    },
  },
  {
    see: 'BUILD_LEVEL_UP_VIEW',
    as: 'hall',
    // The level is fixed here, unlike the stop before, which reads it from the player's city.
    with: (_, { StaticData }) => [179, StaticData.instance.castleMap.getBuildById(0)!],
  },
  {
    see: 'BUILD_LEVEL_UP_VIEW',
    as: 'camp',
    with: (_, { StaticData }) => [299, StaticData.instance.castleMap.getBuildById(11)!],
  },
  {
    see: 'BUILD_LEVEL_UP_VIEW',
    as: 'market',
    with: (_, { StaticData }) => [299, StaticData.instance.castleMap.getBuildById(10)!],
  },
  { see: 'INCOME_FIND_VIEW' },
  { see: 'PATROL_VIEW' },
  { see: 'PATROL_TALK_VIEW', with: ({ patrol }) => [patrol.npcInfos![0]] },
  { see: 'MANSION_VIEW', tap: 'btnMansion' },
  { see: 'MANSION_DESC_VIEW', from: 'MANSION_VIEW', tap: 'btnDesc' },
);
