import type { List } from '../paint/List';

/** Frames and lights that several places lay over their painting. */
export default {
  pictures: {
    'ui/scenes/boards': ['edge/{0,72,98}', 'name', 'blaze', 'speech'],
  },
} satisfies List;
