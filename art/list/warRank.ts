import type { List } from '../paint/List';

/** Who comes first in the war, and what that brings. */
export default {
  pictures: {
    'ui/scenes/war_rank': [
      '{wall,chest,taxes}',
      'climber/{1,2,3}/{shu,wu,wei}',
      '{flag,bait}/{shu,wu,wei}',
    ],
  },
} satisfies List;
