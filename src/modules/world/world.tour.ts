/*
 * Lists five stops: the world map comes first, and the four others name it in `from`. The answer
 * prepared for WORLD_DEV carries area 32, the number in the city's button path.
 */
import { answerTo, tour } from '@test/tour/Stop';
import { Protocol } from '@/network/protocol/Protocol';

const { C_2_S_WORLD_AREA_INFO, S_2_C_WORLD_AREA_INFO } = Protocol;

export default tour(
  { see: 'WORLD_MAP_VIEW', tap: 'worldBtn' },
  { see: 'WORLD_AREA_CITY', from: 'WORLD_MAP_VIEW', tap: 'places/32/btn' },
  { see: 'WORLD_AREA_RES', from: 'WORLD_MAP_VIEW', tap: 'places/63/btn' },
  {
    see: 'WORLD_DEV',
    from: 'WORLD_MAP_VIEW',
    with: answerTo(C_2_S_WORLD_AREA_INFO, { world_area_id: 32 }, S_2_C_WORLD_AREA_INFO),
  },
  { see: 'MOVE_CITY_GUIDE_VIEW', from: 'WORLD_MAP_VIEW' },
);
