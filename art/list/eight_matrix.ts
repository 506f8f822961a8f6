import type { List } from '../paint/List';

/** The board of the eight trigrams, and what lights up on it. */
export default {
  pictures: {
    'ui/scenes/eight_matrix': ['{bank,board,cell,whole,wheel}', 'trigram/{0,1,2,3,4,5,6,7}'],
  },
  clips: ['effect/ui/eightMatrix/zdj'],
} satisfies List;
