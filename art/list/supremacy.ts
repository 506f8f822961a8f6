import type { List } from '../paint/List';

/** The hand scroll of history, which the whole server unrolls. */
export default {
  pictures: {
    'ui/scenes/supremacy': ['hall', 'silk', 'roller', 'tied', 'foe/{1,2,3,4,5,6}/{armed,beaten}'],
    'images/modules/Supremacy': ['ui_a_3043_{1,2,3,4,5,6}', 'ui_d_3008_{1,2,3,4,5,6}'],
  },
} satisfies List;
