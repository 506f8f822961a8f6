import type { List } from '../paint/List';

/** The altar of souls on the tower's roof, and the five beasts that rise from it. */
export default {
  pictures: {
    'ui/scenes/souls': ['altar', 'halo', 'spark', 'beast/{dragon,tiger,suzaku,basaltic,roc}'],
  },
} satisfies List;
