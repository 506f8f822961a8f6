import type { List } from '../paint/List';

/** The pictures of the links in the silk bag. */
export default {
  pictures: { 'images/Activity': ['a1209_{1,2,3,4}'] },
} satisfies List;
