import type { List } from '../paint/List';

/** The draws of the army office, and the cards that show what any draw has given. */
export default {
  pictures: {
    'ui/scenes/draw': ['{ground,beams,halo,flash,sparkle}', 'card/{1,2,3,4,5,6,7}', 'chest/final'],
  },
} satisfies List;
