import type { List } from '../paint/List';

/** The box under the Dipper, the dial of stars, and the chests beside them. */
export default {
  pictures: {
    'ui/scenes/star_box': [
      ...['night', 'dial', 'box', 'pointer', 'key', 'flash'],
      'chest/{crimson,lacquer,teal,violet,silver,gold,ebony}{,/open}',
    ],
  },
} satisfies List;
