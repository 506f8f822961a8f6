import type { List } from '../paint/List';

/** The lands of the raids, and what a team storms there. */
export default {
  pictures: {
    'ui/scenes/raid_fight': ['land/{1,2}', 'fort/{1,2}', 'veil', 'flag/{0,1,2,3,4}'],
    'images/modules/cross_battle': ['ui_d_14_{1,2,3,4,5,6}'],
  },
} satisfies List;
