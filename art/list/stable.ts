import type { List } from '../paint/List';

/** The open side of a stable, and its horses. */
export default {
  pictures: {
    'ui/scenes/stable': ['stall', 'head/{1,2,3,4,5,6,7}', 'step/{1,2,3,4,5}'],
  },
  clips: [
    'images/Horses/horse_{1,2,3,4,5,6,7}',
    'images/Horses/QT{162,163,164,166,168,173_1,176,178}',
  ],
} satisfies List;
