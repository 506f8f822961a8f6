import type { List } from '../paint/List';

/** The drill ground on which generals and confidants are given their places. */
export default {
  pictures: {
    'ui/scenes/formation': ['{ground,open,chosen}', 'closed/{front,middle,rear}'],
    'images/modules/general/icon': [
      'ui_front_{1,2,3,4,5,6,7}',
      'frame_general_{1,2,3,4,5,6,7}',
      'ui_d_1016_{0,1,2,3,4,5,6}',
    ],
  },
} satisfies List;
