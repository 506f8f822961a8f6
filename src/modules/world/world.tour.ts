import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'WORLD_MAP_VIEW', tap: 'worldBtn' },
  { see: 'WORLD_AREA_CITY', from: 'WORLD_MAP_VIEW', tap: 'places/32/btn' },
  { see: 'WORLD_AREA_RES', from: 'WORLD_MAP_VIEW', tap: 'places/63/btn' },
  { see: 'MOVE_CITY_GUIDE_VIEW' },
);
