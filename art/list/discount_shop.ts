import type { List } from '../paint/List';

/** The gifts of the discount shop. */
export default {
  pictures: { 'images/Activity': ['LB00{3,4,5,6}'] },
} satisfies List;
