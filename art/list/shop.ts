import type { List } from '../paint/List';

/** A stall with its goods on shelves. */
export default {
  pictures: {
    'ui/scenes/shop': [
      'stall',
      'counter',
      'shelf',
      'cloth',
      'stand',
      '{lining,chosen,price}/{gold,silver}',
    ],
  },
} satisfies List;
