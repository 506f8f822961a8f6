import type { List } from '../paint/List';

/** Pictures of the war ranking and its rewards. */
export default {
  pictures: {
    'ui/scenes/war_rank': [
      '{wall,chest,taxes}',
      'climber/{1,2,3}/{shu,wu,wei}',
      '{flag,bait}/{shu,wu,wei}',
    ],
  },
} satisfies List;
