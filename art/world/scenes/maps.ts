import type { Drawing } from '../../Drawing';
import type { Point } from '../Space';
import { type TerritoryPlan, territory } from './Territory';

/**
 * Positions of an area's cities on its plane of 1000 × 600: none below the bars and buttons round
 * the map.
 */
const AREA_PLACES: readonly Point[] = [
  [350, 183],
  [510, 179],
  [676, 180],
  [830, 185],
  [131, 284],
  [283, 293],
  [430, 290],
  [588, 289],
  [744, 294],
  [898, 291],
  [197, 400],
  [356, 395],
  [512, 397],
  [666, 388],
  [826, 389],
];
/** Roads between them, by their numbers. */
const AREA_ROADS = [
  [0, 1, 2, 3],
  [4, 5, 6, 7, 8, 9],
  [10, 11, 12, 13, 14],
  [0, 5, 10, 4],
  [1, 6, 12],
  [3, 8, 13],
  [9, 14],
];
/** Positions of the houses in a city of the new world. */
const QUARTER_PLACES: readonly Point[] = [
  [246, 166],
  [545, 162],
  [716, 175],
  [838, 182],
  [395, 266],
  [625, 262],
  [800, 276],
  [180, 358],
  [505, 358],
  [715, 355],
];
const QUARTER_ROADS = [
  [7, 0, 4, 1, 2, 3],
  [7, 8, 9, 6],
  [4, 8],
  [1, 5, 9],
  [3, 6],
];
const AREA_SCALE = 1.6;
const area = (places: readonly Point[], roads: readonly (readonly number[])[] = []) => {
  const open = places.map(([x, y]): Point => [x * AREA_SCALE, y * AREA_SCALE]);
  return {
    width: 1000 * AREA_SCALE,
    height: 600 * AREA_SCALE,
    open,
    trails: roads.map((road) => road.map((place) => open[place]!)),
  };
};

const AREAS: Readonly<Record<string, TerritoryPlan>> = {
  area_plain: { ...area(AREA_PLACES, AREA_ROADS), season: 'spring', relief: 0.2 },
  area_river: {
    ...area(AREA_PLACES, AREA_ROADS),
    season: 'summer',
    relief: 0.15,
    streams: [
      [
        [-40, 590],
        [180, 600],
        [330, 560],
        [560, 610],
        [780, 600],
        [1010, 620],
        [1240, 560],
        [1640, 480],
      ],
    ],
  },
  area_mountain: { ...area(AREA_PLACES, AREA_ROADS), season: 'autumn', relief: 0.75 },
  area_map: { ...area(QUARTER_PLACES, QUARTER_ROADS), season: 'summer', relief: 0.5 },
};

/** The map of an area with its cities. */
export function areaMap(name: string): Drawing {
  return territory(name, AREAS[name] ?? AREAS['area_plain']!);
}
