import type { List } from '../paint/List';

/**
 * Pictures of the slots of a general's body, and the marks of flags: for which soldiers, and which
 * attribute.
 */
export default {
  pictures: {
    'images/modules/general/icon': ['ui_d_{28,29,30,31,32,33,34,35}'],
    'images/Flag': ['d1274_{1,2,3,4,5,6}', 'd1275_{1,2,3,4,5,6,7}'],
  },
} satisfies List;
