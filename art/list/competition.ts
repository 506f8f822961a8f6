import type { List } from '../paint/List';

/** A duel by night, and the ways from one fight of the bracket to the next. */
export default {
  pictures: {
    'ui/scenes/competition': [
      'night',
      'platform',
      'final',
      'rule',
      'way/{seat,fight,last}/{open,won,own}',
    ],
    'images/Competition': ['a1065_{1,2,1_1,2_1}', 'a1072_1'],
  },
} satisfies List;
