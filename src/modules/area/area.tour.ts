/*
 * Lists the stops of a tour through the area's views, opened directly with their arguments or
 * reached by tapping a node of another view.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'AREA_MAP_VIEW', with: [40, 2] },
  { see: 'AREA_CITY_VIEW', from: 'AREA_MAP_VIEW', tap: 'AreaBuildingItem' },
  { see: 'AREA_VASSALS_VIEW', with: [['韦兴霸', '魏文远']] },
  { see: 'AREA_CITY_CHANGE_SKIN' },
  { see: 'AREA_CITY_CHANGE_FLAG' },
  { see: 'AREA_RESOURCE_VIEW', with: [40] },
  { see: 'RESOURCE_ITEM_VIEW', from: 'AREA_RESOURCE_VIEW', tap: 'item' },
);
