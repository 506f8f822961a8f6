/*
 * Walks through city, land and message views for a tour, picking the attackable city with the
 * lowest share of its defence left.
 */
import { tour } from '@test/tour/Stop';
import { setOut } from '@test/tour/setOut';

export default tour(
  {
    see: 'NEW_WORLD_CITY_INFO_VIEW',
    first: setOut,
    isFine: 'bare number',
    with: ({ newWorld }) => {
      // Sorts by ratio, so 300 of 1000 left comes before 200 of 400.
      const [weakest] = [...newWorld.cityMap.values()]
        .filter(({ canAttack }) => canAttack)
        .sort((one, other) => one.curDefend / one.maxDefend - other.curDefend / other.maxDefend);
      return [weakest.ident];
    },
  },
  { see: 'NEW_WORLD_OCCUPANCY_UI', from: 'NEW_WORLD_CITY_INFO_VIEW', tap: 'captureInfoBtn' },
  { see: 'NEW_WORLD_NIZHAN_VIEW' },
  { see: 'NEW_WORLD_AREA_VIEW', first: setOut, with: [402] },
  {
    see: 'NEW_WORLD_BUILDING_INFO_VIEW',
    from: 'NEW_WORLD_AREA_VIEW',
    tap: 'map/new_world_building_item',
  },
  { see: 'CHANGE_LEAVE_MSG_UI', with: ['内有恶犬，专咬空手而来者'] },
);
