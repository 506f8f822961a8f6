import { mix, type Ramp, ramp } from '../ramp';

export const SEASONS = ['spring', 'summer', 'autumn', 'winter'] as const;
export type Season = (typeof SEASONS)[number];

/** Colours of a tree: C its leaves, L where light falls, D in the shade, E halfway to it. */
export interface Leaves {
  C: string;
  L: string;
  D: string;
  E: string;
}

const leaves = (C: string, L: string, D: string): Leaves => ({ C, L, D, E: mix(C, D, 0.5) });

export const LEAVES = {
  green: leaves('#3f6a4c', '#7fa36a', '#1f3d33'),
  olive: leaves('#6d7a3f', '#aeb26c', '#3a4722'),
  teal: leaves('#2f665c', '#6ba58c', '#163a38'),
  pink: leaves('#c9727a', '#f3b9b2', '#7d3a48'),
  amber: leaves('#b9772f', '#e8b763', '#6b3c17'),
  red: leaves('#a8452c', '#e08a5a', '#5c2016'),
  snow: leaves('#c3d0cd', '#ffffff', '#71888a'),
} as const;

export interface SeasonLook {
  /** The city's ground from its far end to its near one. */
  ground: Ramp;
  /** Soft patches and tufts of grass on it. */
  patches: readonly string[];
  tufts: readonly string[];
  grass: string;
  paving: string;
  /** Crowns of the trees; one that is listed twice is twice as frequent. */
  trees: readonly Leaves[];
  pines: Leaves;
  snow: boolean;
}

const { green, olive, teal, pink, amber, red, snow } = LEAVES;

export const SEASON_LOOKS: Readonly<Record<Season, SeasonLook>> = {
  spring: {
    ground: ramp('d9cb9b → c0bb86 → a3aa76'),
    patches: ['#e2cf9a', '#b3bd83', '#d6c48d'],
    tufts: ['#8a9a5c', '#e6dfae'],
    grass: '#9fae6e',
    paving: '#dccfa9',
    trees: [green, green, olive, teal, pink, pink, amber],
    pines: green,
    snow: false,
  },
  summer: {
    ground: ramp('cdcb92 → a8b374 → 84a064'),
    patches: ['#dccf94', '#93ab68', '#bdc07c'],
    tufts: ['#5f8448', '#d8e0a0'],
    grass: '#7f9f5c',
    paving: '#dccfa9',
    trees: [green, green, green, olive, teal, teal],
    pines: green,
    snow: false,
  },
  autumn: {
    ground: ramp('dcc794 → c9a968 → b18c50'),
    patches: ['#e6d29c', '#b98f4e', '#d2a95e'],
    tufts: ['#96703a', '#f0dca4'],
    grass: '#b08a48',
    paving: '#dfcb9c',
    trees: [amber, amber, red, red, olive, green],
    pines: green,
    snow: false,
  },
  winter: {
    ground: ramp('eeece2 → dfe3db → c6d0cb'),
    patches: ['#f8f7f1', '#cdd8d4', '#e6e4d6'],
    tufts: ['#9fb0ac', '#ffffff'],
    grass: '#cfd9d4',
    paving: '#eceade',
    trees: [snow, snow, snow, teal],
    pines: leaves('#dfe9e6', '#ffffff', '#35614f'),
    snow: true,
  },
};
