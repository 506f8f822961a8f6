import type { List } from '../paint/List';

/** The tent and the camp of a legion, and the emblems that it can choose from. */
export default {
  pictures: {
    'ui/scenes/legion': [
      'headquarters',
      'camp',
      'officer/{commander,deputy_1,deputy_2}',
      'banner/{shu,wu,wei}',
      'lantern/{lit,out}',
      'emblem/{1,2,3,4,5,6,7,8,9,10,11,12,13,14,15,16,17,18,19}',
    ],
    'images/NewWorld/LegionIcon': [
      'ghjt{1,2,3,4,5,6,7,8,9,10,11,12,13,14,15,16,17,18,19,20,21,22}',
    ],
  },
} satisfies List;
