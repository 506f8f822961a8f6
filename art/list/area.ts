import type { List } from '../paint/List';

/** The areas of the world: the cities of their lords, and their resource points. */
export default {
  pictures: {
    'ui/scenes/area': ['flag/{shu,wu,wei,qun}', 'dome', 'view'],
    'ui/scenes/area_resource': ['valley', 'workers/{farm,silver}', 'cart', 'ring'],
    'images/MapIcon': ['{farm,silver}_{1,2,3}_{1,2}'],
    'images/Command': ['ui_d_828_{1,2,3}'],
  },
} satisfies List;
