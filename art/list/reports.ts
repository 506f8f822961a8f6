import type { List } from '../paint/List';

/** Two who have fought, and how it ended. */
export default {
  pictures: {
    'ui/scenes/reports': ['plaster', 'stroke/{shu,wei,wu,qun,ash}', 'verdict/{won,lost,fought}'],
  },
} satisfies List;
