import type { List } from '../paint/List';

/** The river before the enemy's camp, and the boat that comes back with his arrows. */
export default {
  pictures: {
    'images/BorrowArrow/ship': ['ui_boat_{1,2,3,4,5,6,7,8,9,10}{,_1}'],
    'ui/scenes/arrows': [
      'land',
      'bank',
      'drift',
      'fire',
      'mark',
      'arrow',
      'flag',
      'archers/{drawn,loosed}',
    ],
  },
} satisfies List;
