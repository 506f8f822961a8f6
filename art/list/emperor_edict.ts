import type { List } from '../paint/List';

/** The emperor on his throne, and his edict on the long desk before him. */
export default {
  pictures: {
    'ui/scenes/edict': ['hall', 'silk', 'rods', 'rod', 'shade', 'seal', 'shine', 'stand', 'order'],
    'ui/scenes/edict/strips': ['{odd,even,oddLater,evenLater}'],
    'ui/scenes/edict/tags': ['{all,senior}'],
  },
} satisfies List;
