import type { Drawing } from '../../Drawing';
import { steps } from '../Roof';
import type { Point } from '../Space';
import { type TerritoryPlan, territory } from './Territory';

/** Where the cities of an area stand, on its plane of 1000 × 600. */
const AREA_PLACES: readonly Point[] = [
  [100, 137],
  [347, 86],
  [544, 125],
  [750, 114],
  [878, 223],
  [104, 292],
  [292, 261],
  [488, 320],
  [712, 279],
  [893, 388],
  [180, 447],
  [387, 436],
  [610, 465],
  [811, 524],
];
const BATTLE_AREA_PLACES: readonly Point[] = [
  [180, 150],
  [420, 110],
  [680, 140],
  [860, 220],
  [140, 330],
  [380, 290],
  [620, 330],
  [850, 420],
  [260, 470],
  [520, 490],
];
const AREA_SCALE = 1.6;
const area = (places: readonly Point[]) => ({
  width: 1000 * AREA_SCALE,
  height: 600 * AREA_SCALE,
  open: places.map(([x, y]): Point => [x * AREA_SCALE, y * AREA_SCALE]),
});

const AREAS: Readonly<Record<string, TerritoryPlan>> = {
  area_plain: { ...area(AREA_PLACES), season: 'spring', relief: 0.2 },
  area_river: {
    ...area(AREA_PLACES),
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
  area_mountain: { ...area(AREA_PLACES), season: 'autumn', relief: 0.75 },
  area_map: { ...area(BATTLE_AREA_PLACES), season: 'summer', relief: 0.5 },
};

/** The map of an area with its cities. */
export function areaMap(name: string): Drawing {
  return territory(name, AREAS[name] ?? AREAS['area_plain']!);
}

const LONG_MAP = { parts: 4, width: 960, height: 720 } as const;
const LONG_PLAN: TerritoryPlan = {
  width: LONG_MAP.parts * LONG_MAP.width,
  height: LONG_MAP.height,
  season: 'autumn',
  relief: 0.45,
  open: steps(0, 1, 60).map(
    (part): Point => [3840 * part, 380 + 130 * Math.sin(9 * Math.PI * part)],
  ),
  road: true,
};

/** One of the four pictures, side by side, of the long road through the holy battle. */
export function longMap(name: string): Drawing {
  const number = Number(/[1-4]$/.exec(name)?.[0] ?? 1);
  const whole = territory('holy battle', LONG_PLAN);
  const { width, height } = LONG_MAP;
  return {
    width,
    height,
    paint(pen) {
      pen.translate(-(number - 1) * width, 0);
      whole.paint(pen);
    },
  };
}
