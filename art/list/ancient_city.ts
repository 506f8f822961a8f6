import type { List } from '../paint/List';

/** The halls below the ancient cities, what stands in them, and the gates of the cities. */
export default {
  pictures: {
    'ui/scenes/ancient_city': [
      '{hall,leaf,slit,eyes}',
      'chest/{open,shut}',
      'sight/{ding,sand,ice,coral,clay}',
    ],
    'images/Formation': ['ui_a_140_{1,2,3,4,5,6,7}'],
    'ui/scenes/ancient_pass': ['{1,2,3,4,5}'],
  },
} satisfies List;
