// Where everything of the main city stands, on its ground: x runs to the lower right, y to the lower
// left, the origin is the middle of the map.

import type { Stretch } from '../Strip';

/** Size of the map, and of each of its 3 × 2 tiles. */
export const MAP = { width: 1920, height: 1360, tileWidth: 640, tileHeight: 680 } as const;

/** Positions of the tables' buildings, by the name of their picture. */
export const SITES: Readonly<Record<string, readonly [x: number, y: number]>> = {
  main_city: [-125, 5],
  trials_tower: [-152, -198],
  mansion: [-282, -492],
  arena: [-87, -510],
  military: [-390, 130],
  army_office: [-380, 340],
  camp: [-25, 662],
  ground: [-195, 672],
  general_stage: [-20, 392],
  forest: [-40, 830],
  coin_store: [-180, 296],
  mall_center: [300, 0],
  market: [520, 20],
  pub: [540, 340],
  shop: [680, 295],
  mint: [710, 150],
  field: [550, -290],
  barn: [735, -115],
  house: [900, 40],
  work_shop: [310, -186],
  navy_hall: [380, 690],
  haven: [320, 860],
  cargo_wharf: [556, 646],
};

/** Distance by which streets, river and walls continue beyond the map's edges. */
export const EDGE = 1700;

/** Paved courts: before the palace, and where merchants meet. */
export const PLOTS: readonly Stretch[] = [{ y: 133, from: -212, to: 36, half: 80 }];

export const STREETS: readonly Stretch[] = [
  { x: 60, from: -570, to: EDGE, half: 24 },
  { y: 525, from: 60, to: EDGE, half: 28 },
  { y: 235, from: -510, to: EDGE, half: 22 },
  { y: -451, from: 60, to: EDGE, half: 20 },
  { y: 472, from: -510, to: 60, half: 20 },
];

/** The river flows along y; bridges carry the streets over it. */
export const RIVER = { x: 165, half: 45 } as const;
export const BRIDGES: readonly number[] = [525, 235, -451];

/** The walls meet in the far corner of the city. */
export const WALLS = { x: -510, y: -570 } as const;

/** Positions of purses that the player can find, on the map with y up. */
export const PURSES: readonly (readonly [number, number])[] = [
  [-585, -73],
  [-395, -247],
  [-207, -120],
  [-133, -324],
  [-105, 310],
  [285, 88],
  [-351, 265],
  [-357, 52],
];

/** Trodden paths, on the map with y up. */
export const TRAILS: readonly (readonly (readonly [number, number])[])[] = [
  [
    [70, -20],
    [138, 28],
    [146, 41],
    [408, 253],
  ],
  [
    [104, 112],
    [145, 151],
    [229, 218],
    [300, 172],
  ],
  [
    [130, 338],
    [207, 327],
    [278, 293],
    [352, 252],
    [408, 253],
  ],
  [
    [-232, 296],
    [-158, 355],
    [-70, 359],
    [-8, 330],
    [20, 250],
  ],
  [
    [640, 215],
    [587, 188],
    [501, 220],
    [421, 125],
    [360, 152],
    [318, 184],
  ],
  [
    [-290, -400],
    [-201, -390],
    [-38, -389],
    [18, -350],
    [38, -262],
  ],
  [
    [-30, -248],
    [-140, -346],
    [20, -502],
    [333, -618],
    [735, -550],
    [681, -236],
    [587, -124],
    [624, -70],
    [607, -38],
    [778, 62],
  ],
  [
    [-846, -206],
    [-781, -160],
    [-592, -148],
    [-556, -186],
  ],
  [
    [48, -556],
    [103, -485],
    [158, -484],
  ],
];

/** Ways of the patrol and of visiting merchants, on the map with y up; nothing may stand on them. */
export const WALKS: readonly (readonly (readonly [number, number])[])[] = [
  [
    [-781, -160],
    [-592, -148],
  ],
  [
    [406, 250],
    [138, 25],
    [125, -22],
    [90, -58],
    [31, -76],
    [-49, -60],
  ],
  [
    [278, 293],
    [207, 327],
  ],
  [
    [587, 188],
    [501, 220],
    [421, 125],
    [360, 152],
  ],
  [
    [-140, -346],
    [20, -502],
    [333, -618],
    [735, -550],
    [681, -236],
    [587, -124],
    [624, -70],
    [607, -38],
    [778, 62],
    [555, 168],
  ],
  [
    [-442, -324],
    [-2, -553],
    [103, -485],
  ],
  [
    [-878, -33],
    [-616, -184],
  ],
  [
    [-192, -405],
    [165, -568],
  ],
  [
    [229, 218],
    [145, 151],
  ],
  [
    [-158, 359],
    [-70, 359],
  ],
  [
    [-201, -390],
    [-38, -389],
  ],
  [
    [-200, -122],
    [-6, -241],
  ],
  [
    [-58, -73],
    [-93, -104],
  ],
  [
    [146, 41],
    [408, 253],
  ],
  [
    [-313, -243],
    [-28, -40],
  ],
];
