import type { List } from '../paint/List';

/** The court of a nation, and the hall of a lord with those who follow him. */
export default {
  pictures: {
    'ui/scenes/nation': [
      '{hall,treasure,vacant}',
      'flag/{han,shu,wu,wei}',
      'official/{1,2,3,4,5,6,7}',
    ],
  },
} satisfies List;
