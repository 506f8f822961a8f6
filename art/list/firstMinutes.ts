import type { List } from '../paint/List';

/** A new lord's first minutes, and the lands on which he fights his way through the first chapters. */
export default {
  pictures: {
    'images/battle_bg': [
      '{village,paddy,forest,marsh,storm,peaks,altar,orchard,harbour,campfires,bamboo,ashes,rampart,granary}',
    ],
    'ui/scenes/first_minutes': ['opening', 'home', 'roar', 'homecoming/{shu,wei,wu}'],
  },
} satisfies List;
